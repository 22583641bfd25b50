import { SectionEventTypeMap } from '#/analytics/names';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { BookPageProps } from '../page-props';

/** E-books are sold as a whole, through the bar at the bottom of the page. */
export const isEBookPage = ({ bookData }: BookPageProps) => bookData.layout === ContentsLayoutStyle.EBook;

/** The list holds the volumes of a set, or the episodes of any other book. */
export const isBookListLoading = ({ areSetBooksLoading, isPageReady }: BookPageProps) => !isPageReady || Boolean(areSetBooksLoading);

export const isSetPage = (page: BookPageProps) => isEBookPage(page) && (page.setBooks.length > 0 || Boolean(page.hasSetBooksFailed));

export const hasBookList = (page: BookPageProps) => !isEBookPage(page) || isSetPage(page);

/** A book without a price can't go into the cart. */
export function hasCartToggles({ purchase, rental }: BookPageProps['bookData']['book']): boolean {
  return Boolean(purchase?.salePrice || rental?.salePrice) && !rental?.pointback;
}

export const getShelfTypes = ({ horizontalBookSectionContext }: BookPageProps) =>
  horizontalBookSectionContext.horizontalSectionList.map(({ type }) => SectionEventTypeMap[type]);
