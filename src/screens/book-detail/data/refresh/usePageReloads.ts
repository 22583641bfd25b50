/*
 * Turns the page's three lazy loaders into fire-and-forget reload functions, so a caller can
 * trigger several in a row without awaiting them. The products loader gets the page's sort order,
 * and what it loads goes to `onSettled`.
 */
import type { ProductsSortType } from '#/api/product-list-params';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';
import { useLazyLoadBook } from '../loading/useLazyLoadBook';
import { useLazyLoadLastReadingRecord } from '../loading/useLazyLoadLastReadingRecord';
import type { LoadedProducts } from '../products/load-products';
import { useLazyLoadProducts } from '../products/useLazyLoadProducts';

export interface PageOfBook {
  book: MagicBook;
  /** Puts loaded episodes on the page. */
  onSettled: (loaded: LoadedProducts) => void;
  sortType: ProductsSortType;
}

/** What the rules reload. None waits for another, and the page's own loaders show what comes. */
export function usePageReloads({ book: { bookId, delegateId, layout }, onSettled, sortType }: PageOfBook) {
  const { refetchBook } = useLazyLoadBook(bookId);
  const { refetchProducts } = useLazyLoadProducts({ onSettled, params: { bookId, order: sortType } });
  const { refetchReadingRecord } = useLazyLoadLastReadingRecord(delegateId);
  return {
    reloadBook: () => void refetchBook(),
    reloadProducts: () => void refetchProducts(),
    // In other layouts this does nothing, so callers can call it without checking the layout
    // first.
    reloadReadingRecord: () => {
      if (layout === ContentsLayoutStyle.WebtoonWebnovel) void refetchReadingRecord();
    },
  };
}
