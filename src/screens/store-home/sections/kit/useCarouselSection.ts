import { useWindowInfo } from '#/context/WindowInfo';
import { getCarouselLayout } from './carousel-sizes';

/** Returns how many equal cards a carousel page shows, and the `width` of each without the separator behind it. */
export function useCarouselSection() {
  const { isLargeLayout, width } = useWindowInfo();
  return getCarouselLayout(width, isLargeLayout);
}
