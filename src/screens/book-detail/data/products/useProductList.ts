/*
 * Builds what a book's page needs to show and control its list of episodes. The loaded rows come
 * in from the page, and the last read episode comes from a shared slice. Together with the sort
 * order they decide where the short preview starts. The handlers for the whole lists pass on all
 * loaded rows with their pagination, so those screens can continue from there.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import type { MagicBook } from '#/models/book/magic-book';
import { useQuerySelector } from '#/store/useQuerySelector';
import type { ProductListContext } from '../../page-props';
import { getPreviewItems } from './preview-items';
import { type Sorting, useChangeSorting } from './useChangeSorting';
import { usePressSelectableList } from './usePressSelectableList';

/**
 * `selectorKey` is left out because the hook takes it from `book`, so the two can't disagree.
 */
interface Options extends Omit<Sorting, 'selectorKey'> {
  book: MagicBook;
  pagination: Pagination;
  /** All episodes that the page has loaded, in the server's order. */
  productItems: MagicBook[];
  screenName: string;
}

/** Picks the few episodes for a book's page, changes their sort order, and opens the whole lists. */
export function useProductList({ book, pagination, productItems, screenName, ...sorting }: Options): ProductListContext {
  // `selectorKey` finds the page's entries in the slices, while `delegateId` names the book in
  // analytics.
  const { delegateId, selectorKey } = book;
  const { sortType } = sorting;
  const navigation = useNavigation();
  const isLoggedIn = useIsLoggedIn();
  const [lastReadId] = useQuerySelector('LastReadContentsMap', map => map[selectorKey]?.bookId);
  const changeSorting = useChangeSorting({ selectorKey, ...sorting });
  const pressSelectableList = usePressSelectableList(screenName);
  // After a failed load the page still has the order "last read", which would open the lists in the middle.
  const isWithoutLastRead = sortType === ProductsSortType.LAST_READ && lastReadId === undefined;
  // With the order LAST_READ and no last read id, the lists open with FIRST. With an id, or in
  // another order, `sortType` passes unchanged.
  const list = { book, pagination, productItems, sortType: isWithoutLastRead ? ProductsSortType.FIRST : sortType };

  return {
    isShowLastReadType: isLoggedIn && lastReadId !== undefined,
    productItems: getPreviewItems(productItems, sortType === ProductsSortType.LAST_READ ? lastReadId : undefined),
    onChangeSortType: next => {
      // Logged before the orders are compared, so a press on the current order counts too.
      Analytics.logEvent(screenName, 'select', 'sort', { value: next });
      changeSorting(next);
    },
    onPressMoreProducts: useStableCallback(() => {
      // A book without `serial` opens no list and logs nothing. The selectable list makes the same
      // check in `useOpenSelectableList`, but after its press was logged.
      if (!book.serial) return;
      Analytics.logEvent(screenName, 'select', RouteNameEventScreenMap.ContentsHomeProductList, { itemId: delegateId });
      navigate(navigation, RouteName.ContentsHomeProductList, list);
    }),
    onPressSelectableProductList: useStableCallback(() => pressSelectableList(list)),
  };
}
