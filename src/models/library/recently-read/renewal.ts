import { ReadRecordType } from '#/api/graphql';
import type { SyncedBook } from '#/bridges/LibraryBridge';
import { getRemoveLibraryBooksVariables } from '#/models/library/library-tabs';
import { appendNewBooks } from '#/models/library/stable-list';
import type { RecentRecordWithLibraryBook } from './items';

/** The listed entries that the renewed record of a closed book replaces. */
export const RenewRecentBookType = {
  /** The book's own entry and its series' one, as far as they are listed. */
  DEFAULT: 'DEFAULT',
  SKIP_UPDATE: 'SKIP_UPDATE',
  UPDATE_BY_BOOK_ID: 'UPDATE_BY_BOOK_ID',
  UPDATE_BY_SERIES_ID: 'UPDATE_BY_SERIES_ID',
} as const;
export type RenewRecentBookType = keyof typeof RenewRecentBookType;

function getRenewType(seriesIndex: number, bookIndex: number, type: ReadRecordType): RenewRecentBookType {
  if (seriesIndex < 0 && bookIndex < 0) return RenewRecentBookType.SKIP_UPDATE;
  if (type === ReadRecordType.Series || seriesIndex < 0) return RenewRecentBookType.DEFAULT;
  if (bookIndex < 0) return RenewRecentBookType.SKIP_UPDATE;
  return bookIndex === seriesIndex ? RenewRecentBookType.UPDATE_BY_SERIES_ID : RenewRecentBookType.UPDATE_BY_BOOK_ID;
}

type Closed = {
  lastClosedBook: SyncedBook;
  readRecordType: ReadRecordType;
  recentBooksMap: ReadonlyMap<string, number>;
};

export function getUpdateRecentBooksInfo({ lastClosedBook, readRecordType, recentBooksMap }: Closed) {
  const seriesTargetIndex = recentBooksMap.get(lastClosedBook.seriesId ?? '') ?? -1;
  const singleTargetIndex = recentBooksMap.get(lastClosedBook.id) ?? -1;
  return {
    renewRecentBookType: getRenewType(seriesTargetIndex, singleTargetIndex, readRecordType),
    seriesTargetIndex,
    singleTargetIndex,
  };
}

/** A series is listed once, whatever episode of it was read last. */
const getEntryKey = ({ book, bookId, type }: RecentRecordWithLibraryBook) => (type === ReadRecordType.Series ? book.delegateId : bookId);

type Renewal = {
  books: readonly RecentRecordWithLibraryBook[];
  prevBooksMap: ReadonlyMap<string, number>;
  prevRecentBooks: readonly RecentRecordWithLibraryBook[];
  updatedRecentBooksMap?: Readonly<Record<string, RecentRecordWithLibraryBook>>;
};

/** The kept list, which later pages only extend. The map holds each entry's position by its key. */
export function buildRenewRecentBooks({ books, prevBooksMap, prevRecentBooks, updatedRecentBooksMap }: Renewal) {
  const { list, positions } = appendNewBooks(prevRecentBooks, prevBooksMap, books, getEntryKey, updatedRecentBooksMap);
  return { newRecentBooks: list, newRecentBooksMap: positions };
}

/** Both library lists remove by the same rule. */
export const getRemoveRecentReadVariables = getRemoveLibraryBooksVariables;
