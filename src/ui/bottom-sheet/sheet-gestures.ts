interface Point {
  x: number;
  y: number;
}

/** How far a sheet is raised. */
export enum ScreenState {
  NONE,
  HALF,
  FULL,
}

/** Contents can be swiped to another page only while the direction is horizontal. */
export enum BottomSheetGestureDirection {
  HORIZONTAL = 'horizontal',
  VERTICAL = 'vertical',
}

export type StateHeights = Record<ScreenState, number>;

interface SheetWindow {
  windowHeight: number;
  topInset: number;
  /** Where the sheet's top edge lies in the half state. */
  startPosition: number;
}

export function getStateHeights({ windowHeight, topInset, startPosition }: SheetWindow, own: Partial<StateHeights> = {}): StateHeights {
  return {
    [ScreenState.NONE]: 0,
    [ScreenState.HALF]: windowHeight - startPosition,
    [ScreenState.FULL]: windowHeight - topInset,
    ...own,
  };
}

/** Only a fully raised sheet closes, unless `isForced`. */
export const canMove = (current: ScreenState, target: ScreenState, isForced = false): boolean =>
  isForced || current === ScreenState.FULL || target !== ScreenState.NONE;

/** How far the handle has been dragged up. A negative value closes the sheet. */
export function getHandleDelta(startY: number, pageY: number, { windowHeight, topInset, startPosition }: SheetWindow): number {
  const up = Math.min(startY - pageY, startY - topInset);
  return up < windowHeight - topInset ? Math.min(up, startPosition) : 0;
}

export const getDraggedHeight = (heights: StateHeights, state: ScreenState, delta: number): number =>
  Math.max(0, Math.min(heights[state] + delta, heights[ScreenState.FULL]));

export interface SheetThresholds {
  minimumEndReachedThreshold: number;
  minimumScrollThreshold: number;
}

type TouchMeaning = 'tap' | 'sideways' | 'expand' | 'close' | 'vertical';

export function readContentsTouch(
  from: Point,
  to: Point,
  scrollOffset: number,
  { minimumEndReachedThreshold, minimumScrollThreshold }: SheetThresholds,
): TouchMeaning {
  const dx = Math.abs(to.x - from.x);
  const dy = Math.abs(to.y - from.y);
  if (dx < minimumScrollThreshold && dy < minimumScrollThreshold) return 'tap';
  if (dx > dy) return 'sideways';
  if (to.y < from.y) return 'expand';
  return dy >= minimumEndReachedThreshold && scrollOffset <= 0 ? 'close' : 'vertical';
}

/**
 * Decides what a sheet does after its contents were scrolled by a drag. If they only just reached their top, the next
 * pull closes the sheet.
 */
export function readScrollEnd(offset: number, wasAtTop: boolean, pullToClose: number): 'expand' | 'close' | undefined {
  if (offset > 0) return 'expand';
  return wasAtTop && Math.abs(offset) >= pullToClose ? 'close' : undefined;
}
