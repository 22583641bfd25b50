import { Direction } from './swipe';

/** The arithmetic of a list that comes to rest at given offsets. Most of it runs on the UI thread. */
export interface SnapPages {
  /** Where each page after the first rests. */
  snapToOffsets: readonly number[];
  maxScrollIndex: number;
  maxScrollOffset: number;
}

/** A drag turns the page from this part of its width on. */
const TURN = 0.1;

export function restOffset({ snapToOffsets, maxScrollOffset }: SnapPages, page: number): number {
  'worklet';
  return Math.min(snapToOffsets[page - 1] ?? 0, maxScrollOffset);
}

/** Pages that would all rest at the list's end count as one: a swipe back from there moves at once. */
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

/** Distance alone decides, and one drag turns one page at most. */
export function snapAfterDrag(pages: SnapPages, page: number, travel: number): number {
  'worklet';
  const pageWidth = (pages.snapToOffsets[page] ?? 0) - (pages.snapToOffsets[page - 1] ?? 0);
  if (Math.abs(travel) < pageWidth * TURN) return clampPage(pages, page);
  return clampPage(pages, page + (travel > 0 ? Direction.LTR : Direction.RTL));
}

/** The page that a remembered offset belongs to, also when a page was a little wider then. */
export function pageAtOffset(pages: SnapPages, offset: number): number {
  let page = 0;
  while (page < lastPage(pages) && restOffset(pages, page + 1) <= offset + 1) page += 1;
  return page;
}

interface ItemCounts {
  columnCount: number;
  itemCount: number;
  /** How many items are in view. */
  viewCount: number;
  hasHeader: boolean;
}

/** The items to hold around the pages from `first` to `last`: one page before, and the next ones ahead. `high` is excluded. */
export function getSnapWindow(first: number, last: number, { columnCount, itemCount, viewCount, hasHeader }: ItemCounts) {
  // At the end the list shows items of earlier pages as well.
  const start = Math.min(first * columnCount, itemCount - viewCount);
  return {
    low: start - columnCount - (hasHeader ? 1 : 0),
    high: last * columnCount + viewCount + 2 * columnCount - 1,
  };
}
