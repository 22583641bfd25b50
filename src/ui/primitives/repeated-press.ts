import { useLayoutEffect } from 'react';

interface Press {
  x: number;
  y: number;
  /** Time of the touch by the phone's clock. On a busy phone, the app gets the event later. */
  time: number;
}

/** Distance, in points, within which two taps count as taps at the same place. */
export const REACH = 20;

let last: (Press & { taker: object }) | undefined;
let openedAt = -Infinity;

export const getLastPress = (): Press | undefined => last;

/** Records a press that a `Pressable` handles. */
export function notePress(press: Press, taker: object): void {
  last = { ...press, taker };
}

/**
 * Returns whether a press only repeats the last one, which another element handled at the same place. The current
 * element has only just appeared under the finger.
 */
export function isRepeatedPress({ time, x, y }: Press, taker: object, withinMs: number): boolean {
  if (!last || last.taker === taker || Math.hypot(x - last.x, y - last.y) >= REACH) return false;
  return time - last.time < withinMs || performance.now() - openedAt < withinMs;
}

/** Records that something has opened. If it opened late, the user may be about to press again at the same place. */
export function expectRepeatedPress(): void {
  openedAt = performance.now();
}

/** Calls `expectRepeatedPress` when a dialog, sheet or popup opens. A new value of `opened` counts as a new opening. */
export function useExpectRepeatedPress(opened?: unknown): void {
  // The time is taken after the render, since a slow phone delays the second press by as long.
  useLayoutEffect(expectRepeatedPress, [opened]);
}
