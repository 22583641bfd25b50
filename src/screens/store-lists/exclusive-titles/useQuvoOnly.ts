/*
 * Holds the chosen genre, sort order and filters of the screen and turns them into the variables
 * of two queries, one for the tabs and one for the books. Presses on tabs, filters and orders are
 * logged first and then change that state, which changes the variables and so loads another list.
 * Changing the genre, or a change of user, also drops the chosen order and filters. The values
 * returned combine both query results with this state, so the screen itself has nothing to derive.
 */
import { useEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { PreExclusiveOrder } from '#/api/graphql/enums';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useApp } from '#/context/AppContext';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { changeFilterOptions, type FilterOption, getOfferedFilters, toFilterVariables } from './filter-options';
import { findGenreTab, type GenreSubTab, type GenreTab } from './genre-tabs';
import { useQuvoOnlyInfo } from './useQuvoOnlyInfo';
import { useQuvoOnlyItem } from './useQuvoOnlyItem';

/**
 * The `Record` type demands a text for each sort order, so an order added to the enum fails to
 * compile until it has one.
 */
const QUVO_ONLY_ORDER_MAP: Record<PreExclusiveOrder, string> = {
  [PreExclusiveOrder.Popularity]: '인기순',
  [PreExclusiveOrder.Rating]: '평점순',
  [PreExclusiveOrder.Review]: '리뷰 많은 순',
  [PreExclusiveOrder.Recommendation]: '추천순',
};

/**
 * Shared constants keep the same array from one render to the next, where a literal would be a new
 * one each time.
 */
const NO_SUB_TABS: GenreSubTab[] = [];
/**
 * Setting this same array again is no change to React, so resetting filters that are already clear
 * causes no render.
 */
const NO_FILTERS: readonly FilterOption[] = [];

/** State and event handlers of the screen of exclusive titles. */
export function useQuvoOnly({ initialGenre, screenName }: { initialGenre: string; screenName: string }) {
  const { isZelkan } = useApp();
  const openBook = useOpenBookContentsHome();

  const [genre, setGenre] = useState(initialGenre);
  /** `null` means the server's first sort order. */
  const [selectedOrder, setSelectedOrder] = useState<PreExclusiveOrder | null>(null);
  // Holds what the user chose, even if it is no longer offered. Read `selectedFilters` for what
  // applies now.
  const [chosenFilters, setChosenFilters] = useState(NO_FILTERS);
  const filters = getOfferedFilters(isZelkan);
  // With 성인 and 완결 chosen, only 완결 applies once `isZelkan` is false. 성인 stays in the state and
  // applies again if the flag returns.
  const selectedFilters = chosenFilters.filter(option => filters.includes(option));

  const info = useQuvoOnlyInfo(genre);
  const list = useQuvoOnlyItem({ ...toFilterVariables(selectedFilters, isZelkan), genre, order: selectedOrder });
  const { orders } = list;

  /** Genre whose total and sort orders have loaded. */
  const [listedGenre, setListedGenre] = useState<string>();
  // Setting state while rendering makes React render again at once, and the condition is false by
  // then, so this can't loop. A later change of filter or order leaves `listedGenre` equal to
  // `genre`, so it doesn't count as a change of genre.
  if (list.isSettled && listedGenre !== genre) setListedGenre(genre);

  const focusedTab = findGenreTab(info.tabs, genre);
  const subTabs = focusedTab?.subTabs ?? NO_SUB_TABS;
  // Undefined when the genre is that of the main tab itself.
  const focusedSubTab = subTabs.find(subTab => subTab.genre === genre);

  // Undefined until the first answer brings the orders, and `orderText` is then undefined too.
  const displayOrder = selectedOrder ?? orders[0];
  const orderText = displayOrder && QUVO_ONLY_ORDER_MAP[displayOrder];
  const filterText = selectedFilters.join(', ');

  const [isFilterPopupVisible, setIsFilterPopupVisible] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const log = (target: string, params: Record<string, unknown>) => Analytics.logEvent(screenName, 'select', target, params);

  const startOver = () => {
    setChosenFilters(NO_FILTERS);
    setSelectedOrder(null);
    // Without this, going from a listed genre to another and back before the other has loaded
    // would count the first as still listed, although it has to load again.
    setListedGenre(undefined);
  };
  const changeGenre = (next: string) => {
    // Pressing the current genre again must not clear the order and filters.
    if (next === genre) return;
    startOver();
    setGenre(next);
  };

  const followAccount = useStableCallback((isUserChanged: boolean) => {
    if (!isUserChanged) return;
    // Clearing a chosen order or filter changes the query, which then loads by itself.
    if (!selectedOrder && selectedFilters.length === 0) void list.reload();
    startOver();
  });
  useEffect(() => {
    const subscription = AccountBridge.addListener((_, isUserChanged) => followAccount(isUserChanged));
    return () => subscription.remove();
  }, [followAccount]);

  return {
    filters,
    focusedSubTab,
    focusedTab,
    isFetching: list.isFetching,
    isFetchingByGenreChanged: listedGenre !== genre,
    isFilterPopupVisible,
    isRefreshing,
    isServiceError: isRefreshing || info.isLoadingError || list.isLoadingError,
    items: list.items,
    orderText,
    selectedFilters,
    subTabs,
    tabs: info.tabs,
    title: info.title,
    totalItemCount: list.totalItemCount,
    fetchNextPage: useStableCallback(list.fetchNextPage),
    onCloseFilterPopup: () => setIsFilterPopupVisible(false),
    onPressBook: useStableCallback(({ delegateId }: MagicBook, index: number) => {
      log('item', { category: genre, filter: filterText, index, itemId: delegateId, order: orderText });
      openBook({ from: screenName, id: delegateId });
    }),
    onPressFilterButton: () => {
      log('filter', { actionType: 'list', category: genre, currentFilter: filterText });
      setIsFilterPopupVisible(true);
    },
    onPressFilterOption: (option: FilterOption) => {
      const include = !selectedFilters.includes(option);
      log('filter', { actionType: 'filter', category: genre, currentFilter: filterText, filter: option, include: include ? 1 : 0 });
      // Works on the stored choice rather than on `selectedFilters`, so chosen filters that aren't
      // offered at the moment survive the press.
      setChosenFilters(selected => changeFilterOptions(selected, option, include));
    },
    onPressOrder: () => {
      log('order', { actionType: 'list', category: genre, currentOrder: orderText });
      ActionSheetHandler.showActionSheet({
        items: orders.map(order => QUVO_ONLY_ORDER_MAP[order]),
        screenName,
        selectedItem: orderText,
        // `order` is the displayed text here. The index leads back to the enum value, so `items`
        // must keep the order of `orders`.
        onPressItem: (order, index) => {
          log('order', { actionType: 'order', category: genre, currentOrder: orderText, order });
          setSelectedOrder(orders[index]!);
        },
      });
    },
    onPressSubTab: (subTab: GenreSubTab) => {
      log('sub_tab', { currentSubTab: focusedSubTab?.title, currentTab: focusedTab?.title, subTab: subTab.title });
      changeGenre(subTab.genre);
    },
    onPressTab: (tab: GenreTab) => {
      log('tab', { currentTab: focusedTab?.title, tab: tab.title });
      // While a sub-tab is open, its parent is the focused tab, so pressing that parent is logged
      // but keeps the sub-tab.
      if (tab.genre !== focusedTab?.genre) changeGenre(tab.genre);
    },
    onRefresh: async () => {
      setIsRefreshing(true);
      await Promise.all([list.reload(), info.refetch()]);
      setIsRefreshing(false);
    },
  };
}
