/*
 * Checks two parts of ScreenBridge: the memory for scroll offsets of the store home, and the
 * conversion of status bar colours for the host.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { ScreenBridge } from './ScreenBridge';

beforeEach(() => host.reset());

test('late sections get the latest scroll offsets of each view', () => {
  const listener = vi.fn();
  const subscription = ScreenBridge.registerGenreHomeScrollOffsetsRequestEventListener(listener);
  // Nothing is stored yet, so a request to resend sends nothing.
  ScreenBridge.emitGenreHomeScrollOffsets();
  expect(listener).not.toHaveBeenCalled();
  ScreenBridge.emitGenreHomeScrollOffsets('a', 1);
  ScreenBridge.emitGenreHomeScrollOffsets('b', 2);
  ScreenBridge.emitGenreHomeScrollOffsets('a', 3);
  listener.mockClear();
  // An id without offsets stores nothing and asks for a resend. View a comes first with 3, since
  // replacing a map value keeps its place.
  ScreenBridge.emitGenreHomeScrollOffsets('c');
  subscription.remove();
  expect(listener.mock.calls).toEqual([[{ viewId: 'a', subTabOffsets: 3 }], [{ viewId: 'b', subTabOffsets: 2 }]]);
});

test('the status bar gets its colour as a number, 0 without a valid colour', () => {
  for (const colour of ['transparent', 'no colour', undefined, '#ffffff']) ScreenBridge.setStatusBarStyle('dark', colour);
  const told = host.calls('RNScreenManager').filter(({ method }) => method === 'setStatusBarStyle');
  // Colours may be signed 32-bit numbers, with opaque white as -1. `>>> 0` makes that 0xffffffff
  // on every platform.
  expect(told.map(({ args: [, colour] }) => Number(colour) >>> 0)).toEqual([0, 0, 0, 0xffffffff]);
});
