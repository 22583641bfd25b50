import { Direction } from '#/ui/lists/swipe';

/** The arithmetic of a drag over pages that lie side by side. It runs on the UI thread. */

export interface PageScroll {
  /** The page at the left of the two that show. */
  position: number;
  /** How much of it has left the screen, from 0 to 1. */
  offset: number;
}

const directionOf = (travel: number): Direction => {
  'worklet';
  return travel > 0 ? Direction.LTR : Direction.RTL;
};

/** Where a drag from a page has come to; nothing where no further page lies. */
export function readDrag(page: number, pageCount: number, travelInPages: number): PageScroll | null {
  'worklet';
  const isBack = directionOf(travelInPages) === Direction.LTR;
  const position = isBack ? page - 1 : page;
  if (position < 0 || position >= pageCount - 1) return null;
  return { position, offset: isBack ? 1 - travelInPages : -travelInPages };
}

/** Distance alone decides, and one drag turns one page at most. */
export function pageAfterDrag(page: number, lastPage: number, travel: number, threshold: number): number {
  'worklet';
  const step = Math.abs(travel) >= threshold ? directionOf(travel) : 0;
  return Math.min(Math.max(page + step, 0), lastPage);
}
