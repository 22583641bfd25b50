import { useMemo } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';

/** Number of books in a row of a grid, for windows narrower than the given width. */
const rowsByWidth = [
  [500, 3],
  [1024, 5],
  [1195, 7],
] as const;
const MOST_IN_ROW = 8;

export function getVerticalBookCoverSize(windowWidth: number) {
  const rowBookCount = rowsByWidth.find(([limit]) => windowWidth < limit)?.[1] ?? MOST_IN_ROW;
  const gaps = (rowBookCount - 1) * COMMON_SECTION_ITEM_SEPARATOR;
  const width = (windowWidth - 2 * COMMON_SECTION_HORIZONTAL_SPACING - gaps) / rowBookCount;
  return { width, height: width * 1.45, rowBookCount };
}

export function useVerticalBookCoverSize() {
  const { width } = useWindowInfo();
  return useMemo(() => getVerticalBookCoverSize(width), [width]);
}
