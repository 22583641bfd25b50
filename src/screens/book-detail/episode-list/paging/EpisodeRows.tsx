/*
 * Draws the episode list in one of three ways, depending on the state of the pages: a refresh view
 * after a failure, skeletons while there are no rows, or the list itself. The list opens at the
 * row `start` and lies inside `SlidingRows`, which can let it slide into place. Each scroll offset
 * goes two ways, to the shared value that moves the rows above and to the caller.
 */
import { type ComponentType, type ReactElement, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';
import { PlatList, type PlatListHandle } from '#/ui/lists/PlatList';
import { ListRefresh } from '#/ui/network-error/ListRefresh';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import type { EpisodePages } from './episode-pages';
import { SlidingRows } from './SlidingRows';

interface Props {
  listRef?: Ref<PlatListHandle>;
  pages: EpisodePages;
  /** Must be the same function in each render, or all rows render again. */
  renderItem: (item: MagicBook) => ReactElement;
  Skeleton: ComponentType;
  footerHeight: number;
  /** Duration of the slide with which the list opens. A sort order chosen later appears at once. */
  slideMs?: number;
  onOpened?: () => void;
  onRefresh: () => void;
  onScroll: (offset: number) => void;
}

/**
 * Limits how many rows are rendered just for the opening slide.
 */
const MOST_ROWS_ABOVE = 5;
/** Rows rendered beyond each end of the view, so that a quick scroll finds them ready. */
const MARGIN = 10;

const keyOf = ({ bookId }: MagicBook) => bookId;

export function EpisodeRows({ footerHeight, listRef, pages, renderItem, Skeleton, slideMs = 0, onOpened, onRefresh, onScroll }: Props) {
  const { items, loading, start, state } = pages;
  // Based on the whole window, which is at least as high as the list, so the first render fills
  // the view. With rows of 103 points, a window of 800 gives 8.
  const rowsInWindow = Math.ceil(useWindowInfo().height / PRODUCT_ITEM_HEIGHT);
  // A shared value, so that scrolling moves the rows above without rendering this component again.
  const scrolledBy = useSharedValue(0);
  const opening = start * PRODUCT_ITEM_HEIGHT;

  // The early returns have to stay below the hooks, which React needs to run in the same order in
  // each render.
  if (state === 'failed') return <ListRefresh onRefresh={onRefresh} />;
  if (state === 'loading') {
    return (
      <View style={styles.frame}>
        {Array.from({ length: rowsInWindow }, (_, row) => (
          <Skeleton key={row} />
        ))}
      </View>
    );
  }
  // Only the first turn slides, since any reload or new sort order raises `turn`. A start at row
  // 20 takes rows 15 to 19, and a start at row 3 takes rows 0 to 2.
  const above = slideMs && pages.turn === 0 ? items.slice(Math.max(0, start - MOST_ROWS_ABOVE), start) : [];
  return (
    <SlidingRows
      durationMs={slideMs}
      rowsAbove={above.map(item => (
        <View key={item.bookId}>{renderItem(item)}</View>
      ))}
      scrolledBy={scrolledBy}
      onOpened={onOpened}
    >
      <PlatList
        ref={listRef}
        isSteady
        data={items}
        initialNumToRender={rowsInWindow}
        initialScrollOffset={opening}
        itemSize={PRODUCT_ITEM_HEIGHT}
        keyExtractor={keyOf}
        margin={MARGIN}
        renderItem={renderItem}
        footer={
          <View style={[styles.footer, { paddingBottom: footerHeight }]}>{loading.nextPage && <Spinner style={styles.spinner} />}</View>
        }
        onScroll={offset => {
          // Measured from the opening place, so that it is 0 when the list opens. With an opening
          // at 2060, an offset of 2160 gives 100, and the rows above move up by as much.
          scrolledBy.set(offset - opening);
          onScroll(offset);
        }}
      />
      {/* The spinner lies over the rows, so that they don't move when it appears. */}
      {loading.prevPage && (
        <ThemedView pointerEvents="none" themeColor={VizeDezoz.bgBase} style={styles.spinnerAbove}>
          <Spinner />
        </ThemedView>
      )}
    </SlidingRows>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  footer: { paddingTop: 24 },
  spinner: { marginBottom: 24 },
  spinnerAbove: {
    position: 'absolute',
    top: 24,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 18,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
  },
});
