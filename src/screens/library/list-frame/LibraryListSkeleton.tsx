/*
 * Draws grey placeholders in the shape of a library list: a filter strip, a tool bar and enough
 * lines of books to fill the window. It takes its line height and column rule from the real list,
 * so that little moves when the books arrive.
 */
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { LIBRARY_LINE_HEIGHT } from './sizes';

/**
 * Grows with `flex: 1`, so one fills a line alone and two share it equally.
 */
const BookSkeleton = () => (
  <View style={styles.book}>
    <Block {...ThumbnailTypeSize.List} />
    <View style={styles.texts}>
      <Block width={150} height={17} below={4} />
      <Block width={70} height={16} below={12} />
      <Block width={90} height={16} />
    </View>
  </View>
);

export function LibraryListSkeleton() {
  // The line count is rounded up: a window 2.5 lines high gets 3 rows. The strips above push the
  // last rows past the bottom, where the list's `overflow` clips them.
  const { height, isCompactLayout } = useWindowInfo();
  return (
    <View testID="libraryListSkeleton" style={styles.list}>
      <View style={styles.filter}>
        <Block width={44} height={17} />
      </View>
      <View style={styles.toolBar}>
        <Block width={74} height={17} />
        <Block width={28} height={17} />
      </View>
      {Array.from({ length: Math.ceil(height / LIBRARY_LINE_HEIGHT) }, (_, row) => (
        <View key={row} style={styles.row}>
          <BookSkeleton />
          {!isCompactLayout && <BookSkeleton />}
        </View>
      ))}
    </View>
  );
}

/**
 * The filter strip and tool bar take 44 each, so the first row starts at 88.
 */
const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  filter: { height: 44, paddingTop: 13, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  toolBar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  row: { flexDirection: 'row', marginBottom: COMMON_SECTION_SEPARATOR },
  book: { flex: 1, flexDirection: 'row', alignItems: 'center', marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  texts: { marginLeft: COMMON_SECTION_HORIZONTAL_SPACING },
});
