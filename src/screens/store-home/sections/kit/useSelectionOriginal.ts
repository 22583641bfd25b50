import { useMemo } from 'react';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useWindowInfo } from '#/context/WindowInfo';
import { notEmptyFilter } from '#/models/store-home/section-layouts';
import { getOriginalCovers } from './carousel-sizes';

/** The lowest that a cover gets, by which its skeleton fills a window. */
export const ORIGINAL_COVER_MINIMUM_HEIGHT = 352;

/** The rows of a selection of large covers. */
export function useSelectionOriginal<Item>(items: readonly Item[]) {
  const { isCompactLayout, isRegularLayout, width } = useWindowInfo();
  return useMemo(() => {
    const { coverSize, rowLength } = getOriginalCovers(width, { isCompactLayout, isRegularLayout });
    return { coverSize, originalItems: arrayToDoubleArray(items, rowLength).map(row => row.filter(notEmptyFilter)) };
  }, [isCompactLayout, isRegularLayout, items, width]);
}
