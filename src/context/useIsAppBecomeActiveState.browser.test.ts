import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useIsAppBecomeActiveState } from './useIsAppBecomeActiveState';

beforeEach(() => host.reset());

const settle = (ms = 80) => pause(ms);

test('a return to the foreground is told once', async () => {
  const view = await runHook(createQueryClient(), useIsAppBecomeActiveState);
  host.background();
  await settle();
  host.foreground();
  await expect.poll(() => view.current).toBe(true);
  await settle();
  expect(view.drawings).toEqual([false, false, true]);
});
