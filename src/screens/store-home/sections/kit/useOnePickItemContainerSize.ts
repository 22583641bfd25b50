import { useWindowInfo } from '#/context/WindowInfo';
import { getOnePickItemContainerSize } from './carousel-sizes';

/** The size of the cards that each recommend one book. */
export function useOnePickItemContainerSize(row: Parameters<typeof getOnePickItemContainerSize>[2]) {
  const { isCompactLayout, width } = useWindowInfo();
  return getOnePickItemContainerSize(width, isCompactLayout, row);
}
