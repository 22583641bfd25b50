import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { BookDescription } from '../book-line/BookDescription';

/** Returns the props of a followed title, for the list and its edit screen. */
export function useFollowedBook({ book, newReleaseCount, title, type }: InterestContentsWithLibraryBook) {
  const authors = (book.authors ?? []).map(({ name }) => name).join(', ');
  return {
    book,
    BookDescription: <BookDescription newReleaseCount={newReleaseCount} subtitle={authors} type={type} />,
    displayTitle: title,
    productRestrictionType: useGetProductRestrictionType({ item: { isAdultsOnly: book.isAdultOnly } }),
    type,
  };
}
