import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { ONEPICK_ITEM_SEPARATOR_WIDTH } from '../kit/carousel-sizes';

/** Returns where a row of cards comes to rest: the first card at the margin, the last at the far margin, others in the middle. */
export function getPickOffsets(count: number, cardWidth: number, windowWidth: number) {
  const slot = cardWidth + ONEPICK_ITEM_SEPARATOR_WIDTH;
  const toMiddle = (windowWidth - cardWidth) / 2 - COMMON_SECTION_HORIZONTAL_SPACING;
  const end = slot * count - ONEPICK_ITEM_SEPARATOR_WIDTH - windowWidth + 2 * COMMON_SECTION_HORIZONTAL_SPACING;
  return {
    maxScrollOffset: Math.max(0, end),
    snapToOffsets: Array.from({ length: count }, (_, index) => (index + 1) * slot - toMiddle),
  };
}
