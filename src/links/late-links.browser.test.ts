/*
 * Checks that work started by a link or a press is dropped when the user leaves the screen or the
 * account changes before it finishes. Each test starts an action, changes the situation while an
 * answer is pending or a page is open, and then looks at the calls that reached the host or the
 * store. The order within a test matters: the change must come after the action has begun and
 * before its answer arrives.
 */
import { beforeEach, expect, test } from 'vitest';
import { RouteName } from '#/base/route-names';
import { useApp } from '#/context/AppContext';
import { appNavigation } from '#/store/late-answers';
import { queryClient } from '#/store/query-client';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { runOnScreen } from '#host/testing/run-on-screen';
import { OWNER_CHECKS } from './owner-checks';
import { useOpenBookContentsHomeAndViewer } from './useOpenBookContentsHomeAndViewer';
import { useOpenBrowser } from './useOpenBrowser';

const me = (status: string) => ({ data: { me: { adultVerification: { status, message: null }, id: 'x', idx: 3150926 } } });

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  ModalHandler.hideModal();
});

test('neither the browser nor the password check opens once the user has changed screens', async () => {
  await host.user('reader');
  const view = await runOnScreen(useOpenBrowser, [RouteName.Settings]);
  host.clear();
  const sessions: ((address: string) => void)[] = [];
  // The session request stays open until the test resolves it, which leaves time to change screens
  // in between.
  host.answer('RNAccountManager', 'getSsoProxy', () => new Promise(resolve => sessions.push(resolve)));
  const release = await host.store.hold({ service: 'graphql', path: 'Me' }, { times: 1 });
  const opened = view.current('https://quvo.com.localhost/help');
  const confirmed = OWNER_CHECKS.AccountSettings();
  // Waits until the browser's request is under way. Changing screens earlier would not test an
  // answer that comes late.
  await expect.poll(() => sessions).toHaveLength(1);
  appNavigation.navigate(RouteName.Settings);
  sessions[0]!('https://quvo.com.localhost/sso');
  await release();
  await opened;
  expect(await confirmed).toBe(false);
  expect([...host.calls('Linking'), ...host.calls('RNScreenManager')].map(({ method }) => method)).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/openURL|tryConfirmPassword/)]),
  );
});

test('a page that one user requested does not open in the browser for the next user', async () => {
  await host.user('reader');
  const view = await runOnScreen(useOpenBrowser);
  host.clear();
  // The account changes while the session address is being fetched, so the answer arrives for a
  // user who didn't ask for it.
  host.answer('RNAccountManager', 'getSsoProxy', async (address: string) => {
    await host.user('newcomer');
    return address;
  });
  await view.current('https://quvo.com.localhost/order/checkout/cash');
  expect(host.calls('Linking')).toEqual([]);
});

test('a book that waits for adult verification does not open once the user has changed screens', async () => {
  await host.user('unverified');
  const view = await runOnScreen(() => ({ app: useApp(), open: useOpenBookContentsHomeAndViewer('app_push') }), [RouteName.Settings]);
  await host.store.answer(
    { path: '/v1/books/123' },
    { body: { success: true, data: { book: { adultsOnly: true, bookId: '123', open: true } } } },
  );
  await view.current.open({ from: 'app_push', id: '123' });
  expect(ModalHandler.getType()).toBe(ModalType.NeedsVerifyAdultForContents);
  // Holds the answer that reports the user as verified, so that it arrives after the change of
  // screens below.
  const release = await host.store.hold({ service: 'graphql', path: 'Me' }, { body: me('VERIFIED') });
  host.background();
  // The app must have noticed the background before it returns, or there might be no change of
  // state to react to.
  await expect.poll(() => view.current.app.state).toBe('background');
  host.foreground();
  // The check of the user's status must have started before the screen changes; its held answer
  // then comes too late.
  await expect.poll(() => queryClient.isFetching()).toBeTruthy();
  appNavigation.navigate(RouteName.Settings);
  await release();
  await expect.poll(() => queryClient.isFetching()).toBe(0);
  // If the link resumed, it would request the book again and open it.
  await expect.poll(async () => (await host.store.requests()).filter(({ path }) => path === '/v1/books/123')).toHaveLength(1);
  expect(view.route.name).toBe(RouteName.Settings);
});

test('going back from a book page that a link opened cancels the purchase', async () => {
  await host.user('reader');
  const view = await runOnScreen(() => useOpenBookContentsHomeAndViewer('app_push'), [RouteName.ContentsHomeStack]);
  for (const id of ['20050001', '20110001']) {
    await view.current({ from: 'app_push', id });
    expect(view.route.params).toMatchObject({ params: { id } });
    // The user stays on the second book's page.
    if (id === '20050001') view.goBack();
  }
  // Book ids for which a purchase was requested, in the order of the calls.
  const asked = () => host.calls('RNLibraryManager').flatMap(({ args, method }) => (method === 'tryPurchaseBook' ? [args[0]] : []));
  // Waiting for the second book gives the first one's purchase time to show up. Checking at once
  // could pass merely because neither had been requested yet.
  await expect.poll(asked).toContain('20110001');
  expect(asked()).toEqual(['20110001']);
});
