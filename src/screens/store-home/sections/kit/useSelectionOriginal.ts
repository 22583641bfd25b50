import { useMemo } from 'react';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { useWindowInfo } from '#/context/WindowInfo';
import { notEmptyFilter } from '#/models/store-home/section-layouts';
import { getOriginalCovers } from './carousel-sizes';

/** Minimum height of a cover, from which the skeleton computes how many covers fill a window. */
export const ORIGINAL_COVER_MINIMUM_HEIGHT = 352;

/** Returns the size of large covers, and the items in rows. */
export function useSelectionOriginal<Item>(items: readonly Item[]) {
  const { isCompactLayout, isRegularLayout, width } = useWindowInfo();
  return useMemo(() => {
    const { coverSize, rowLength } = getOriginalCovers(width, { isCompactLayout, isRegularLayout });
    return { coverSize, originalItems: arrayToDoubleArray(items, rowLength).map(row => row.filter(notEmptyFilter)) };
  }, [isCompactLayout, isRegularLayout, items, width]);
}
