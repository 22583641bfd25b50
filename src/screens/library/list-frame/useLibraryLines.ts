import { type RefObject, useMemo } from 'react';
import type { FlatList } from 'react-native';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useWindowInfo } from '#/context/WindowInfo';
import { useHeldCard } from '#/ui/book/useHeldCard';
import { LIBRARY_LINE_HEIGHT } from './sizes';

const keyExtractor = ([first]: readonly { bookId: string }[]) => first!.bookId;

// With two columns, selected books also keep a gap to those below.
const gapBelow = (columns: 1 | 2) => columns - 1;
const lineStyle = (columns: 1 | 2) => ({ flexDirection: 'row', height: LIBRARY_LINE_HEIGHT, marginBottom: gapBelow(columns) }) as const;
const LINE_STYLES = { 1: lineStyle(1), 2: lineStyle(2) };

/**
 * Splits a library list's books into lines, and returns the layout that the list needs. `top` is the height above the
 * first line.
 */
export function useLibraryLines<Item extends { bookId: string }>(items: readonly Item[], list: RefObject<FlatList | null>, top = 0) {
  const { height, isCompactLayout } = useWindowInfo();
  const columns = isCompactLayout ? 1 : 2;
  const length = LIBRARY_LINE_HEIGHT + gapBelow(columns);
  const followScroll = useHeldCard({
    cardCount: columns,
    rowLength: length,
    scrollTo: offset => list.current?.scrollToOffset({ animated: false, offset }),
  });
  return {
    /** Must be called on each scroll, to keep the position when the window rotates. */
    followScroll,
    lines: useMemo(() => arrayToDoubleArray(items, columns), [items, columns]),
    lineStyle: LINE_STYLES[columns],
    layout: useMemo(
      () => ({
        getItemLayout: (_: unknown, index: number) => ({ index, length, offset: top + length * index }),
        initialNumToRender: Math.ceil(height / length),
        keyExtractor,
      }),
      [height, length, top],
    ),
  };
}
