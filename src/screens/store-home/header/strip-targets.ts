import { GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH } from '#/ui/layout/sizes';

/** Scroll offsets that bring a bar's selected label into view. */

const sum = (widths: readonly number[]): number => {
  'worklet';
  return widths.reduce((total, width) => total + width, 0);
};

export const getContentWidth = (widths: readonly number[], startSpace: number): number => startSpace + sum(widths);

/** Returns the offset that puts a label at the strip's start, as far as possible. */
export function alignStart(widths: readonly number[], index: number, contentWidth: number, visibleWidth: number): number {
  'worklet';
  return Math.max(0, Math.min(sum(widths.slice(0, index)), contentWidth - visibleWidth));
}

/** Width of the next label that stays visible at the strip's end. */
const END_SPACE = 36;

interface Strip {
  /** Label widths, including the space between labels. */
  widths: readonly number[];
  contentWidth: number;
  visibleWidth: number;
  offset: number;
}

/** Returns `undefined` for a sub-tab in view, unless `isFollowed` is set. */
export function showSubTab({ contentWidth, offset, visibleWidth, widths }: Strip, index: number, from: number, isFollowed: boolean) {
  'worklet';
  const start = sum(widths.slice(0, index));
  const end = start + (widths[index] ?? 0);
  const isAtEnd = offset + visibleWidth >= contentWidth;
  // A strip that can scroll further has a faded end.
  const clearEnd = offset + visibleWidth - (isAtEnd ? 0 : GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH);
  const isInView = offset <= start && (end - start >= visibleWidth || clearEnd >= end);
  if (isInView && !isFollowed) return undefined;
  if (isFollowed || from < index) return Math.max(0, Math.min(end + END_SPACE, contentWidth) - visibleWidth);
  return alignStart(widths, index, contentWidth, visibleWidth);
}
