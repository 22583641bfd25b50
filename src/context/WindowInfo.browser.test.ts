/*
 * Checks with a faked clock that window events arriving close together cause one new drawing below
 * WindowInfoProvider, and that an event which changes nothing causes none.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { pause, until } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useSafeAreaInsets, useWindowInfo, useWindowInfoEvent, WindowInfoProvider } from './WindowInfo';

beforeEach(() => host.reset());
afterEach(() => void vi.useRealTimers());

test('renders once after a burst of window events, with the last size and the rotation', async () => {
  // Only these two functions are faked, so the debounce moves with advanceTimersByTime alone.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const view = await runHook(
    createQueryClient(),
    () => {
      useWindowInfoEvent();
      return { ...useWindowInfo(), safeArea: useSafeAreaInsets() };
    },
    undefined,
    WindowInfoProvider,
  );
  const before = view.current;
  for (const width of [500, 700, 900]) host.emit('RNScreenManager', 'screenSize', { width });
  host.emit('RNScreenManager', 'deviceRotation', 90);
  // The wait is 500 ms, so at 499 ms the first drawing must still be the only one. The next
  // millisecond releases size and rotation together.
  vi.advanceTimersByTime(499);
  await pause(50);
  expect(view.drawings).toHaveLength(1);
  vi.advanceTimersByTime(1);
  await until(() => view.drawings.length > 1);
  expect(view.current).toMatchObject({ width: 900, isLargeLayout: true, deviceRotation: 90 });
  expect(view.current.height).toBe(before.height);
  expect(view.current.safeArea).toBe(before.safeArea);

  // The width is 900 already, so the provider keeps its current object and the count stays at 2.
  host.emit('RNScreenManager', 'screenSize', { width: 900 });
  vi.advanceTimersByTime(500);
  await pause(50);
  expect(view.drawings).toHaveLength(2);
});
