/*
 * Supplies the press handlers of the full list's rows and keeps the loaded rows current. The
 * list's own `renew` goes into `useRenewal` as its loader, and the `renew` and `getRenewed` that
 * come back serve opened books and row presses. Changes to the rows themselves go through
 * `updateItems`, so the pages stay the one copy of the list.
 */
import type { DownloadedItem } from '#/bridges/host-contract';
import { OpenFrom } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { useProduct } from '#/purchase/useProduct';
import { usePressCover } from '../data/actions/usePressCover';
import { updateOpenedItem } from '../data/refresh/opened-book';
import { useOpenedBook } from '../data/refresh/useOpenedBook';
import { useRenewal } from '../data/refresh/useRenewal';
import type { useEpisodePages } from './paging/useEpisodePages';

interface Options extends Pick<ReturnType<typeof useEpisodePages>, 'getItems' | 'renew' | 'updateItems'> {
  book: MagicBook;
  screenName: string;
}

/** Handles presses on the full list's rows, and renews the rows when other screens may have sold episodes. */
export function useEpisodePresses({ book, getItems, renew: load, screenName, updateItems }: Options) {
  const { getRenewed, renew } = useRenewal({ book, getItems, load });
  // The rows take over the opened book first, so this change needs no answer from the server. The
  // renewal then runs unawaited.
  useOpenedBook(book, opened => {
    updateItems(items => updateOpenedItem(items, opened));
    void renew();
  });

  // The inner hooks run on each render, in this fixed order, so none of them may become
  // conditional.
  return {
    handleClickBook: useStableCallback(useProduct({ book, from: OpenFrom.PRODUCT_LIST, getRenewed, screenName })),
    onPressCover: useStableCallback(usePressCover({ book, screenName })),
    updateProductItem: useStableCallback((record: DownloadedItem) => updateItems(items => buildUpdatedProductItem(items, record))),
  };
}
