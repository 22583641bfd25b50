import { useWindowInfo } from '#/context/WindowInfo';
import { getCarouselLayout, getEmptyBlockSize } from './carousel-sizes';

/** The pages of a row of equal cards: draw each `width` wide with a separator behind it, and end with the empty block. */
export function useCarouselSection<Item>(items: readonly Item[]) {
  const { isLargeLayout, width } = useWindowInfo();
  const layout = getCarouselLayout(width, isLargeLayout);
  return { emptyBlockSize: getEmptyBlockSize(items.length, layout), items, layout };
}
