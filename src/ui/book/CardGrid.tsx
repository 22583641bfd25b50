import { memo, type ReactElement, type RefObject, useRef } from 'react';
import { type FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_ITEM_TEXTAREA } from '#/ui/layout/sizes';
import { List } from '#/ui/lists/List';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { useHeldCard } from './useHeldCard';
import { useVerticalBookCoverSize } from './useVerticalBookCoverSize';
import { NextVerticalBookSectionSkeleton } from './VerticalBookSkeleton';

const ROW_GAP = 16;

interface Cards<Item> {
  /** Renders a card as wide as the cover, with texts of fixed height. `index` counts from 0 in the whole list. */
  drawCard: (item: Item, index: number, coverSize: CoverSize) => ReactElement;
  getId: (item: Item) => string;
}

interface RowProps<Item> extends Cards<Item> {
  coverSize: CoverSize;
  /** Index of the row's first card in the whole list. */
  firstIndex: number;
  items: readonly Item[];
}

function Row<Item>({ coverSize, drawCard, firstIndex, getId, items }: RowProps<Item>) {
  return (
    <View style={styles.row}>
      {items.map((item, column) => (
        <View key={`${getId(item)}/${column}`} style={[styles.item, { width: coverSize.width }]}>
          {drawCard(item, firstIndex + column, coverSize)}
        </View>
      ))}
    </View>
  );
}

export const CardRow = memo(Row) as typeof Row;

/** A grid's list, whose items are rows of cards. */
export type CardGridHandle<Item> = FlatList<Item[]>;

export interface CardGridProps<Item> extends Cards<Item>, Pick<FlatListProps<Item[]>, 'onScroll' | 'onTouchEnd' | 'onTouchStart'> {
  isLoading?: boolean;
  items: readonly Item[];
  keyPrefix: string;
  ListEmptyComponent?: ReactElement;
  ListHeaderComponent?: ReactElement;
  listRef?: RefObject<CardGridHandle<Item> | null>;
  onEndReached?: () => unknown;
}

function Rows<Item>({ drawCard, getId, items, ListHeaderComponent, listRef, onScroll, ...list }: Omit<CardGridProps<Item>, 'isLoading'>) {
  const { width, height, rowBookCount } = useVerticalBookCoverSize();
  const coverSize = { width, height };
  const window = useWindowInfo();
  const { bottom = 0 } = useSafeAreaInsets();
  const rowLength = height + COMMON_SECTION_ITEM_TEXTAREA + ROW_GAP;
  const ownRef = useRef<CardGridHandle<Item>>(null);
  const gridRef = listRef ?? ownRef;
  const followScroll = useHeldCard({
    cardCount: rowBookCount,
    rowLength,
    scrollTo: offset => gridRef.current?.scrollToOffset({ animated: false, offset }),
  });

  return (
    <List
      {...list}
      ref={gridRef}
      testID="cardGrid"
      contentContainerStyle={styles.content}
      data={arrayToDoubleArray(items, rowBookCount)}
      directionalLockEnabled
      initialNumToRender={Math.ceil(window.height / rowLength)}
      getItemLayout={(_, index) => ({ index, length: rowLength, offset: index * rowLength })}
      ItemSeparatorComponent={RowGap}
      ListFooterComponent={<EmptyBlock height={bottom + 24} />}
      ListHeaderComponent={ListHeaderComponent}
      maxToRenderPerBatch={7}
      onEndReachedThreshold={2}
      renderItem={({ index, item }) => (
        <CardRow coverSize={coverSize} drawCard={drawCard} firstIndex={index * rowBookCount} getId={getId} items={item} />
      )}
      windowSize={5}
      onScroll={event => {
        followScroll(event.nativeEvent.contentOffset.y);
        onScroll?.(event);
      }}
    />
  );
}

function Grid<Item>({ isLoading = false, ...props }: CardGridProps<Item>) {
  if (!isLoading) return <Rows {...props} />;
  return (
    <View style={styles.content}>
      {props.ListHeaderComponent}
      <NextVerticalBookSectionSkeleton />
    </View>
  );
}

export const CardGrid = memo(Grid) as typeof Grid;

const RowGap = () => <EmptyBlock height={ROW_GAP} />;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  item: { marginRight: COMMON_SECTION_ITEM_SEPARATOR },
  row: { flexDirection: 'row' },
});
