import { useWindowInfo } from '#/context/WindowInfo';
import { getCarouselLayout } from './carousel-sizes';

/** The pages of a row of equal cards: draw each `width` wide with a separator behind it. */
export function useCarouselSection() {
  const { isLargeLayout, width } = useWindowInfo();
  return getCarouselLayout(width, isLargeLayout);
}
