import { useRef } from 'react';
import { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ANONYMOUS_TYPES } from '#/purchase/anonymous-rentals';
import { followUser } from '#/store/late-answers';
import { Storage } from '#/store/Storage';
import { useSlice } from '#/store/useQuerySelector';
import { findLastRead } from './find-last-read';
import type { LoadedProducts } from './load-products';
import { getSellingBooks } from './selling-books';
import { useSetLastReadContents } from './useSetLastReadContents';

interface Options {
  delegateId: string;
  selectorKey: string;
  /** Current sort order of the page. Responses in other orders are ignored. */
  sortType?: ProductsSortType;
  /** Whether the user chose the sort order, which then stays even if nothing has been read yet. */
  isChangedByUser?: boolean;
  setIsLoading?: (isLoading: boolean) => void;
  setPagination?: (pagination: Pagination) => void;
  /** `isLoaded` means that the rows are already in the new order. */
  setSortType?: (sortType: ProductsSortType, isLoaded: boolean) => void;
}

/** Writes a response with episodes or volumes to the page's slice entries. */
export function useUpdateContentsHomeProductItems(options: Options) {
  const { delegateId, selectorKey } = options;
  const { write: setProductItems } = useSlice('ContentsProductItemsMap');
  const { write: setPricePolicies } = useSlice('ContentsPricePolicyMap');
  const { write: setPurchasedTypes } = useSlice('LastPurchasedTypeMap');
  const { read: readLastRead } = useSlice('LastReadContentsMap');
  const setLastReadContents = useSetLastReadContents(selectorKey);
  const lastReadId = useRef<string>(undefined);
  const latest = useRef<{ request: number; applied?: Promise<void> }>({ request: 0 });

  const isOutdated = useStableCallback(
    ({ orders, request }: LoadedProducts) =>
      request < latest.current.request || (options.sortType !== undefined && !orders.includes(options.sortType)),
  );

  const apply = async (loaded: LoadedProducts): Promise<void> => {
    const { isChangedByUser = false, setPagination, setSortType } = options;
    const isSameUser = followUser();
    const { lastPurchasedBook, lastReadBook, pagination, sellingBooks, ...pricePolicy } = loaded.answer.data;
    const [items, anonymousTypes, lastRead] = await Promise.all([
      getSellingBooks(sellingBooks),
      Storage.getItem<Record<string, string>>(ANONYMOUS_TYPES),
      findLastRead(delegateId, lastReadBook),
    ]);
    // The rows are outdated or the previous user's, and newer ones are loading.
    if (isOutdated(loaded) || !isSameUser()) return;

    const purchasedType = lastPurchasedBook?.ownership?.type ?? anonymousTypes?.[delegateId];
    setPurchasedTypes(map => ({ ...map, [selectorKey]: purchasedType }));
    setPricePolicies(map => ({ ...map, [selectorKey]: pricePolicy }));
    setProductItems(map => ({ ...map, [selectorKey]: items }));
    setPagination?.({ nextPage: pagination?.nextPage ?? null, prevPage: pagination?.prevPage ?? null });

    if (!lastRead) {
      if (!isChangedByUser) setSortType?.(ProductsSortType.FIRST, loaded.orders.includes(ProductsSortType.FIRST));
    } else if (lastRead.bookId !== lastReadId.current || !readLastRead()[selectorKey]) {
      lastReadId.current = lastRead.bookId;
      setLastReadContents(lastRead);
    }
  };

  const applyAndTell = (loaded: LoadedProducts): Promise<void> => {
    const { setIsLoading } = options;
    setIsLoading?.(true);
    return apply(loaded).finally(() => setIsLoading?.(false));
  };

  /** A response that several callers pass is applied once, and all of them wait for that. */
  return useStableCallback(async (loaded: LoadedProducts): Promise<void> => {
    if (isOutdated(loaded)) return;
    if (loaded.request !== latest.current.request) latest.current = { applied: applyAndTell(loaded), request: loaded.request };
    await latest.current.applied;
  });
}
