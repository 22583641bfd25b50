/*
 * Mounts the hook on a screen and counts how often the host is asked to open the station. The
 * cases cover the results of the health check, a repeated press, and a user who leaves before the
 * store has answered.
 */
import { useNavigation } from '@react-navigation/native';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useFreeChargingStation } from './useFreeChargingStation';

/**
 * Returns the navigation object beside the press handler, so that a test can leave the screen
 * while a press is pending.
 */
const open = () =>
  runOnScreen(() => ({ navigation: useNavigation(), press: useFreeChargingStation('genre_home') }), [RouteName.CustomerCenter]);
const openings = () => host.calls('RNScreenManager').filter(({ method }) => method === 'tryOpenFreeChargingStation').length;

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.user(null);
  ModalHandler.hideModal();
});

test.each([
  ['the user is signed out', {}, 1, undefined],
  ['the store is under maintenance', { status: 500 }, 0, 'ServiceUnavailable'],
  ['the store does not respond', { drop: true }, 0, 'NetworkError'],
])('when %s: %o, the charging station opens %i times, dialog: %s', async (_, answer, times, dialog) => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  if (Object.keys(answer).length) await host.store.answer({ path: '/accounts/me' }, answer);
  const view = await open();
  await view.current.press();
  expect([openings(), ModalHandler.getType()]).toEqual([times, dialog]);
});

test('a second press is ignored until the store responds, and leaving the screen cancels the opening', async () => {
  await host.store.answer({ path: '/accounts/me' }, { delay: 300 });
  const { navigation, press } = (await open()).current;
  // The second press comes while the first still waits for the delayed answer, so the two lead to
  // one opening.
  await Promise.all([press(), press()]);
  expect(openings()).toBe(1);

  // Not awaited yet, so that the navigation happens during the health check. The count stays at 1,
  // which is the opening from the presses above.
  const opened = press();
  navigate(navigation, RouteName.CustomerCenter);
  await opened;
  expect(openings()).toBe(1);
});
