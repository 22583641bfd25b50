import { useLayoutEffect } from 'react';

interface Press {
  x: number;
  y: number;
  /** When the finger pressed, by the phone's own clock: on a busy phone the app hears of it later. */
  time: number;
}

/** As near as the taps of one finger come to each other. */
export const REACH = 20;

let last: (Press & { taker: object }) | undefined;
let openedAt = -Infinity;

export const getLastPress = (): Press | undefined => last;

/** For `Pressable`: a press that it takes. */
export function notePress(press: Press, taker: object): void {
  last = { ...press, taker };
}

/**
 * Whether the press repeats the last one, which something else took at the same place: what stands there now has just
 * come under the finger.
 */
export function isRepeatedPress({ time, x, y }: Press, taker: object, withinMs: number): boolean {
  if (!last || last.taker === taker || Math.hypot(x - last.x, y - last.y) >= REACH) return false;
  return time - last.time < withinMs || performance.now() - openedAt < withinMs;
}

/** What opens late comes under a finger that may be about to press again. */
export function expectRepeatedPress(): void {
  openedAt = performance.now();
}

/** For a dialog, sheet or popup; another value of `opened` is another opening. */
export function useExpectRepeatedPress(opened?: unknown): void {
  // Once it is drawn: on a slow phone the second press waits as long.
  useLayoutEffect(expectRepeatedPress, [opened]);
}
