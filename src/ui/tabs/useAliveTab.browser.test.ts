import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from '#/store/query-client';
import { useAliveTab } from './useAliveTab';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('the current tab lives, a tab just left for its neighbour lives on for 15 seconds', async () => {
  const view = await runHook(createQueryClient(), () => useAliveTab({ tabSize: 5 }));
  const alive = () => view.current.tabStatus.flatMap((isAlive, index) => (isAlive ? [index] : []));
  const turnTo = async (tab: number, expected: number[]) => {
    view.current.activateTab(tab);
    await new Promise(requestAnimationFrame);
    expect(alive()).toEqual(expected);
  };
  expect(alive()).toEqual([0]);

  await turnTo(1, [0, 1]);
  vi.advanceTimersByTime(14_000);
  await turnTo(2, [1, 2]);
  vi.advanceTimersByTime(14_000);
  // Neither a first visit nor a return wakes a neighbour, and both begin its time anew.
  await turnTo(1, [1, 2]);
  vi.advanceTimersByTime(14_000);
  view.current.activateTab(1);
  vi.advanceTimersByTime(14_000);
  await turnTo(1, [1, 2]);
  vi.advanceTimersByTime(15_000);
  await turnTo(1, [1]);

  await turnTo(4, [4]);
  const settled = view.current;
  settled.activateTab(4);
  vi.advanceTimersByTime(20_000);
  expect(view.current).toBe(settled);
});
