import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from '#/store/query-client';
import { useIsAppBecomeActiveState } from './useIsAppBecomeActiveState';

beforeEach(() => host.reset());

const settle = (milliseconds = 80) => new Promise(resolve => setTimeout(resolve, milliseconds));

test('a return to the foreground is told once', async () => {
  const view = await runHook(createQueryClient(), useIsAppBecomeActiveState);
  host.background();
  await settle();
  host.foreground();
  await settle();
  expect(view.drawings).toEqual([false, false, true]);
});
