/*
 * Turns a read record from the API into the form that the recently read list shows.
 * `buildRecentRecordWithLibraryBook` converts the book, normalises the ownership type and computes
 * the progress once, then uses that ratio both as a number and for the progress text.
 */
import { ReadRecordType } from '#/api/graphql/enums';
import type { QueryLatestOwnership, QueryOwnership, ReadRecord } from '#/api/graphql/recently-read';
import { convertQueryBookToLibraryBook, type LibraryBook } from '#/models/library/library-book';

/** `ownership.type` is written as `getOwnershipData` expects it: "rental", not "RENTAL". */
export type LatestOwnership = Omit<QueryLatestOwnership, 'ownership'> & {
  ownership?: (Omit<QueryOwnership, 'type'> & { type: string }) | null;
};

export type RecentRecordWithLibraryBook = Pick<
  ReadRecord,
  'bookId' | 'bookShell' | 'elapsedTime' | 'episodeTitle' | 'newReleaseCount' | 'readAt' | 'readPageRecord' | 'title' | 'type'
> & {
  book: LibraryBook;
  displayTitle: string;
  latestOwnership?: LatestOwnership | null;
  /** Reading progress in whole percent. */
  progressRatio: number;
  progressText: string;
};

export function getReadRatio({ currentPage, totalPage }: NonNullable<ReadRecord['readPageRecord']>): number {
  // Page 0, a missing page and a missing total all give 0, which also avoids a division by zero.
  if (!currentPage || !totalPage) return 0;
  // Rounded down so that 100 appears only once the last page is reached. A position past the end,
  // such as 8 of 7, is capped at 100.
  return Math.min(Math.floor((currentPage / totalPage) * 100), 100);
}

export const getProgressText = (type: ReadRecordType, episodeTitle: string | null | undefined, ratio: number) =>
  type === ReadRecordType.Series && episodeTitle ? episodeTitle : `${ratio}%`;

function getDisplayTitle({ bookShell, title, type }: ReadRecord): string {
  // With `||` rather than `??`, an empty series title falls back to the book's main title too.
  return type === ReadRecordType.SingleBook ? title : bookShell.book.series?.title || bookShell.book.title.main;
}

export function buildReadRecordItemLatestOwnership<Latest extends LatestOwnership | null | undefined>(latest: Latest): Latest {
  if (!latest?.ownership) return latest;
  const { ownership } = latest;
  // Copies both levels instead of changing the query's data in place. `RENTAL` becomes `rental`,
  // and underscores are dropped, so `A_B` would become `ab`.
  return { ...latest, ownership: { ...ownership, type: ownership.type.toLowerCase().replaceAll('_', '') } };
}

export function buildRecentRecordWithLibraryBook(record: ReadRecord): RecentRecordWithLibraryBook {
  const { badges, book, recentReadBookCover } = record.bookShell;
  // A record without page data counts as unread: the ratio is 0 and the text `0%`, unless a series
  // has an episode title to show.
  const progressRatio = getReadRatio(record.readPageRecord ?? { currentPage: null, totalPage: null });
  return {
    book: convertQueryBookToLibraryBook({ badges, book, cover: recentReadBookCover }),
    bookId: record.bookId,
    bookShell: record.bookShell,
    displayTitle: getDisplayTitle(record),
    elapsedTime: record.elapsedTime,
    episodeTitle: record.episodeTitle,
    latestOwnership: buildReadRecordItemLatestOwnership<LatestOwnership | null>(record.latestOwnership),
    newReleaseCount: record.newReleaseCount,
    progressRatio,
    progressText: getProgressText(record.type, record.episodeTitle, progressRatio),
    readAt: record.readAt,
    readPageRecord: record.readPageRecord,
    title: record.title,
    type: record.type,
  };
}
