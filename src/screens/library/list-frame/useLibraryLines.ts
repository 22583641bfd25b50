import { type RefObject, useMemo } from 'react';
import type { FlatList } from 'react-native';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useWindowInfo } from '#/context/WindowInfo';
import { useHeldCard } from '#/ui/book/useHeldCard';
import { LIBRARY_LINE_HEIGHT } from './sizes';

const keyExtractor = ([first]: readonly { bookId: string }[]) => first!.bookId;

// Where two stand side by side, chosen ones keep a little apart from those below as well.
const gapBelow = (columns: 1 | 2) => columns - 1;
const lineStyle = (columns: 1 | 2) => ({ flexDirection: 'row', height: LIBRARY_LINE_HEIGHT, marginBottom: gapBelow(columns) }) as const;
const LINE_STYLES = { 1: lineStyle(1), 2: lineStyle(2) };

/** The books of a library list in its lines, and what the list must know of them. `top` is what stands above the first line. */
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
    /** To be told of each scroll, so that the reader's place stays when the window turns. */
    followScroll,
    lines: useMemo(() => arrayToDoubleArray(items, columns), [items, columns]),
    lineStyle: LINE_STYLES[columns],
    /** For the list. */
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
