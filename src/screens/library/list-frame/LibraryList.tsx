/*
 * Draws a flat list of books as lines of one or two, under a tool bar that floats over the list.
 * `useLibraryLines` splits the books and supplies the fixed line layout, while
 * `useLibraryListToolBarAnimation` turns scrolling into the bar's offset and the index of the top
 * line. Both need each scroll event, so the list's handler feeds them in turn. Loading, refreshing
 * and filtering are left to the caller through the callbacks.
 */
import { Fragment, type ReactElement, type ReactNode, type RefObject, useCallback, useEffect } from 'react';
import { type FlatList, type LayoutChangeEvent, RefreshControl, StyleSheet, View } from 'react-native';
import { isIos } from '#/bridges/platform';
import { useWindowInfo } from '#/context/WindowInfo';
import type { LibraryFilterSelection } from '#/store/library-filter-state';
import { LIBRARY_TAB_HEIGHT, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { List, type ListProps } from '#/ui/lists/List';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { LibraryListFooter } from '../book-line/LibraryListFooter';
import { FilterTab } from '../filter/FilterTab';
import { LibraryToolBar } from './LibraryToolBar';
import { useLibraryLines } from './useLibraryLines';
import { useLibraryListToolBarAnimation } from './useLibraryListToolBarAnimation';

interface Props<Item> {
  isFetchingNextPage: boolean;
  isRefreshing: boolean;
  /**
   * Flat and in display order. Each `bookId` must be unique, since the first one in a line is also
   * the line's key.
   */
  items: readonly Item[];
  /** A new key resets the list to its top. */
  listKey: number;
  /**
   * Also used by `useLibraryLines` to scroll the list itself, so it must be the ref of this very
   * list.
   */
  scrollRef: RefObject<FlatList | null>;
  selectedIdMap: LibraryFilterSelection;
  /** Left part of the tool bar. */
  toolBar: ReactNode;
  onEndReached: () => unknown;
  /**
   * Belongs with `onPull`: on iOS the reload waits for the list to spring back to its indicator.
   */
  onMomentumScrollEnd: ListProps<Item[]>['onMomentumScrollEnd'];
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Called with the index of the top line, where the edit screen starts. */
  onPressEdit: (initialScrollIndex: number) => void;
  onPressFilter: () => void;
  /** Called when the user pulls the list down to refresh it. */
  onPull: () => void;
  /** Renders a whole or half line. The function keeps its identity until the items' look changes. */
  renderItem: (item: Item, index: number) => ReactElement;
}

/**
 * Keeps the first line clear of the floating tool bar. Its height must equal the `top` given to
 * `useLibraryLines`, or the computed line offsets would be wrong.
 */
const header = <View style={{ height: TOOLBAR_HEIGHT }} />;

/** One of the app's lists in the library: a filter strip, a tool bar that hides on scrolling down, and the books. */
export function LibraryList<Item extends { bookId: string }>({
  isFetchingNextPage,
  isRefreshing,
  items,
  listKey,
  scrollRef,
  selectedIdMap,
  toolBar,
  onEndReached,
  onMomentumScrollEnd,
  onLayout,
  onPressEdit,
  onPressFilter,
  onPull,
  renderItem,
}: Props<Item>) {
  // Must follow the same rule as in `useLibraryLines`, because the book indexes below are computed
  // from it.
  const columns = useWindowInfo().isCompactLayout ? 1 : 2;
  const { followScroll, layout, lines, lineStyle } = useLibraryLines(items, scrollRef, TOOLBAR_HEIGHT);
  // `rowItemsLength` counts lines, not books: five books in two columns make three. `onScroll` is
  // taken out of the rest because it has to share the list's handler with `followScroll`.
  const { onScroll, resetLibraryListStyle, toolBarOffset, viewableItemIndex, ...scrolling } = useLibraryListToolBarAnimation({
    isFetchingNextPage,
    rowItemsLength: lines.length,
  });
  // A new key remounts the list at its top, so the tool bar has to return to its starting state
  // too.
  useEffect(() => resetLibraryListStyle(), [listKey, resetLibraryListStyle]);

  const renderLine = useCallback(
    ({ index, item: line }: { index: number; item: Item[] }) => (
      <View style={lineStyle}>
        {line.map((item, column) => (
          <Fragment key={item.bookId}>{renderItem(item, index * columns + column)}</Fragment>
        ))}
      </View>
    ),
    [columns, lineStyle, renderItem],
  );
  // The spinner must start below the tool bar that covers the top of the list; outside iOS it is
  // moved down by the height of the library tabs as well.
  const refreshControl = (
    <RefreshControl refreshing={isRefreshing} progressViewOffset={TOOLBAR_HEIGHT + (isIos() ? 0 : LIBRARY_TAB_HEIGHT)} onRefresh={onPull} />
  );
  // The index for the edit screen is raised to at least 0, as `getViewableIndex` goes negative
  // when all lines fit.
  return (
    <View style={styles.area} onLayout={onLayout}>
      <LibraryToolBar toolBarOffset={toolBarOffset}>
        {toolBar}
        <Pressable hitSlop={useHitSlop(12, 16)} onPress={() => onPressEdit(Math.max(0, viewableItemIndex.get()))}>
          <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.edit}>
            편집
          </ThemedText>
        </Pressable>
      </LibraryToolBar>
      <FilterTab selectedIdMap={selectedIdMap} onPress={onPressFilter} />
      <List
        {...layout}
        {...scrolling}
        key={listKey}
        ref={scrollRef}
        bounces
        contentContainerStyle={styles.content}
        data={lines}
        ListFooterComponent={<LibraryListFooter isFetchingNextPage={isFetchingNextPage} />}
        ListHeaderComponent={header}
        nestedScrollEnabled
        refreshControl={refreshControl}
        renderItem={renderLine}
        onScroll={event => {
          // Keeps the position for a change of window size; without this call a rotation would
          // lose the reader's place.
          followScroll(event.nativeEvent.contentOffset.y);
          onScroll(event);
        }}
        onEndReached={onEndReached}
        onMomentumScrollEnd={onMomentumScrollEnd}
      />
    </View>
  );
}

/**
 * `flexGrow` lets the content of a short list still fill the whole view.
 */
const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  content: { flexGrow: 1 },
  edit: { fontSize: 14, lineHeight: 17 },
});
