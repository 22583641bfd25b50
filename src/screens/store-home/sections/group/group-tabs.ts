import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';

/** A tab's height, and the width of one whose name is a single letter. */
export const TAB_ITEM_SIZE = 32;
const LETTER_WIDTH = 6;
const LONGEST_NAME = 3;
const NARROW_WINDOW = 320;
const DAYS_OF_A_WEEK = 7;

const sum = (widths: readonly number[]) => widths.reduce((total, width) => total + width, 0);
const ENDS = 2 * COMMON_SECTION_HORIZONTAL_SPACING;

const clampOffset = (offset: number, contentWidth: number, windowWidth: number) =>
  Math.max(0, Math.min(offset, contentWidth - windowWidth));

const widthOf = ({ length }: string) => (length - 1) * LETTER_WIDTH + TAB_ITEM_SIZE;

/** Whether the names are short enough and their tabs fit side by side. A narrow window scrolls, so any number fits. */
export const canSpread = (names: readonly string[], windowWidth: number) =>
  names.every(({ length }) => length <= LONGEST_NAME) && (windowWidth < NARROW_WINDOW || sum(names.map(widthOf)) + ENDS <= windowWidth);

/** Returns the layout of tabs that share the window's width, or scroll in a narrow window. */
export function getSpreadTabs(names: readonly string[], windowWidth: number) {
  const widths = names.map(widthOf);
  const gapCount = names.length - 1;
  const isScrollable = windowWidth < NARROW_WINDOW;
  const scrollingGap = names.length === DAYS_OF_A_WEEK ? 10.67 : 2.86;
  const gap = isScrollable ? scrollingGap : gapCount && (windowWidth - ENDS - sum(widths)) / gapCount;
  const contentWidth = ENDS + sum(widths) + gap * gapCount;
  return { gap, getOffset: (index: number) => clampOffset(TAB_ITEM_SIZE * index + gap, contentWidth, windowWidth), isScrollable, widths };
}

/** Returns the scroll offset that centres a tab, as far as the row can scroll. The tabs have no gaps. */
export function getCentredOffset(widths: readonly number[], index: number, windowWidth: number): number {
  const middle = COMMON_SECTION_HORIZONTAL_SPACING + sum(widths.slice(0, index)) + widths[index]! / 2;
  return clampOffset(middle - windowWidth / 2, ENDS + sum(widths), windowWidth);
}
