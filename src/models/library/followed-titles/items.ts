import type { UserInterestBookEntry } from '#/api/graphql/followed-titles';
import type { InterestBookChange } from '#/bridges/LibraryBridge';
import { convertQueryBookToLibraryBook, type LibraryBook } from '#/models/library/library-book';

type InterestContentsItem = ReturnType<typeof buildInterestContentsItem>;
export type InterestContentsWithLibraryBook = InterestContentsItem & { book: LibraryBook };

const buildInterestContentsItem = (entry: UserInterestBookEntry) => ({
  bookId: entry.bookId,
  bookShell: entry.bookShell,
  isNotificationOn: entry.isNotificationOn,
  /** Number of new episodes that the user hasn't seen, only for series. */
  newReleaseCount: entry.newReleaseCount,
  title: entry.title,
  type: entry.type,
});

export function buildInterestContentsWithLibraryBook(entry: UserInterestBookEntry): InterestContentsWithLibraryBook {
  const { badges, book, bookDetailPageCover } = entry.bookShell;
  return {
    ...buildInterestContentsItem(entry),
    book: convertQueryBookToLibraryBook({ badges, book, cover: bookDetailPageCover }),
  };
}

/** Returns the id under which the list holds a changed book. */
export const getTargetBookId = ({ bookId, isUseSeries, seriesId }: InterestBookChange) => (isUseSeries ? (seriesId ?? bookId) : bookId);

export const isSameSeries = (entry: UserInterestBookEntry, seriesId?: string | null) =>
  Boolean(seriesId) && entry.bookShell.book.series?.id === seriesId;

/** Updates the fields of an entry that change when a book of its series is followed or read. */
export const getUpdatedInterestBookItem = (entry: UserInterestBookEntry, changed: UserInterestBookEntry) =>
  ({
    ...entry,
    isNotificationOn: changed.isNotificationOn,
    ...('newReleaseCount' in changed && { newReleaseCount: changed.newReleaseCount }),
  }) as UserInterestBookEntry;
