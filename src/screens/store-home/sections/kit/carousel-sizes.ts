/*
 * Computes from the window width and its layout flags how wide cards and covers are, and how many
 * stand side by side. The functions keep no state, so hooks can pass in the current window and
 * tests can call them directly.
 */
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';

const THREE_COLUMNS_FROM = 1024;

export function getCarouselLayout(windowWidth: number, isLargeLayout: boolean) {
  if (!isLargeLayout) return { viewableItemCount: 1, width: Math.round(windowWidth - 2 * COMMON_SECTION_HORIZONTAL_SPACING) };
  const viewableItemCount = windowWidth >= THREE_COLUMNS_FROM ? 3 : 2;
  // Three cards have two gaps between them: at 1024 points (1024 - 32 - 16) / 3 rounds to 325.
  const gaps = (viewableItemCount - 1) * COMMON_SECTION_ITEM_SEPARATOR;
  return { viewableItemCount, width: Math.round((windowWidth - 2 * COMMON_SECTION_SEPARATOR - gaps) / viewableItemCount) };
}

const GAP = 16;
const COVER_RATIO = 11 / 9;

/** Returns the size of large covers, and how many make a row. */
export function getOriginalCovers(
  windowWidth: number,
  { isCompactLayout, isRegularLayout }: { isCompactLayout: boolean; isRegularLayout: boolean },
) {
  const rowLength = isCompactLayout ? 1 : isRegularLayout ? 2 : 3;
  // The outer edges count as gaps too, so two covers in 700 points are (700 - 3 * 16) / 2 = 326
  // wide.
  const width = (windowWidth - GAP * (rowLength + 1)) / rowLength;
  return { coverSize: { height: width * COVER_RATIO, width }, rowLength };
}

export const ONEPICK_ITEM_SEPARATOR_WIDTH = 6;

export const OnePickLayoutType = { SINGLE: 'single', SMALL: 'small', DEFAULT: 'default', LARGE: 'large' } as const;
export type OnePickLayoutType = (typeof OnePickLayoutType)[keyof typeof OnePickLayoutType];

const PICK_CARD = { height: 406, width: 319 };
/** How much of the next card a narrow window shows. */
const NEXT_CARD = 34;

interface Picks {
  itemLength: number;
  isVerticalList?: boolean;
}

export function getOnePickItemContainerSize(windowWidth: number, isCompactLayout: boolean, { isVerticalList, itemLength }: Picks) {
  const sized = (layoutType: OnePickLayoutType, width: number) => ({ height: PICK_CARD.height, layoutType, width });
  // Comes first, so a lone pick or a vertical list fills the width in any window.
  if (isVerticalList || itemLength === 1) return sized(OnePickLayoutType.SINGLE, windowWidth - 2 * COMMON_SECTION_HORIZONTAL_SPACING);
  // Up to 341 points a full card would leave no room for the next one, so the card shrinks to keep
  // part of it in view.
  if (windowWidth <= PICK_CARD.width + COMMON_SECTION_HORIZONTAL_SPACING + ONEPICK_ITEM_SEPARATOR_WIDTH) {
    return sized(OnePickLayoutType.SMALL, windowWidth - COMMON_SECTION_HORIZONTAL_SPACING - ONEPICK_ITEM_SEPARATOR_WIDTH - NEXT_CARD);
  }
  if (isCompactLayout) return sized(OnePickLayoutType.DEFAULT, PICK_CARD.width);
  // Two cards share the width with three spacings: (600 - 48) / 2 = 276.
  return sized(OnePickLayoutType.LARGE, (windowWidth - 3 * COMMON_SECTION_HORIZONTAL_SPACING) / 2);
}
