/*
 * Groups a flat list of books into rows and tracks which rows to draw for the current scroll
 * offset. The offset arrives as a bridge event rather than as a prop, so scrolling renders the
 * user of this hook only through `setWindow`. Row height, books per row and cover size come from
 * the same measurements, which keeps the grid and the window calculation in step.
 */
import { type RefObject, useEffect, useMemo, useState } from 'react';
import type { ScrollView } from 'react-native';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { useHeldCard } from '#/ui/book/useHeldCard';
import { useVerticalBookCoverSize } from '#/ui/book/useVerticalBookCoverSize';
import { COMMON_SECTION_ITEM_TEXTAREA, COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { getRowWindow } from '../kit/row-window';
import type { SectionViewport } from '../section-props';

interface Grid {
  data: readonly MagicBook[];
  isRankingVisible: boolean;
  scrollViewRef: RefObject<ScrollView | null>;
  sectionId: number;
  viewport: Pick<SectionViewport, 'height'>;
}

/** Returns the rows of a book list, and which of them are near the visible area. */
export function useVerticalScrollWithOptionedTabItems({ data, isRankingVisible, scrollViewRef, sectionId, viewport }: Grid) {
  const { height, rowBookCount, width } = useVerticalBookCoverSize();
  const textHeight = isRankingVisible ? COMMON_SECTION_ITEM_TEXTAREA_WITH_RANKING : COMMON_SECTION_ITEM_TEXTAREA;
  // Must match what a row draws: cover, text and the margin below it. A difference would add up
  // row by row and shift the window away from what is visible.
  const rowHeight = height + textHeight + COMMON_SECTION_SEPARATOR;
  const [window, setWindow] = useState(() => getRowWindow(0, rowHeight, viewport.height));

  const holdCard = useHeldCard({
    cardCount: rowBookCount,
    rowLength: rowHeight,
    scrollTo: y => scrollViewRef.current?.scrollTo({ animated: false, y }),
  });

  const follow = useStableCallback((offset: number) => {
    holdCard(offset);
    setWindow(known => getRowWindow(offset, rowHeight, viewport.height, known));
  });
  useEffect(() => {
    const subscription = ScreenBridge.registerGenreHomeVerticalScrollWithOptionedTabScrollOffsetsRequestEventListener(event => {
      // Offsets of other lists come through the same listener and would move this window wrongly.
      if (event.sectionId === sectionId) follow(event.scrollOffset);
    });
    return () => subscription.remove();
  }, [sectionId, follow]);

  // Scrolling changes only the window, so the row arrays keep their identity and memoised rows
  // that stay drawn aren't rendered again.
  const items = useMemo(() => arrayToDoubleArray(data, rowBookCount), [data, rowBookCount]);
  // Passed to memoised rows, which a new object on each render would defeat.
  const coverSize = useMemo(() => ({ height, width }), [height, width]);
  return { coverSize, items, rowBookCount, rowHeight, window };
}
