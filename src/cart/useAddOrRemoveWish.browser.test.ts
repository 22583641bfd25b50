/*
 * Runs the wish list hook against a simulated store whose answer is held back while another user
 * signs in. The late answer must show no toast, while the next call, made by the new user, must
 * show its own.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useAddOrRemoveWish } from './useAddOrRemoveWish';

const BOOK = { bookIds: ['20050001'] };
/**
 * The text of a toast includes its button's label, so messages with a button end in "보기" in the
 * expected values. The error of status 500 has no button.
 */
const toasts = () =>
  page
    .getByRole('alert')
    .elements()
    .map(({ textContent }) => textContent);

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  host.reset();
  await host.store.reset();
  await host.user('newcomer');
});

test.each([
  ['AddWishlist', false, {}, ['위시리스트에 추가했습니다.보기']],
  ['AddWishlist', false, { status: 500 }, ['일시적인 오류가 발생했습니다.']],
  ['RemoveWishlist', true, {}, ['위시리스트에서 삭제했습니다.보기']],
])('shows the result of %s (removing: %s, %o) only to the user who requested it', async (path, isRemoving, answer, told) => {
  const view = await runOnScreen(() => useAddOrRemoveWish(() => {}, isRemoving));
  const release = await host.store.hold({ service: 'graphql', path }, answer);
  const asked = view.current(BOOK);
  await expectHeld();
  await host.user('reader');
  await release();
  await asked;
  // A missing toast can't be polled for, so the test gives a wrong one time to appear.
  await pause(50);
  expect(toasts()).toEqual([]);

  await view.current(BOOK);
  await expect.poll(toasts).toEqual(told);
});
