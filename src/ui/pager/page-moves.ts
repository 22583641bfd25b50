import { Direction } from '#/ui/lists/swipe';

/** Calculations for a drag over pages side by side. They run on the UI thread. */

export interface PageScroll {
  /** Index of the left one of the two visible pages. */
  position: number;
  /** Part of the left page that has left the screen, from 0 to 1. */
  offset: number;
}

const directionOf = (travel: number): Direction => {
  'worklet';
  return travel > 0 ? Direction.LTR : Direction.RTL;
};

/** Returns the scroll position during a drag, or `null` if there is no further page. */
export function readDrag(page: number, pageCount: number, travelInPages: number): PageScroll | null {
  'worklet';
  const isBack = directionOf(travelInPages) === Direction.LTR;
  const position = isBack ? page - 1 : page;
  if (position < 0 || position >= pageCount - 1) return null;
  return { position, offset: isBack ? 1 - travelInPages : -travelInPages };
}

/** Returns the page to show after a drag. Only distance counts, and a drag turns one page at most. */
export function pageAfterDrag(page: number, lastPage: number, travel: number, threshold: number): number {
  'worklet';
  const step = Math.abs(travel) >= threshold ? directionOf(travel) : 0;
  return Math.min(Math.max(page + step, 0), lastPage);
}
