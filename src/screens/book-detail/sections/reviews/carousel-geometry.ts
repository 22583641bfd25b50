import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';

export const SUMMARY_WIDTH = 203;
/** Height of a review card. The other cards are at least as high, so that the page doesn't move when reviews load. */
export const CARD_HEIGHT = 212;
const MARGIN = 16;
const GAP = COMMON_SECTION_ITEM_SEPARATOR;

/** Reviews snap to the centre of a phone, and to the left edge of a wide page's column. */
export function getCarouselGeometry(reviewCount: number, width: number, isSplit: boolean) {
  const inner = width - 2 * MARGIN;
  const cardWidth = Math.min(310, inner * 0.9);
  const shift = isSplit ? 0 : (width - cardWidth) / 2 - MARGIN;
  const snapToOffsets = Array.from(
    { length: Math.max(reviewCount + 1, 2) },
    (_, index) => SUMMARY_WIDTH + GAP + index * (cardWidth + GAP) - (index < reviewCount ? shift : 0),
  );
  const end = snapToOffsets.at(-1)!;
  const maxScrollOffset = Math.max(0, end - (inner + GAP));
  const last = snapToOffsets.findIndex((offset, index) => offset >= maxScrollOffset && (snapToOffsets[index - 1] ?? 0) < maxScrollOffset);
  return {
    cardWidth,
    initialNumToRender: Math.ceil(width / SUMMARY_WIDTH),
    maxScrollIndex: last < 0 ? 1 : Math.max(1, Math.min(last + 1, reviewCount)),
    maxScrollOffset,
    snapToOffsets,
    wrapperWidth: Math.max(end, width) + MARGIN,
  };
}
