import { useState } from 'react';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useVerticalBookCoverSize } from '#/ui/book/useVerticalBookCoverSize';
import { COMMON_SECTION_ITEM_TEXTAREA, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { getRowWindow } from '../kit/row-window';
import { usePagePlace } from '../kit/usePagePlace';
import type { SectionViewport } from '../section-props';

interface Grid<Item> {
  items: readonly Item[];
  sectionId: number;
  viewport: Pick<SectionViewport, 'height'>;
}

/** Returns a grid's rows, and which of them are near the visible area of the page. */
export function useSelectionMultilineItems<Item>({ items, sectionId, viewport }: Grid<Item>) {
  const { height: coverHeight, rowBookCount, width: coverWidth } = useVerticalBookCoverSize();
  const rowHeight = coverHeight + COMMON_SECTION_ITEM_TEXTAREA + COMMON_SECTION_SEPARATOR;
  const [{ first, last }, setWindow] = useState(() => getRowWindow(0, rowHeight, viewport.height));

  usePagePlace(sectionId, ({ scrollOffset, viewableOffsets }, index) =>
    setWindow(known => getRowWindow(scrollOffset - (viewableOffsets[index] ?? 0), rowHeight, viewport.height, known)),
  );

  const multilineItems = arrayToDoubleArray(items, rowBookCount);
  return {
    coverHeight,
    coverWidth,
    isInViewport: multilineItems.map((_, row) => first <= row && row <= last),
    multilineItems,
    rowBookCount,
    rowHeight,
  };
}
