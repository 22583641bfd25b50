import { useClosedBook } from './useClosedBook';
import { type PageOfBook, usePageReloads } from './usePageReloads';

/** Renews the page when the reader closes one of its books. */
export function useRefetchProductListOnBookClose(page: PageOfBook): void {
  const { reloadBook, reloadProducts, reloadReadingRecord } = usePageReloads(page);
  useClosedBook(page.book, () => {
    if (!page.book.isOpened) return;
    reloadBook();
    reloadProducts();
    reloadReadingRecord();
  });
}
