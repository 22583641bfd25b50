/*
 * Draws a vertical grid of books in which the rows inside `window` show covers, up to
 * `SKELETON_ROWS` rows on either side show skeletons, and the rest is blank space. The container
 * takes the height of the whole list at once, so the scroll length doesn't depend on how many rows
 * are drawn. Rows are placed by padding and normal flow, not measured, so `rowHeight` must equal
 * the height that a row really takes. A list without rows shows a message instead.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import type { MagicBook } from '#/models/book/magic-book';
import { SetBookBeltSize } from '#/ui/book/cover-sizes';
import { RatingVisibility, VidoDevi } from '#/ui/book/VidoDevi';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  COMMON_SECTION_ITEM_SEPARATOR,
  COMMON_SECTION_SEPARATOR,
  TOOLBAR_HEIGHT,
} from '#/ui/layout/sizes';
import { NoBooks } from '#/ui/lists/NoBooks';
import { SelectionMultilineRowSkeleton } from '../../skeleton/book-grids';
import type { RowWindow } from '../kit/row-window';

interface RowProps {
  coverSize: CoverSize;
  isRankingVisible: boolean;
  onPressBook(book: MagicBook, index: number): void;
}

/** `start` is the index of the row's first book in the list. */
const BookRow = memo(function BookRow({
  books,
  coverSize,
  isRankingVisible,
  onPressBook,
  start,
}: RowProps & { books: readonly MagicBook[]; start: number }) {
  return (
    <View style={styles.row}>
      {books.map((book, column) => (
        <VidoDevi
          // A ranking that changes between the requests for two pages may repeat a book.
          key={`${book.bookId}-${column}`}
          authorNamesDisplayType="normal"
          book={book}
          coverSize={coverSize}
          index={start + column}
          isFlexible={false}
          isRankingVisible={isRankingVisible}
          ratingVisibility={RatingVisibility.ALL}
          setBookBeltBottom={27}
          setBookBeltSize={SetBookBeltSize.Medium}
          showBadgeList
          onPress={onPressBook}
        />
      ))}
    </View>
  );
});

const RowSkeleton = memo(SelectionMultilineRowSkeleton);

const EmptyListView = ({ onRefresh }: Pick<Props, 'onRefresh'>) => (
  <View style={styles.empty}>
    <NoBooks text="필터에 해당하는 작품이 없습니다." onRefresh={onRefresh} />
  </View>
);

/** Skeleton rows above and below the rows with books. Rows farther away are blank. */
const SKELETON_ROWS = 12;

interface Props extends RowProps {
  items: readonly (readonly MagicBook[])[];
  /**
   * Also turns a row's index into the index of its first book: with 3 books a row, row 4 starts at
   * book 12.
   */
  rowBookCount: number;
  rowHeight: number;
  window: RowWindow;
  /** Reloads the list. `undefined` unless the first page failed. */
  onRefresh?(): void;
}

export const VerticalScrollWithOptionedTabList = memo(function VerticalScrollWithOptionedTabList({
  items,
  onRefresh,
  rowBookCount,
  rowHeight,
  window,
  ...row
}: Props) {
  if (items.length === 0) return <EmptyListView onRefresh={onRefresh} />;
  // With `window.first` at 20, drawing starts at row 8, and the padding stands in for rows 0 to 7.
  // The upper bound matters when the list gets shorter than the window: with 5 rows, `start` is 5,
  // nothing is drawn, and the padding doesn't exceed the height.
  const start = Math.min(Math.max(0, window.first - SKELETON_ROWS), items.length);
  // `window.last` is inclusive but the end of `slice` isn't, hence the 1. An end beyond the list
  // is cut off by `slice` itself.
  const drawn = items.slice(start, window.last + 1 + SKELETON_ROWS);
  return (
    <View style={[styles.grid, { height: items.length * rowHeight, paddingTop: start * rowHeight }]}>
      {drawn.map((books, place) => {
        // `place` counts from the first drawn row, so it is shifted back to the row's position in
        // the whole list. As the key, that position stays the same while the window moves, so rows
        // that remain drawn aren't mounted again.
        const index = start + place;
        return index >= window.first && index <= window.last ? (
          <BookRow key={index} {...row} books={books} start={index * rowBookCount} />
        ) : (
          <RowSkeleton
            key={index}
            coverHeight={row.coverSize.height}
            coverWidth={row.coverSize.width}
            isRankingVisible={row.isRankingVisible}
            rowLength={rowBookCount}
          />
        );
      })}
    </View>
  );
});

const END_SPACE = 68;

const styles = StyleSheet.create({
  grid: { marginBottom: END_SPACE, marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  row: { flexDirection: 'row', gap: COMMON_SECTION_ITEM_SEPARATOR, marginBottom: COMMON_SECTION_SEPARATOR },
  empty: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', paddingBottom: END_SPACE, paddingTop: TOOLBAR_HEIGHT },
});
