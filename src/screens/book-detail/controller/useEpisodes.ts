/*
 * Loads the rows, the volumes and the reading record of a book's page and turns them into its
 * props. Rows, prices and the last read episode are read from shared slices under the book's
 * `selectorKey`, while sort order, pagination and loading state are kept here. There are two ways
 * to reload: `useRenewal` runs `load`, and a new sort order causes a delayed request for the
 * products alone. `loadedSortType` connects the two, so that an order already requested by one
 * isn't requested again by the other.
 */
import { useEffect, useRef, useState } from 'react';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import type { DownloadedItem } from '#/bridges/host-contract';
import { OpenFrom } from '#/bridges/LibraryBridge';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { useProduct } from '#/purchase/useProduct';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { useLazyLoadBook } from '../data/loading/useLazyLoadBook';
import { useLazyLoadLastReadingRecord } from '../data/loading/useLazyLoadLastReadingRecord';
import { useLazyLoadSetBooks } from '../data/loading/useLazyLoadSetBooks';
import { useLazyLoadProducts } from '../data/products/useLazyLoadProducts';
import { useProductList } from '../data/products/useProductList';
import { useUpdateContentsHomeProductItems } from '../data/products/useUpdateContentsHomeProductItems';
import { useRenewal } from '../data/refresh/useRenewal';
import { useUpdateLastReadContentsOnBookOpen } from '../data/refresh/useUpdateLastReadContentsOnBookOpen';
import type { BookPageProps } from '../page-props';
import { getTotalCountUnitText } from './total-count-text';

/** Delay, so that quick changes of the sort order send a single request. */
const SORT_DELAY_MS = 200;
/**
 * A constant, so that a missing entry gives the same array on each render instead of a new one
 * that looks like a change.
 */
const noItems: MagicBook[] = [];
const noPagination: Pagination = { nextPage: null, prevPage: null };

interface Options {
  book: MagicBook;
  screenName: string;
}

/** Loads the page's episodes or volumes and the user's reading position, and keeps both up to date. */
export function useEpisodes({ book, screenName }: Options) {
  const { bookId, delegateId, layout, selectorKey } = book;
  const isLoggedIn = useIsLoggedIn();
  const [sortType, setSortType] = useState<ProductsSortType>(isLoggedIn ? ProductsSortType.LAST_READ : ProductsSortType.FIRST);
  const [isChangedByUser, setIsChangedByUser] = useState(false);
  const [pagination, setPagination] = useState(noPagination);
  const [isLoading, setIsLoading] = useState(true);
  const [lastReadContents] = useQuerySelector('LastReadContentsMap', map => map[selectorKey]);
  const [pricePolicy] = useQuerySelector('ContentsPricePolicyMap', map => map[selectorKey]);
  const [productItems] = useQuerySelector('ContentsProductItemsMap', map => map[selectorKey] ?? noItems);
  const { read: readProductItems, write: setProductItems } = useSlice('ContentsProductItemsMap');

  // The order that was last requested or loaded. It is a ref because changing it must not cause a
  // render; the effect further down compares `sortType` with it.
  const loadedSortType = useRef(sortType);
  const onSettled = useUpdateContentsHomeProductItems({
    delegateId,
    isChangedByUser,
    selectorKey,
    setIsLoading,
    setPagination,
    setSortType: (next, isLoaded) => {
      // Noted before the state changes, so the effect finds both equal and sends nothing. When a
      // reader without any history gets the first episodes in answer to a last-read request, the
      // order changes to `FIRST` without a second request.
      if (isLoaded) loadedSortType.current = next;
      setSortType(next);
    },
    sortType,
  });
  const products = useLazyLoadProducts({ loadOptions: { isChangedByUser }, onSettled, params: { bookId, order: sortType } });
  const sets = useLazyLoadSetBooks(delegateId);
  const readingRecord = useLazyLoadLastReadingRecord(delegateId);

  const [isPageReady, setIsPageReady] = useState(false);
  // Set during render and never set back, so a later reload doesn't return the page to its loading
  // state. A failure counts as ready too, or the page would go on waiting. The `!isPageReady`
  // guard keeps this from looping.
  if (!isPageReady && (!isLoading || products.hasFailed)) setIsPageReady(true);
  // The volumes are waited for only if the book has a set, since their query isn't requested by
  // `load` otherwise and may stay pending.
  const areSetBooksLoading = Boolean(book.set) && sets.isPending;
  const [isListSettled, setIsListSettled] = useState(false);
  if (!isListSettled && isPageReady && !areSetBooksLoading) setIsListSettled(true);

  const userIdx = useUserIdx();
  const [lastUserIdx, setLastUserIdx] = useState(userIdx);
  // Adjusting state during render makes React render again at once, before children are drawn with
  // the previous user's order. `lastUserIdx` has to be updated here, or the condition would stay
  // true and loop.
  if (lastUserIdx !== userIdx) {
    setLastUserIdx(userIdx);
    // The last-read order was the previous user's choice, and signed-out users don't have it.
    if (sortType === ProductsSortType.LAST_READ) setIsChangedByUser(false);
    if (!isLoggedIn) setSortType(ProductsSortType.FIRST);
  }

  // The book's record is fresh at first. Later loads renew it, since price, coupons or free ticket may change.
  const isBookNew = useRef(true);
  const { refetchBook } = useLazyLoadBook(bookId);
  const load = async () => {
    // Set before the request, so that the effect on `sortType` doesn't ask for the same order
    // again.
    loadedSortType.current = sortType;
    // The episodes are requested first, since few requests run at a time and the page waits for them.
    const renewedProducts = products.refetchProducts();
    // With `cancelRefetch: false` a request for the book that is already under way is used instead
    // of being started anew.
    const renewedBook = isBookNew.current ? undefined : refetchBook({ cancelRefetch: false });
    isBookNew.current = false;
    if (book.set) void sets.refetchSetBooks();
    if (layout === ContentsLayoutStyle.WebtoonWebnovel) void readingRecord.refetchReadingRecord();
    // Volumes and reading record aren't awaited, so they can't hold back the rows. The book is, so
    // `onSettled` runs after its renewal has ended.
    const [{ data, isError }] = await Promise.all([renewedProducts, renewedBook]);
    if (isError || !data) return null;
    return onSettled(data);
  };
  // `getItems` reads the slice when it is called, so it sees rows written after this render.
  const { arePricesOld, getRenewed, renew } = useRenewal({ book, getItems: () => readProductItems()[selectorKey], load });
  useEffect(() => void renew(), [renew]);

  const loadInOrder = useDebounceCallback(() => void products.refetchProducts(), SORT_DELAY_MS);
  useEffect(() => {
    // Equal on mount and after an order that came with loaded rows. What gets past this line is a
    // choice of the user or the change to `FIRST` for a signed-out one.
    if (loadedSortType.current === sortType) return;
    loadedSortType.current = sortType;
    loadInOrder();
  }, [loadInOrder, sortType]);

  useUpdateLastReadContentsOnBookOpen(book);

  const productListContext = useProductList({
    book,
    pagination,
    productItems,
    screenName,
    setIsChangedByUser,
    setSortType,
    sortType,
  });
  // The callbacks are stable, because a new function re-renders every row.
  const handleClickBook = useStableCallback(useProduct({ book, from: OpenFrom.CONTENTS_HOME_LIST, getRenewed, screenName }));
  // Builds on the map passed in rather than on the rendered rows, so that several records arriving
  // between two renders don't undo each other.
  const updateProductItem = useStableCallback((record: DownloadedItem) =>
    setProductItems(map => ({ ...map, [selectorKey]: buildUpdatedProductItem(map[selectorKey] ?? [], record) })),
  );

  return {
    arePricesOld,
    getRenewed,
    pricePolicy,
    productItems,
    loadRecord: async () => (await readingRecord.refetchReadingRecord({ cancelRefetch: false })).data,
    readingRecord: readingRecord.data,
    setsPagination: sets.pagination,
    props: {
      areSetBooksLoading,
      handleClickBook,
      hasProductsFailed: products.hasFailed,
      hasSetBooksFailed: sets.hasFailed,
      isListSettled,
      isPageReady,
      lastReadContents,
      onPressRefreshList: renew,
      productListContext,
      setBooks: sets.data,
      sortType,
      totalCountUnitText: getTotalCountUnitText(book, productItems.length),
      updateProductItem,
    } satisfies Partial<BookPageProps>,
  };
}
