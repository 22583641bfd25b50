/*
 * Runs the hook with five tabs and fake timeouts, and lists the indexes still alive after each
 * change of tab or stretch of time. Only the timeout functions are faked, so 15 seconds pass in
 * one step.
 */
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import { useAliveTab } from './useAliveTab';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('the current tab stays alive, and a tab left for its neighbour lives on for 15 seconds', async () => {
  const view = await runHook(createQueryClient(), () => useAliveTab({ tabSize: 5 }));
  const alive = () => view.current.tabStatus.flatMap((isAlive, index) => (isAlive ? [index] : []));
  const turnTo = (tab: number) => {
    flushSync(() => view.current.activateTab(tab));
    return alive();
  };
  const wait = (seconds: number) => {
    flushSync(() => void vi.advanceTimersByTime(seconds * 1000));
    return alive();
  };
  expect(alive()).toEqual([0]);

  expect(turnTo(1)).toEqual([0, 1]);
  expect(wait(14)).toEqual([0, 1]);
  // Tab 0 is two away from tab 2 and goes at once, while tab 1 gets a fresh 15 seconds.
  expect(turnTo(2)).toEqual([1, 2]);
  expect(wait(14)).toEqual([1, 2]);
  // Returning to a tab, or activating the current one again, restarts the neighbour's 15 seconds.
  expect(turnTo(1)).toEqual([1, 2]);
  expect(wait(14)).toEqual([1, 2]);
  expect(turnTo(1)).toEqual([1, 2]);
  expect(wait(14)).toEqual([1, 2]);
  expect(wait(1)).toEqual([1]);

  expect(turnTo(4)).toEqual([4]);
  // With one tab alive, neither activating it again nor the expired timer changes the state, so
  // the memoised result stays the same object.
  const settled = view.current;
  turnTo(4);
  wait(20);
  expect(view.current).toBe(settled);
});
