/*
 * Follows the hook through one trip to the background and back, counting its renders.
 */
import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useIsAppBecomeActiveState } from './useIsAppBecomeActiveState';

beforeEach(() => host.reset());

test('reports a return to the foreground once', async () => {
  const view = await runHook(createQueryClient(), useIsAppBecomeActiveState);
  host.background();
  await expect.poll(() => view.drawings).toHaveLength(2);
  host.foreground();
  await expect.poll(() => view.current).toBe(true);
  // Leaves time for a fourth render, which the hook must not cause by itself after returning true.
  await pause(80);
  expect(view.drawings).toEqual([false, false, true]);
});
