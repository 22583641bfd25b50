/*
 * Carries one map of loaded pages through a series of visits and sweeps at made-up times, each
 * step starting from the result of the one before.
 */
import { expect, test } from 'vitest';
import { type AliveSubTabs, IDLE_LIMIT_MS, sweepSubTabs, visitSubTab } from './alive-sub-tabs';

const order = ['1', '2', '3', '4', '5'];

test('the focused page stays loaded, and its neighbours for a while', () => {
  let alive: AliveSubTabs = new Map();
  const visit = (id: string, now: number) => [...(alive = visitSubTab(alive, order, id, now)).keys()];
  const sweep = (id: string, now: number) => [...(alive = sweepSubTabs(alive, order, id, now)).keys()];
  expect(visit('3', 0)).toEqual(['3']);
  expect(visit('4', 1000)).toEqual(['3', '4']);
  expect(visit('5', 2000)).toEqual(['4', '5']);
  expect(sweep('5', 1000 + IDLE_LIMIT_MS)).toEqual(['4', '5']);
  // Page 4 was last focused at 1000, so it survives a sweep at 16,000 and is dropped at 16,001.
  expect(sweep('5', 1001 + IDLE_LIMIT_MS)).toEqual(['5']);
  expect(visit('1', 20_000)).toEqual(['1']);
});
