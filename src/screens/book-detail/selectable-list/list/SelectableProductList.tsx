import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { MagicBook } from '#/models/book/magic-book';
import { followScreen } from '#/store/late-answers';
import type { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { FOOTER_EMPTY_HEIGHT, FOOTER_HEIGHT, PRODUCT_ITEM_HEIGHT, SCREEN_HEADER_HEIGHT } from '#/ui/layout/product-list-sizes';
import { NAVBAR_HEIGHT, PRODUCT_LIST_MARGIN_BOTTOM, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import type { PlatListHandle } from '#/ui/lists/PlatList';
import { EpisodeRows } from '../../episode-list/paging/EpisodeRows';
import { useEpisodePages } from '../../episode-list/paging/useEpisodePages';
import { useDraggable } from '../drag/useDraggable';
import { getSelectedInfo, hasTotals } from '../selection/selection-state';
import { useGetSelectedState } from '../selection/useGetSelectedState';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { SelectableProduct } from './SelectableProduct';
import { SelectableProductSkeleton } from './SelectableProductSkeleton';
import { Toolbar } from './Toolbar';

const OPENING_SLIDE_MS = 350;

interface Props {
  productType: SelectableProductType;
  /** Whether the bar for the selected episodes covers the end of the list. */
  isActionButtonVisible: boolean;
  /** Whether this tab is in front when the screen opens. */
  isFirstTab: boolean;
  layout: MagicBook['layout'];
  needsAdultsOnlyBadge: boolean;
  pagination: Pagination;
  productItems: readonly MagicBook[];
  screenName: string;
  selectorKey: string;
  serialId: string;
  sortType: ProductsSortType;
}

export function SelectableProductList({ productType, isActionButtonVisible, isFirstTab, screenName, selectorKey, ...props }: Props) {
  const { layout, needsAdultsOnlyBadge, pagination, productItems, serialId, sortType } = props;
  const { height } = useWindowInfo();
  const { bottom, top } = useSafeAreaInsets();
  const barHeight = isActionButtonVisible ? FOOTER_HEIGHT + (bottom === 0 ? 8 : 0) : FOOTER_EMPTY_HEIGHT;
  const viewHeight = height - (top + NAVBAR_HEIGHT + SCREEN_HEADER_HEIGHT + SWIPE_TAB_HEIGHT + PRODUCT_LIST_MARGIN_BOTTOM + bottom);

  const { changeSortType, hasLastRead, load, offset, onScroll, pages, ...list } = useEpisodePages({
    book: { delegateId: serialId, selectorKey },
    opened: { pagination, productItems, sortType },
    screenName,
    viewHeight,
  });
  const selection = useGetSelectedState(productType);
  const { endRenewal, recogniseEverything, toggleItem, updateCheckAll, updateSortType } = useSelectableProduct(productType);

  // The drag strip waits for the opening slide, during which the rows aren't where the strip assumes.
  const [hasOpened, setHasOpened] = useState(false);
  const { read } = useSlice('SelectableProduct');
  /** Id of the first row. The first renewal keeps all rows from there on; later ones may drop those above the view. */
  const firstRow = useRef(productItems[0]?.bookId);
  const renew = useStableCallback(async () => {
    const first = firstRow.current;
    // Another list may be in front when the response arrives.
    const isSameScreen = followScreen();
    const renewed = await list.renew(({ bookId }) => bookId === first || bookId in read()[productType].selectedItems);
    if (renewed === undefined || !isSameScreen()) return;
    firstRow.current = undefined;
    endRenewal(renewed);
  });
  // Renews the rows once the list has opened, and whenever the user returns. The other tab waits for its turn.
  const userIdx = useUserIdx();
  const [isInFront] = useQuerySelector('SelectableProduct', ({ selectedType }) => selectedType === productType);
  const isDue = useSafeIsFocused() && isInFront && hasOpened && selection.rows === 'outdated';
  useEffect(() => {
    if (isDue) void renew();
  }, [isDue, userIdx, renew]);

  const { items } = pages;
  // Only the list's own response shows whether pages are missing: a book's page that failed to load passes no addresses.
  const isWholeSeries = selection.rows === 'current' && !pages.pagination.nextPage && !pages.pagination.prevPage;
  useLayoutEffect(() => {
    if (isWholeSeries) recogniseEverything(items);
  }, [isWholeSeries, items, recogniseEverything, selection]);

  const scroller = useRef<PlatListHandle>(null);
  const { DraggableComponent } = useDraggable(productType, items, PRODUCT_ITEM_HEIGHT, offset, to => {
    onScroll(to);
    scroller.current?.scrollTo(to);
  });

  return (
    <View style={{ flex: 1 }}>
      <Toolbar
        disabled={!hasTotals(selection)}
        isSelectedAll={selection.checkAll.isOn && hasTotals(selection)}
        isShowLastReadType={hasLastRead}
        selectedCount={selection.checkAll.isAtLeastOnce && !hasTotals(selection) ? 0 : getSelectedInfo(productType, selection).count}
        sortType={list.sortType}
        onChangeSortType={next => {
          updateSortType(next);
          changeSortType(next);
        }}
        onPressSelectAll={updateCheckAll}
      />
      <EpisodeRows
        footerHeight={bottom + barHeight}
        listRef={scroller}
        pages={pages}
        renderItem={item => (
          <SelectableProduct {...{ layout, needsAdultsOnlyBadge, productType }} productItem={item} onPress={toggleItem} />
        )}
        Skeleton={SelectableProductSkeleton}
        slideMs={isFirstTab ? OPENING_SLIDE_MS : 0}
        onOpened={() => setHasOpened(true)}
        onRefresh={load}
        onScroll={onScroll}
      />
      {hasOpened && pages.state === 'ready' && DraggableComponent}
    </View>
  );
}
