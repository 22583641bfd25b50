import { Direction } from './swipe';

/** Snap positions of a carousel. Most calculations with them run on the UI thread. */
export interface SnapPages {
  /** Scroll offset of each page after the first. */
  snapToOffsets: readonly number[];
  maxScrollIndex: number;
  maxScrollOffset: number;
}

/** Part of the page width from which a drag turns the page. */
const TURN = 0.1;

export function restOffset({ snapToOffsets, maxScrollOffset }: SnapPages, page: number): number {
  'worklet';
  return Math.min(snapToOffsets[page - 1] ?? 0, maxScrollOffset);
}

/** Returns the last page. Pages that stop at the list's end count as one, so that a swipe back moves it at once. */
function lastPage(pages: SnapPages): number {
  'worklet';
  let page = 0;
  while (page < pages.maxScrollIndex && restOffset(pages, page) < pages.maxScrollOffset) page += 1;
  return page;
}

export function clampPage(pages: SnapPages, page: number): number {
  'worklet';
  return Math.min(Math.max(page, 0), lastPage(pages));
}

/** Returns the page to show after a drag. Only distance counts, and a drag turns one page at most. */
export function snapAfterDrag(pages: SnapPages, page: number, travel: number): number {
  'worklet';
  const pageWidth = (pages.snapToOffsets[page] ?? 0) - (pages.snapToOffsets[page - 1] ?? 0);
  if (Math.abs(travel) < pageWidth * TURN) return clampPage(pages, page);
  return clampPage(pages, page + (travel > 0 ? Direction.LTR : Direction.RTL));
}

/** Returns the page of a saved offset, even if the page widths have changed slightly since. */
export function pageAtOffset(pages: SnapPages, offset: number): number {
  let page = 0;
  while (page < lastPage(pages) && restOffset(pages, page + 1) <= offset + 1) page += 1;
  return page;
}

interface ItemCounts {
  columnCount: number;
  itemCount: number;
  /** Number of visible items. */
  viewCount: number;
  hasHeader: boolean;
}

/** Returns the items to mount, `high` excluded: from one page before `first` to the next ones after `last`. */
export function getSnapWindow(first: number, last: number, { columnCount, itemCount, viewCount, hasHeader }: ItemCounts) {
  // At the end, the list also shows items of earlier pages.
  const start = Math.min(first * columnCount, itemCount - viewCount);
  return {
    low: start - columnCount - (hasHeader ? 1 : 0),
    high: last * columnCount + viewCount + 2 * columnCount - 1,
  };
}
