/*
 * Calls the function with the store answering in different ways, and checks both sides of the
 * outcome: whether the host was asked to open the station, and which dialog is showing.
 */
import { host } from '#host';
import { expect, test, vi } from 'vitest';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { openFreeChargingStation } from './free-charging-station';

test.each([
  ['the reader is signed out', {}, true, undefined],
  ['the store is being looked after', { status: 500 }, false, 'ServiceUnavailable'],
  ['nothing answers', { drop: true }, false, 'NetworkError'],
])('when %s: %o, the charging station opens: %s, dialog: %s', async (_, answer, opens, dialog) => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  host.reset();
  await host.user(null);
  if (Object.keys(answer).length) await host.store.answer({ path: '/accounts/me' }, answer);
  await openFreeChargingStation('genre_home');
  expect(host.calls('RNScreenManager').some(({ method }) => method === 'tryOpenFreeChargingStation')).toBe(opens);
  expect(ModalHandler.getType()).toBe(dialog);
  // The dialog's state is held outside the test, so an open one would carry over into the next
  // case.
  ModalHandler.hideModal();
});
