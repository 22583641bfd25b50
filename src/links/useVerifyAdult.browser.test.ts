/*
 * Holds back the store's answer to the `Me` request, changes the user or the screen meanwhile, and
 * then releases it. In both cases the late answer must count as a refusal and show no modal.
 */
import { useNavigation } from '@react-navigation/native';
import { beforeEach, expect, test } from 'vitest';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { queryClient } from '#/store/query-client';
import { initialAccountState } from '#/store/slices';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useVerifyAdult } from './useVerifyAdult';

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  ModalHandler.hideModal();
});

// Both directions are needed: a late "verified" must not let the next user pass, and a late
// "unverified" must not show that user a modal.
test.each([
  ['reader', 'unverified', 'passes as the previous user'],
  ['unverified', 'reader', "sees the previous user's modal"],
])('if %s is replaced during the check, %s neither %s nor counts as verified', async (first, next) => {
  await host.user(first);
  const view = await runOnScreen(() => useVerifyAdult('contents_page', ModalType.NeedsVerifyAdultForContents));
  const release = await host.store.hold({ service: 'graphql', path: 'Me' });
  const answer = view.current();
  // Waits until the request is really held. Otherwise the user could change before the check has
  // begun.
  await expectHeld();
  await host.user(next);
  queryClient.setQueryData(['Account'], initialAccountState);
  await release();
  expect(await answer).toBe(false);
  expect(ModalHandler.getType()).toBeUndefined();
  // The cached account must stay as the new user left it, so the old user's status may not be
  // written into it.
  expect(queryClient.getQueryData(['Account'])).toEqual(initialAccountState);
});

// The verified user is refused too, because an answer for a screen that was left must not open
// anything there.
test.each(['reader', 'unverified'])('a change of screens during the check refuses the user (%s) without a modal', async user => {
  await host.user(user);
  const view = await runOnScreen(
    () => ({ navigation: useNavigation(), verify: useVerifyAdult('contents_page', ModalType.NeedsVerifyAdultForContents) }),
    [RouteName.CustomerCenter],
  );
  const release = await host.store.hold({ service: 'graphql', path: 'Me' });
  const answer = view.current.verify();
  await expectHeld();
  navigate(view.current.navigation, RouteName.CustomerCenter);
  await release();
  expect(await answer).toBe(false);
  expect(ModalHandler.getType()).toBeUndefined();
});
