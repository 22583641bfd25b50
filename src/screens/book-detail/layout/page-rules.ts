import { SectionEventTypeMap } from '#/analytics/names';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { BookPageProps } from '../page-props';

/** Sold as a whole, by the bar at the bottom of its page. */
export const isEBookPage = ({ bookData }: BookPageProps) => bookData.layout === ContentsLayoutStyle.EBook;

/** A set lists its volumes, and each other book of the store its episodes. */
export const isBookListLoading = ({ areSetBooksLoading, isPageReady }: BookPageProps) => !isPageReady || Boolean(areSetBooksLoading);

export const isSetPage = (page: BookPageProps) => isEBookPage(page) && (page.setBooks.length > 0 || Boolean(page.hasSetBooksFailed));

export const hasBookList = (page: BookPageProps) => !isEBookPage(page) || isSetPage(page);

/** Without a price there is nothing to put into the cart. */
export function hasCartToggles({ purchase, rental }: BookPageProps['bookData']['book']): boolean {
  return Boolean(purchase?.salePrice || rental?.salePrice) && !rental?.pointback;
}

export const getShelfTypes = ({ horizontalBookSectionContext }: BookPageProps) =>
  horizontalBookSectionContext.horizontalSectionList.map(({ type }) => SectionEventTypeMap[type]);
