import type { ProductsSortType } from '#/api/product-list-params';
import { OpenFrom } from '#/bridges/LibraryBridge';
import type { DownloadedItem } from '#/bridges/host-contract';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { useProduct } from '#/purchase/useProduct';
import { usePressCover } from '../data/actions/usePressCover';
import { updateOpenedItem } from '../data/refresh/opened-book';
import { useClosedBook } from '../data/refresh/useClosedBook';
import { useOpenedBook } from '../data/refresh/useOpenedBook';
import { useRefetchContentsHomeOnPurchase } from '../data/refresh/useRefetchContentsHomeOnPurchase';
import type { useEpisodePages } from './paging/useEpisodePages';

interface Options extends Pick<ReturnType<typeof useEpisodePages>, 'renew' | 'updateItems'> {
  book: MagicBook;
  screenName: string;
  sortType: ProductsSortType;
}

/** The page of the book loads its own episodes when it comes to the front again. */
const leaveToPage = () => {};

/** What the rows of the full list do, and what renews them: reading, buying and downloading. */
export function useEpisodePresses({ book, renew, screenName, sortType, updateItems }: Options) {
  const register = useRefetchContentsHomeOnPurchase({ book, onSettled: leaveToPage, sortType, updateProductItem: renew });
  useOpenedBook(book, opened => {
    updateItems(items => updateOpenedItem(items, opened));
    void renew();
  });
  // A rental begins with the first reading.
  useClosedBook(book, () => void renew());
  const handleClickBook = useProduct({ book, from: OpenFrom.PRODUCT_LIST, registerRefresh: () => register(false), screenName });
  return {
    handleClickBook: useStableCallback(handleClickBook),
    onPressCover: useStableCallback(usePressCover({ book, screenName })),
    updateProductItem: useStableCallback((record: DownloadedItem) => updateItems(items => buildUpdatedProductItem(items, record))),
  };
}
