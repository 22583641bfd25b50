import { SectionEventTypeMap } from '#/analytics/names';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { BookPageProps } from '../page-props';

/** Whether the page shows an e-book, which is sold as a whole through the bar at the bottom. */
export const isEBookPage = ({ bookData }: BookPageProps) => bookData.layout === ContentsLayoutStyle.EBook;

/** Whether the main list is still loading: the volumes of a set, or the episodes of any other book. */
export const isBookListLoading = ({ areSetBooksLoading, isPageReady }: BookPageProps) => !isPageReady || Boolean(areSetBooksLoading);

export const isSetPage = (page: BookPageProps) => isEBookPage(page) && (page.setBooks.length > 0 || Boolean(page.hasSetBooksFailed));

export const hasBookList = (page: BookPageProps) => !isEBookPage(page) || isSetPage(page);

/** Whether the purchase bar has buttons for the cart and the wish list. A book without a price can't go into the cart. */
export function hasCartToggles({ purchase, rental }: BookPageProps['bookData']['book']): boolean {
  return Boolean(purchase?.salePrice || rental?.salePrice) && !rental?.pointback;
}

export const getShelfTypes = ({ horizontalBookSectionContext }: BookPageProps) =>
  horizontalBookSectionContext.horizontalSectionList.map(({ type }) => SectionEventTypeMap[type]);
