/*
 * Finds, measures and drags a bottom sheet in browser tests, taking the top of its handle as the
 * top of the sheet.
 */
import { page } from 'vitest/browser';
import { finger } from './finger';

export const handle = () => page.getByTestId('bottomSheetIndicator').query();
export const raised = () => window.innerHeight - (handle()?.getBoundingClientRect().top ?? window.innerHeight);

/** Returns the sheet's height after eight equal frames, since a busy machine drops many. */
export async function restingHeight(): Promise<number> {
  for (let stillFrames = 0, height = -1; ;) {
    await new Promise(requestAnimationFrame);
    // A height of 0, as when there is no handle, restarts the count, so a sheet that hasn't
    // appeared never passes as resting.
    stillFrames = raised() === height && height !== 0 ? stillFrames + 1 : 0;
    if (stillFrames === 8) return height;
    height = raised();
  }
}

export async function drag(from: { x: number; y: number }, by: number): Promise<void> {
  await finger.drag(from, { y: by }, 100);
  await finger.up();
}
