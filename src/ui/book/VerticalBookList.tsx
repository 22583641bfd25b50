import { memo, type ReactElement, type Ref } from 'react';
import { type FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { arrayToDoubleArray } from '#/base/lists-and-records';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_ITEM_TEXTAREA } from '#/ui/layout/sizes';
import { List } from '#/ui/lists/List';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SetBookBeltSize } from './cover-sizes';
import { getBookRanking } from './ranking';
import { useVerticalBookCoverSize } from './useVerticalBookCoverSize';
import { NextVerticalBookSectionSkeleton } from './VerticalBookSkeleton';
import { RatingVisibility, VidoDevi } from './VidoDevi';

const ROW_GAP = 16;

interface CardProps {
  coverSize: CoverSize;
  isQuvoOnlyBadgeVisible?: boolean;
  itemWidth: number;
  /** Gets the book's place in the whole list, from 0. */
  onPressBook: (book: MagicBook, index: number) => void;
}

/** One book of a grid. */
export const ItemComponent = memo(function ItemComponent({
  book,
  coverSize,
  isQuvoOnlyBadgeVisible,
  itemWidth,
  onPressBook,
  ranking,
}: CardProps & { book: MagicBook; ranking: number }) {
  return (
    <View style={[styles.item, { width: itemWidth }]}>
      <VidoDevi
        authorNamesDisplayType="normal"
        book={book}
        coverSize={coverSize}
        index={ranking}
        isFlexible={false}
        isQuvoOnlyBadgeVisible={isQuvoOnlyBadgeVisible}
        onPress={onPressBook}
        ratingVisibility={RatingVisibility.ALL}
        setBookBeltBottom={27}
        setBookBeltSize={SetBookBeltSize.Medium}
        showBadgeList
      />
    </View>
  );
});

/** One row of a grid. */
export const RowComponent = memo(function RowComponent({
  index,
  item,
  rowBookCount,
  ...card
}: CardProps & { index: number; item: readonly MagicBook[]; rowBookCount: number }) {
  return (
    <View style={styles.row}>
      {item.map((book, column) => (
        <ItemComponent
          key={`${book.bookId}/Row${index}/Col${column}`}
          {...card}
          book={book}
          ranking={getBookRanking(index, column, rowBookCount) - 1}
        />
      ))}
    </View>
  );
});

/** The handle of a grid, whose items are its rows. */
export type BookGrid = FlatList<MagicBook[]>;

type ListEvents = Pick<FlatListProps<MagicBook[]>, 'onScroll' | 'onTouchEnd' | 'onTouchStart'>;
interface Props extends ListEvents, Pick<CardProps, 'isQuvoOnlyBadgeVisible' | 'onPressBook'> {
  books: readonly MagicBook[];
  isLoading?: boolean;
  ListEmptyComponent?: ReactElement;
  ListHeaderComponent?: ReactElement;
  listRef?: Ref<BookGrid>;
  onEndReached?: () => unknown;
}

/** A grid of book cards that loads on as it is scrolled. */
export const VerticalBookList = memo(function VerticalBookList({
  books,
  isLoading = false,
  isQuvoOnlyBadgeVisible,
  ListHeaderComponent,
  listRef,
  onPressBook,
  ...list
}: Props) {
  const { width, height, rowBookCount } = useVerticalBookCoverSize();
  const coverSize = { width, height };
  const window = useWindowInfo();
  const { bottom = 0 } = useSafeAreaInsets();

  if (isLoading) {
    return (
      <View style={styles.content}>
        {ListHeaderComponent}
        <NextVerticalBookSectionSkeleton />
      </View>
    );
  }

  const rowLength = height + COMMON_SECTION_ITEM_TEXTAREA + ROW_GAP;
  return (
    <List
      {...list}
      ref={listRef}
      contentContainerStyle={styles.content}
      data={arrayToDoubleArray(books, rowBookCount)}
      directionalLockEnabled
      initialNumToRender={Math.ceil(window.height / rowLength)}
      getItemLayout={(_, index) => ({ index, length: rowLength, offset: index * rowLength })}
      ItemSeparatorComponent={RowGap}
      keyPrefix="vertical-book-list"
      ListFooterComponent={<EmptyBlock height={bottom + 24} />}
      ListHeaderComponent={ListHeaderComponent}
      maxToRenderPerBatch={7}
      onEndReachedThreshold={2}
      renderItem={({ index, item }) => (
        <RowComponent
          coverSize={coverSize}
          index={index}
          isQuvoOnlyBadgeVisible={isQuvoOnlyBadgeVisible}
          item={item}
          itemWidth={width}
          onPressBook={onPressBook}
          rowBookCount={rowBookCount}
        />
      )}
      windowSize={5}
    />
  );
});

const RowGap = () => <EmptyBlock height={ROW_GAP} />;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  item: { marginRight: COMMON_SECTION_ITEM_SEPARATOR },
  row: { flexDirection: 'row' },
});
