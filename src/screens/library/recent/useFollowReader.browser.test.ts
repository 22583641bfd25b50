/*
 * Runs `useFollowReader` against a test host and checks that coming back from a book leads to
 * either a reload or a plain return, not both. Each case says whether the list is in front when
 * the book opens, when it closes and, if given, afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useFollowReader } from './useFollowReader';

beforeEach(() => host.reset());

test.each([
  ['elsewhere', [false, true], 1],
  ['here', [true, true], 0],
  ['elsewhere, and closed before the return', [false, false, true], 1],
])('a book opened %s (list in front: %j) reloads the list %i times', async (_, [opened, closed, returned], reloads) => {
  const [onReload, onReturn] = [vi.fn(), vi.fn()];
  const useFollow = (isCurrent: boolean) => useFollowReader({ isCurrent, onBookOpened: () => {}, onReload, onReturn });
  const view = await runHook(createQueryClient(), useFollow, opened!);
  // Waits for a new drawing, so the hook has the new value before the next host event.
  const show = async (isCurrent?: boolean) => {
    const { length } = view.drawings;
    view.show(isCurrent!);
    await expect.poll(() => view.drawings.length).toBeGreaterThan(length);
  };
  host.emit('RNLibraryManager', 'bookOpened', { id: '1' });
  await show(closed);
  host.emit('RNLibraryManager', 'bookClosed', { id: '1' });
  if (returned) await show(returned);
  // The two counts add up to one: `reloads` 1 expects [1, 0], 0 expects [0, 1].
  expect([onReload.mock.calls.length, onReturn.mock.calls.length]).toEqual([reloads, 1 - reloads]);
});
