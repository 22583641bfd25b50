import { GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH } from '#/ui/layout/sizes';

/** Where a bar's strip scrolls to, so that the selected label is in view. */

const sum = (widths: readonly number[]): number => {
  'worklet';
  return widths.reduce((total, width) => total + width, 0);
};

export const getContentWidth = (widths: readonly number[], startSpace: number): number => startSpace + sum(widths);

/** The label at the start of the strip, as far as the strip reaches. */
export function alignStart(widths: readonly number[], index: number, contentWidth: number, visibleWidth: number): number {
  'worklet';
  return Math.max(0, Math.min(sum(widths.slice(0, index)), contentWidth - visibleWidth));
}

/** Beside a label at the strip's end its neighbour peeps out. */
const END_SPACE = 36;

interface Strip {
  /** Of the labels with the space between them. */
  widths: readonly number[];
  contentWidth: number;
  visibleWidth: number;
  offset: number;
}

/** Nothing for a sub-tab that is in view, unless the strip is to follow it all the same. */
export function showSubTab({ contentWidth, offset, visibleWidth, widths }: Strip, index: number, from: number, isFollowed: boolean) {
  'worklet';
  const start = sum(widths.slice(0, index));
  const end = start + (widths[index] ?? 0);
  const isAtEnd = offset + visibleWidth >= contentWidth;
  // Where the strip goes on, its end is faded.
  const clearEnd = offset + visibleWidth - (isAtEnd ? 0 : GENRE_HOME_TAB_SUBTAB_MASKED_VIEW_WIDTH);
  const isInView = offset <= start && (end - start >= visibleWidth || clearEnd >= end);
  if (isInView && !isFollowed) return undefined;
  if (isFollowed || from < index) return Math.max(0, Math.min(end + END_SPACE, contentWidth) - visibleWidth);
  return alignStart(widths, index, contentWidth, visibleWidth);
}
