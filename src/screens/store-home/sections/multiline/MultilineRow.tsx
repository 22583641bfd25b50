/*
 * Draws one row of a book grid at a fixed height. RowComponent hands the shared card props on to
 * its books, and ItemComponent adds the column and reports presses together with the section. Both
 * are memoized, so a row that stays in view needn't render again while the grid scrolls.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { SetBookBeltSize } from '#/ui/book/cover-sizes';
import { RatingVisibility, VidoDevi } from '#/ui/book/VidoDevi';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import type { SectionName, SectionProps } from '../section-props';

/**
 * The cover size comes as two numbers, which memo can compare by value. A size object created by
 * the parent on each render would defeat it.
 */
interface CardProps {
  coverHeight: number;
  coverWidth: number;
  section: SectionName;
  /** Called with the book's index in its row, not in the grid. */
  onPress: SectionProps['onPressBook'];
}

const ItemComponent = memo(function ItemComponent({
  columnIndex,
  coverHeight,
  coverWidth,
  item,
  onPress,
  section,
}: CardProps & { columnIndex: number; item: { book: MagicBook } }) {
  return (
    <VidoDevi
      authorNamesDisplayType="normal"
      book={item.book}
      coverSize={{ height: coverHeight, width: coverWidth }}
      index={columnIndex}
      isFlexible={false}
      ratingVisibility={RatingVisibility.ALL}
      setBookBeltBottom={27}
      setBookBeltSize={SetBookBeltSize.Medium}
      showBadgeList
      thumbnailSize="xxlarge"
      onPress={(book, index) => onPress(book, index, section)}
    />
  );
});

/**
 * The row skips rendering only while books, section and onPress keep their identity. The key
 * includes the column because a book may occur twice in a row.
 */
export const RowComponent = memo(function RowComponent({
  books,
  rowHeight,
  ...card
}: CardProps & { books: readonly { book: MagicBook }[]; rowHeight: number }) {
  return (
    <View style={[styles.row, { height: rowHeight }]}>
      {books.map((item, column) => (
        <ItemComponent key={`${item.book.bookId}-${column}`} {...card} columnIndex={column} item={item} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: COMMON_SECTION_ITEM_SEPARATOR },
});
