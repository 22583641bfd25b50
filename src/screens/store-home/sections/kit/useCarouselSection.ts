import { useWindowInfo } from '#/context/WindowInfo';
import { getCarouselLayout } from './carousel-sizes';

/** Returns the card count and card width of a carousel page. The width excludes the separator behind a card. */
export function useCarouselSection() {
  const { isLargeLayout, width } = useWindowInfo();
  return getCarouselLayout(width, isLargeLayout);
}
