/*
 * Checks that an answer to a bell press has no effect once another user has signed in. The request
 * is held, the user is switched, and only then is the answer released.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { useLoadInterestContents } from '#/models/library/followed-titles/useLoadInterestContents';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { usePressAlarm } from './usePressAlarm';

// The 500 takes the path through the catch in usePressAlarm, where a toast could appear.
test.each([{}, { status: 500 }])('a late response (%o) to a bell press has no effect for the next user', async answer => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  host.reset();
  await host.store.reset();
  await host.user('reader');
  const view = await runOnScreen(() => ({
    list: useLoadInterestContents({ categoryIncludes: [] }),
    press: usePressAlarm('library'),
  }));
  await expect.poll(() => view.current.list.books.length).toBe(10);
  const title = view.current.list.books[0]!;
  // The hold has to be in place before the press, or the request would slip through.
  const release = await host.store.hold({ service: 'graphql', path: 'ModifyNewBookNotificationUse' }, answer);
  const pressed = view.current.press(title, 0);
  await expectHeld();
  // This user follows the same titles.
  await host.user('unverified');
  await release();
  await pressed;
  // Nothing signals that a change did not happen, so a wrong one gets time to show.
  await pause(50);
  expect(view.current.list.books[0]).toEqual(title);
  expect(page.getByRole('alert').elements()).toEqual([]);
});
