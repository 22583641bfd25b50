import { memo, type ReactElement, useCallback, useMemo, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { useHeldCard } from '#/ui/book/useHeldCard';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { List } from '#/ui/lists/List';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { type RankedBook, rankBooks } from './ranked-books';
import { VerticalRankingBook } from './VerticalRankingBook';
import { SEPARATOR_HEIGHT, VerticalRankingBookSectionSkeleton } from './VerticalRankingBookSectionSkeleton';

interface Props {
  books: readonly MagicBook[];
  isLoading: boolean;
  /** Whether all books show their publisher, even those with a volume or episode count. */
  isPublisherNameVisible?: boolean;
  isRankVisible?: boolean;
  /** Shown if there are no books. Defaults to the skeleton. */
  ListEmptyComponent?: ReactElement;
  /** Called to load the next page, and again if its promise was rejected. */
  onEndReached: () => unknown;
  /** `index` is the book's position in the whole list, from 0. */
  onPress: (book: MagicBook, index: number) => void;
}

const ROW_LENGTH = ThumbnailTypeSize.List.height + SEPARATOR_HEIGHT;
const getItemLayout = (_: unknown, index: number) => ({ index, length: ROW_LENGTH, offset: index * ROW_LENGTH });

/** Long list of ranked books, in two columns on wide windows. */
export const VerticalRankingBookSection = memo(function VerticalRankingBookSection({
  books,
  isLoading,
  isPublisherNameVisible = false,
  isRankVisible = true,
  ListEmptyComponent,
  onEndReached,
  onPress,
}: Props) {
  const { height, isCompactLayout } = useWindowInfo();
  const { bottom = 0 } = useSafeAreaInsets();
  const columns = isCompactLayout ? 1 : 2;
  const rows = useMemo(() => arrayToDoubleArray(rankBooks(books), columns), [books, columns]);
  const list = useRef<FlatList>(null);
  const followScroll = useHeldCard({
    cardCount: columns,
    rowLength: ROW_LENGTH,
    scrollTo: offset => list.current?.scrollToOffset({ animated: false, offset }),
  });
  const renderRow = useCallback(
    ({ item }: { item: RankedBook[] }) => (
      <View style={styles.row}>
        {item.map(ranked => (
          <VerticalRankingBook key={ranked.index} {...ranked} {...{ isPublisherNameVisible, isRankVisible, onPress }} />
        ))}
      </View>
    ),
    [isPublisherNameVisible, isRankVisible, onPress],
  );

  const skeleton = <VerticalRankingBookSectionSkeleton isRankVisible={isRankVisible} />;
  if (isLoading) {
    return (
      <View style={styles.loading}>
        <TopSpace />
        {skeleton}
      </View>
    );
  }
  return (
    <List
      ref={list}
      contentContainerStyle={styles.content}
      data={rows}
      getItemLayout={getItemLayout}
      initialNumToRender={Math.ceil(height / ROW_LENGTH)}
      ItemSeparatorComponent={isCompactLayout ? Separator : WideSeparator}
      keyPrefix="vertical-ranking-book"
      ListEmptyComponent={ListEmptyComponent ?? skeleton}
      ListFooterComponent={<EmptyBlock height={bottom + 24} />}
      ListHeaderComponent={TopSpace}
      onEndReached={onEndReached}
      onEndReachedThreshold={2}
      renderItem={renderRow}
      onScroll={event => followScroll(event.nativeEvent.contentOffset.y)}
      windowSize={5}
    />
  );
});

const TopSpace = () => <EmptyBlock height={16} />;

const Separator = () => (
  <View style={styles.separator}>
    <ThemedView themeColor={VizeDezoz.grey200} style={styles.hairline} />
  </View>
);

const WideSeparator = () => (
  <View style={styles.row}>
    <Separator />
    <Separator />
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  loading: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  separator: { flexGrow: 1, height: SEPARATOR_HEIGHT, justifyContent: 'center', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  hairline: { height: HAIRLINE },
});
