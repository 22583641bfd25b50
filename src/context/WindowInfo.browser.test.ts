import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useSafeAreaInsets, useWindowInfo, useWindowInfoEvent, WindowInfoProvider } from './WindowInfo';

beforeEach(() => host.reset());

const settle = (ms = 80) => pause(ms);

test('a burst of window events redraws once, with the last size and the rotation', async () => {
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
  await settle(300);
  expect(view.drawings).toHaveLength(1);
  await expect.poll(() => view.current).toMatchObject({ width: 900, isLargeLayout: true, deviceRotation: 90 });
  expect(view.current.height).toBe(before.height);
  expect(view.current.safeArea).toBe(before.safeArea);

  const drawings = view.drawings.length;
  host.emit('RNScreenManager', 'screenSize', { width: 900 });
  await settle(600);
  expect(view.drawings).toHaveLength(drawings);
});
