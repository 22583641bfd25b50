import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';

const THREE_COLUMNS_FROM = 1024;

/** Items on a page of a row that turns page by page, and their width. */
export function getCarouselLayout(windowWidth: number, isLargeLayout: boolean) {
  if (!isLargeLayout) return { viewableItemCount: 1, width: Math.round(windowWidth - 2 * COMMON_SECTION_HORIZONTAL_SPACING) };
  const viewableItemCount = windowWidth >= THREE_COLUMNS_FROM ? 3 : 2;
  const gaps = (viewableItemCount - 1) * COMMON_SECTION_ITEM_SEPARATOR;
  return { viewableItemCount, width: Math.round((windowWidth - 2 * COMMON_SECTION_SEPARATOR - gaps) / viewableItemCount) };
}

/** What completes the last page, so that every page can come to rest at its start. */
export function getEmptyBlockSize(itemCount: number, { viewableItemCount, width }: ReturnType<typeof getCarouselLayout>): number {
  const missing = (viewableItemCount - (itemCount % viewableItemCount)) % viewableItemCount;
  return (width + COMMON_SECTION_ITEM_SEPARATOR) * missing;
}

const GAP = 16;
const COVER_RATIO = 11 / 9;

/** Large covers in rows of one to three. */
export function getOriginalCovers(
  windowWidth: number,
  { isCompactLayout, isRegularLayout }: { isCompactLayout: boolean; isRegularLayout: boolean },
) {
  const rowLength = isCompactLayout ? 1 : isRegularLayout ? 2 : 3;
  const width = (windowWidth - GAP * (rowLength + 1)) / rowLength;
  return { coverSize: { height: width * COVER_RATIO, width }, rowLength };
}
