/*
 * Sizes a row of picks for the current window, so the cards follow when the window's width or
 * layout changes.
 */
import { useWindowInfo } from '#/context/WindowInfo';
import { getOnePickItemContainerSize } from './carousel-sizes';

export function useOnePickItemContainerSize(row: Parameters<typeof getOnePickItemContainerSize>[2]) {
  const { isCompactLayout, width } = useWindowInfo();
  return getOnePickItemContainerSize(width, isCompactLayout, row);
}
