import { useLayoutEffect } from 'react';

interface Press {
  x: number;
  y: number;
  /** Time of the touch by the phone's clock. A busy phone delivers the event later. */
  time: number;
}

/** Distance, in points, within which two taps count as taps at the same place. */
export const REACH = 20;

let last: (Press & { taker: object }) | undefined;
let openedAt = -Infinity;

export const getLastPress = (): Press | undefined => last;

export function notePress(press: Press, taker: object): void {
  last = { ...press, taker };
}

/** Whether a press repeats one that another element took at the same place. The new element has only just appeared there. */
export function isRepeatedPress({ time, x, y }: Press, taker: object, withinMs: number): boolean {
  if (!last || last.taker === taker || Math.hypot(x - last.x, y - last.y) >= REACH) return false;
  return time - last.time < withinMs || performance.now() - openedAt < withinMs;
}

/** Notes that something opened, perhaps so late that the user is about to press again at the same place. */
export function expectRepeatedPress(): void {
  openedAt = performance.now();
}

/** Calls `expectRepeatedPress` when a dialog, sheet or popup opens, and for each new value of `opened`. */
export function useExpectRepeatedPress(opened?: unknown): void {
  // The time counts from the render, since a slow phone delays the second press by as long.
  useLayoutEffect(expectRepeatedPress, [opened]);
}
