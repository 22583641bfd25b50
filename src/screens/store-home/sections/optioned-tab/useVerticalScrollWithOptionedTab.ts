/*
 * Ties together the state behind a tabbed book list. The selected tab decides which orders and
 * filters are offered; these three give a URL, and the URL decides which books are loaded. Most
 * state is derived again on each render, so a new tab, order or filter needs no explicit reload.
 * Scroll events drive the sliding bar, the loading of further pages and the offsets sent over the
 * bridge. The handlers log the choice as it was before the press, because state setters take
 * effect only in the next render.
 */
import { useEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { entryOf } from '#/base/entry-of';
import { RouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import {
  buildVerticalScrollWithOptionedTabResourceUrl,
  generateVerticalScrollWithOptionedTabFilterKey,
} from '#/models/store-home/optioned-tab-url';
import type { DefaultableTabOption, OptionedTabSection, TabOption } from '#/models/store-home/sections';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { getHeaderDepth } from '../../header-depth';
import type { SectionProps } from '../section-props';
import { keepOrder, pickDefault, toggleFilter } from './choice';
import { useDetailTab } from './useDetailTab';
import { useLazyLoadVerticalScrollWithOptionedTab } from './useLazyLoadVerticalScrollWithOptionedTab';
import { useSlidingBar } from './useSlidingBar';
import { useTransparentStatusBar } from './useTransparentStatusBar';

export interface OptionedTabInput {
  isFocusedSubTab?: boolean;
  isTabComponentVisible?: boolean;
  logDetailTab: SectionProps['logTabViewDetailTab'];
  logFilter: SectionProps['logTabViewFilter'];
  logOrder: SectionProps['logTabViewOrder'];
  section: OptionedTabSection;
  /** The id of the store home's view. */
  storageMapKey: string;
  onPressBook: SectionProps['onPressVerticalScrollWithOptionedTabBook'];
}

const textOf = (option: { displayName: string } | undefined) => option?.displayName ?? '';
const keyOf = generateVerticalScrollWithOptionedTabFilterKey;

/** Keeps the tab, order and filters of a book list, loads its books, and handles presses and scrolling. */
export function useVerticalScrollWithOptionedTab({
  isFocusedSubTab = true,
  isTabComponentVisible = false,
  logDetailTab,
  logFilter,
  logOrder,
  onPressBook,
  section,
  storageMapKey,
}: OptionedTabInput) {
  const { detailTabList, filterListMap, itemsAsync, orderListMap } = section;
  // A tab without an entry offers no orders. No URL is built then, so nothing is loaded.
  const ordersOf = (tab: TabOption | undefined) => (tab && entryOf(orderListMap, tab.value)) ?? [];
  const filtersOf = (tab: TabOption | undefined) => (tab && entryOf(filterListMap, tab.value)) ?? [];

  const { handleDetailTab, selectedIndex, ...strip } = useDetailTab(section, storageMapKey);
  // While the index is still -1, the first tab stands in, so that orders and filters can be
  // derived. `isChoosing` keeps it from being loaded or logged.
  const detailTab = detailTabList[Math.max(0, selectedIndex)];
  const orders = ordersOf(detailTab);
  const filters = filtersOf(detailTab);

  const [chosenOrder, setChosenOrder] = useState(() => pickDefault(orders)?.value);
  const selectedOrder = keepOrder(orders, chosenOrder);
  // Setting state while rendering makes React render again at once. It ends there, since the
  // stored value is then one that `keepOrder` finds. A tab that lacks the chosen order thus
  // replaces it for good: going back to the earlier tab doesn't restore it, unlike the filters.
  if (selectedOrder && selectedOrder.value !== chosenOrder) setChosenOrder(selectedOrder.value);

  /** Filter keys in the order of the presses. Filters that only another tab offers stay selected for that tab. */
  const [selectedKeys, setSelectedKeys] = useState<readonly string[]>([]);
  // Follows the order in which the tab offers the filters, not that of the presses. Pressing A
  // then B gives the same URL as B then A, and so the same query.
  const selectedFilters = filters.filter(filter => selectedKeys.includes(keyOf(filter)));

  const buildUrl = (tab: TabOption | undefined, order: TabOption | undefined, chosen: readonly TabOption[]) => {
    if (!tab || !order || !itemsAsync?.resourceUrl) return undefined;
    const { resourceUrl } = itemsAsync;
    return buildVerticalScrollWithOptionedTabResourceUrl({ detailTab: tab, filterKeyList: chosen.map(keyOf), order, resourceUrl });
  };
  // Without tabs the index stays at -1 for good, so the length check is what keeps such a section
  // from appearing to load forever.
  const isChoosing = selectedIndex < 0 && detailTabList.length > 0;
  const url = isChoosing ? undefined : buildUrl(detailTab, selectedOrder, selectedFilters);
  const { data, fetchNextPage, isFailed, isLoading, refetch, retryNextPage } = useLazyLoadVerticalScrollWithOptionedTab(url);

  /** The tab, order and filters as texts for analytics events. */
  const choice = {
    detailTab: isChoosing ? '' : textOf(detailTab),
    filter: selectedKeys.flatMap(key => selectedFilters.find(filter => keyOf(filter) === key)?.displayName ?? []).join(', '),
    order: isChoosing ? '' : textOf(selectedOrder),
  };

  const [isFilterOpen, setIsFilterOpen] = useState(false);
  // Closes the filters as soon as the page loses focus, so they aren't open when the user returns.
  if (isFilterOpen && !isFocusedSubTab) setIsFilterOpen(false);
  const { setStatusBar, showActionSheet } = useTransparentStatusBar(isFocusedSubTab);
  const { followScroll, translateY } = useSlidingBar();
  const { scrollRef: scrollViewRef } = useScrollToTop<ScrollView>(RouteName.GenreHome);

  const follow = (offset: number) => {
    followScroll(offset);
    ScreenBridge.emitGenreHomeVerticalScrollWithOptionedTabScrollOffsets(section.id, offset);
  };

  // An empty list can't scroll and sends no event, so its return to the top is reported here.
  const isEmpty = data.length === 0;
  const returnToTop = useStableCallback(() => {
    scrollViewRef.current?.scrollTo({ animated: false, y: 0 });
    // Also resets the offset that the sliding bar compares with, which brings the bar back into
    // view.
    follow(0);
  });
  // Runs on mount too if there are no books yet, and again whenever a new URL empties the list.
  useEffect(() => {
    if (isEmpty) returnToTop();
  }, [isEmpty, returnToTop]);

  const reset = useStableCallback((viewId: string) => {
    const tab = pickDefault(detailTabList);
    // The event names a view, so the lists of other views ignore it.
    if (viewId !== storageMapKey || !tab) return;
    // Looked up for the default tab itself, because `orders` still belongs to the tab selected at
    // this render.
    const order = pickDefault(ordersOf(tab));
    setChosenOrder(order?.value);
    // Drops the filters kept for other tabs as well.
    setSelectedKeys([]);
    void handleDetailTab(detailTabList.indexOf(tab));
    // A changed URL loads by itself, so only the same URL needs a refetch.
    if (buildUrl(tab, order, []) === url) refetch();
  });
  useEffect(() => {
    const subscription = ScreenBridge.registerGenreHomeVerticalScrollWithOptionedTabChangedEventListener(viewId => reset(viewId));
    return () => subscription.remove();
  }, [reset]);

  const { bottom, top } = useSafeAreaInsets();
  const { height } = useWindowInfo();

  const chooseOrder = useStableCallback((order: DefaultableTabOption) => {
    setChosenOrder(order.value);
    // `order` must follow the spread, which holds the previous order under the same name. Going
    // from "인기순" to "최신순" logs the former as `currentOrder` and the latter as `order`.
    logOrder({ ...choice, actionType: 'order', currentOrder: choice.order, order: order.displayName });
  });

  return {
    ...strip,
    data,
    filters,
    isFilterOpen,
    isLoading: isChoosing || isLoading,
    onCloseFilter: () => setIsFilterOpen(false),
    onPressBook: useStableCallback((book: MagicBook, index: number) => onPressBook(book, index, { analyticsParams: choice, section })),
    onPressDetailTab: useStableCallback((index: number, { displayName }: { displayName: string }) => {
      setStatusBar();
      scrollViewRef.current?.scrollTo({ animated: true, y: 0 });
      void handleDetailTab(index);
      // The spread comes first here too, so that the pressed tab replaces the previous one in
      // `detailTab`.
      logDetailTab({ ...choice, currentDetailTab: choice.detailTab, detailTab: displayName, index });
      setIsFilterOpen(false);
    }),
    onPressFilter: useStableCallback(() => {
      logFilter({ actionType: 'list', currentFilter: choice.filter, detailTab: choice.detailTab, order: choice.order });
      setIsFilterOpen(true);
    }),
    onPressOrder: useStableCallback(() => {
      showActionSheet({
        items: orders.map(({ displayName }) => displayName),
        selectedItem: selectedOrder?.displayName,
        // The index refers to the texts shown in the sheet. `orders` is the list those texts were
        // made from, even if the section changes while the sheet is open, so the entry exists.
        onPressItem: (_, index) => chooseOrder(orders[index]!),
      });
      logOrder({ ...choice, actionType: 'list', currentOrder: choice.order });
    }),
    onRefresh: isFailed ? refetch : undefined,
    onScroll: useStableCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // A list that reloads jumps to the top, which must not close the filters.
      if (isEmpty) return;
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const scrollable = Math.max(0, contentSize.height - layoutMeasurement.height);
      // With a content height of 3000 and a visible height of 800, the offset is capped at 2200.
      // Without the cap, the bounce back from 2260 at the end would count as scrolling up and show
      // the bar.
      const offset = Math.min(contentOffset.y, scrollable);
      setIsFilterOpen(false);
      // Past the middle, 1100 in that example, this is called for each scroll event. That is
      // harmless, as a request already under way is kept and not restarted.
      if (offset > scrollable / 2) fetchNextPage();
      follow(offset);
    }),
    onScrollBegin: retryNextPage,
    onToggleFilter: useStableCallback((filter: TabOption) => {
      // Read before the toggle: 1 if this press selects the filter, 0 if it clears it.
      const include = selectedKeys.includes(keyOf(filter)) ? 0 : 1;
      setSelectedKeys(keys => toggleFilter(keys, filter));
      logFilter({ ...choice, actionType: 'filter', currentFilter: choice.filter, filter: filter.displayName, include });
    }),
    scrollViewRef,
    selectedFilters,
    selectedIndex,
    selectedOrder,
    translateY,
    viewableHeight: height - top - bottom - getHeaderDepth(isTabComponentVisible) - TAB_BAR_HEIGHT,
  };
}
