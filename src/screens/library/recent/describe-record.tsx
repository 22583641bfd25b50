import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { BookDescription } from '../book-line/BookDescription';

/** Returns the props of a read record, for the list and its edit screen. */
export const describeRecord = ({
  book,
  displayTitle,
  elapsedTime,
  latestOwnership,
  newReleaseCount,
  type,
}: RecentRecordWithLibraryBook) => ({
  book,
  BookDescription: (
    <BookDescription latestOwnership={latestOwnership} newReleaseCount={newReleaseCount} subtitle={elapsedTime} type={type} />
  ),
  displayTitle,
  type,
});
