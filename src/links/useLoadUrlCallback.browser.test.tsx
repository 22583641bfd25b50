/*
 * Mounts the hook in a small navigation tree on a fake host and hands it a single address per call
 * of `load`. The result shows in four places: the returned boolean, the calls that reached the
 * host, the callbacks that ran and the current route. The boolean is there at once, while host
 * calls and navigation may follow later, so tests poll for those. `beforeEach` signs a user in and
 * sets default host answers; a test that needs another answer sets it before it calls `load`.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { queryClient } from '#/store/query-client';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { host } from '#host';
import { render } from '#host/testing/render';
import { type UrlRequest, useLoadUrlCallback } from './useLoadUrlCallback';

const STORE = 'https://quvo.com.localhost';
const encode = encodeURIComponent;
const Stack = createStackNavigator<Record<string, object | undefined>>();
const Nothing = () => null;
/**
 * These host calls may happen whatever the address is, so `calls()` drops them and tests can
 * compare the rest exactly. A test therefore can't use `calls()` to show that books were fetched.
 */
const BACKGROUND = ['fetchBooks', 'getUser', 'isInForeground', 'updateEnvironmentMark'];

/** Loads an address in a web view of the screen `from`. `calls()` returns the calls to the host, `told()` those of callbacks. */
async function load(url: string, { from = 'webview', ...given }: Partial<UrlRequest> & { from?: string } = {}) {
  const container = createNavigationContainerRef<Record<string, object | undefined>>();
  let decide: ReturnType<typeof useLoadUrlCallback> | undefined;
  function Page() {
    const mayLoad = useLoadUrlCallback(from);
    // There is no dependency list, so the effect runs after every render and `decide` is the
    // callback of the latest one, with the current login state.
    useEffect(() => {
      decide = mayLoad;
    });
    return null;
  }
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {['Page', 'ContentsHomeStack', 'EventWebView', 'Preview', 'SecedeWebView'].map(name => (
          <Stack.Screen key={name} name={name} component={name === 'Page' ? Page : Nothing} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Both conditions matter: `decide` exists only after the effect of `Page` ran, and the hook
  // needs a ready container to navigate.
  await expect.poll(() => decide && container.isReady()).toBeTruthy();
  // Forgets the calls made while mounting, but keeps the answers, which the code under test still
  // needs.
  host.clear();
  const told = vi.fn();
  const isLoaded = decide!({
    url,
    isAskedByStore: true,
    handleInteractionBlock: isBlocked => told('block', isBlocked),
    isBackToScreenWhenOutlinkRedirectionInFirstLoad: false,
    // The rest parameter records exactly what was passed: `onLogin(true)` gives `['login', true]`,
    // without a trailing `undefined`.
    onLogin: (...outcome) => told('login', ...outcome),
    onRedirectAppPage: () => told('app page'),
    onRedirectVorpaApp: () => told('vorpa'),
    onUpdateAdultVerificationState: () => told('adult'),
    ...given,
  });
  const calls = () => host.calls().flatMap(({ method, args }) => (BACKGROUND.includes(method) ? [] : [[method, ...args]]));
  return { calls, container, isLoaded, told: () => told.mock.calls };
}

beforeEach(() => {
  host.reset();
  host.answer('Linking', 'openURL', undefined);
  // The prefix shows in the expected values whether an address went through the host's sign-in or
  // was opened as it is.
  host.answer('RNAccountManager', 'getSsoProxy', (url: string) => `signed:${url}`);
  host.answer('RNAccountManager', 'getUser', { idx: 1, id: 'x' });
  // The cache has to name the same user as the host. The sign-up case relies on it, since a
  // signed-in user gets a toast instead of the sign-up.
  queryClient.setQueryData(['Account'], { user: { idx: 1, id: 'x' }, isSubscribingDavavezizi: false, socialAccountStatus: {} });
});

// The last address belongs to another host and carries an event page in `return_url`. An event
// address on its own opens `EventWebView`, but a nested one leaves the outer page in the web view.
test.each([
  `${STORE}/cart`,
  `${STORE}/payment/request?x=1`,
  'about:blank',
  'https://captcha.localhost/check',
  `https://pay.example/card?back=${STORE}/payment/request?id=1`,
  `https://login.example/?return_url=${encode(`${STORE}/event/1`)}`,
])('%s loads in place', async url => {
  const { calls, isLoaded, told } = await load(url);
  expect([isLoaded, calls(), told()]).toEqual([true, [], []]);
});

// The preview row expects no callback, because that branch returns before `openScreen`, which is
// where `onRedirectAppPage` is called.
test.each([
  [`${STORE}/books/12`, 'ContentsHomeStack', [['app page']]],
  [`${STORE}/event/spring`, 'EventWebView', [['app page']]],
  [`${STORE}/account/secede`, 'SecedeWebView', [['app page']]],
  [`${STORE}/books/12/preview`, 'Preview', []],
])('%s opens %s instead', async (url, route, told) => {
  const page = await load(url);
  await expect.poll(() => page.container.getCurrentRoute()?.name).toBe(route);
  expect([page.isLoaded, page.told()]).toEqual([false, told]);
});

// With `from` naming the screen that shows such a page, the hook must return true. Otherwise the
// screen would open itself again instead of loading its page.
test('event, account-deletion and preview screens load their own pages', async () => {
  expect((await load(`${STORE}/event/spring`, { from: 'event_page' })).isLoaded).toBe(true);
  expect((await load(`${STORE}/account/secede`, { from: 'secede_webview' })).isLoaded).toBe(true);
  expect((await load(`${STORE}/books/12/preview`, { from: 'preview' })).isLoaded).toBe(true);
});

// An empty list means that the address is refused by the web view and yet asks nothing of the
// host, as with a malformed address or a `download` without a usable payload. An `intent:` address
// that names a scheme is handled like a link of that scheme, so both `CustomerCenter` rows expect
// the same call.
test.each([
  ['', []],
  ['quvo://[', []],
  ['quvo://download?payload=no-json', []],
  ['quvo://download', []],
  ['quvo://download?payload={"b_ids":["1"]}', [['downloadBooks', ['1']]]],
  ['quvo://CustomerCenter', [['openURL', 'quvoplaystore://CustomerCenter']]],
  ['vorpa://x', [['openURL', 'vorpa://x']]],
  ['intent://x', [['openURL', 'intent://x']]],
  ['intent://CustomerCenter#Intent;scheme=quvo;end', [['openURL', 'quvoplaystore://CustomerCenter']]],
  [`${STORE}/order/checkout/auto-charge?type=PERIOD`, [['tryAutoCharge', 'PERIOD', {}]]],
  ['https://other.example/a', [['openURL', 'https://other.example/a']]],
  // This address only mentions the store, so it gets no session.
  ['https://evil.example/quvo.com/x', [['openURL', 'https://evil.example/quvo.com/x']]],
  [
    `${STORE}/order/checkout/cash`,
    [
      ['getSsoProxy', `${STORE}/order/checkout/cash`],
      ['openURL', `signed:${STORE}/order/checkout/cash`],
    ],
  ],
])('"%s" is handled outside the web view', async (url, expected) => {
  const { calls, isLoaded } = await load(url);
  expect(isLoaded).toBe(false);
  await expect.poll(calls).toEqual(expected);
});

test('an intent link opens its web page if the sibling app is missing', async () => {
  // Rejects whatever isn't `https:`, as the platform does when no app is installed for a scheme.
  host.answer('Linking', 'openURL', async (url: string) => {
    if (!url.startsWith('https:')) throw new Error('No Activity found to handle Intent');
  });
  const { calls } = await load(`intent://x#Intent;scheme=vorpa;S.browser_fallback_url=${encode('https://vorpa.example/')};end`);
  await expect.poll(calls).toEqual([
    ['openURL', 'vorpa://x'],
    ['openURL', 'https://vorpa.example/'],
  ]);
});

test("a page's command to read a book opens the book or downloads it first", async () => {
  // Book 1 can be streamed, 2 has a record without a file, 3 has no record and 4 is still
  // downloading at 50. Only the first opens at once.
  host.answer('RNLibraryManager', 'fetchBooks', {
    1: { isStreamingAvailable: true },
    2: {},
    4: { downloadTask: { progress: 50, state: 'downloading' } },
  });
  for (const [id, expected] of [
    ['1', 'tryOpenBook'],
    ['2', 'downloadBook'],
    ['3', 'downloadBook'],
    ['4', 'downloadBook'],
  ]) {
    const { calls } = await load(`quvo://read?b_id=${id}`);
    // Compares just the method and the book's id, and ignores further arguments.
    await expect.poll(() => calls().map(call => call.slice(0, 2))).toEqual([[expected, id]]);
  }
});

test('pages of other sites may open the store and the app, but not buy, charge or run commands', async () => {
  await expect.poll((await load('quvo://Library', { isAskedByStore: false })).calls).toEqual([['openURL', 'quvoplaystore://Library']]);
  host.answer('RNLibraryManager', 'fetchBooks', {});
  // The same kinds of command in several spellings: both schemes, mixed case, wrapped in an
  // `intent:` link, and nested in the `deep_link_value` of a link that is otherwise permitted.
  const orders = ['quvo://read?b_id=1', 'vorpa://read?b_id=1', 'QuvoPlayStore://TryPurchase?bookId=1', 'quvo://AutoCharge/period'];
  orders.push('intent://TryPurchase?bookId=1#Intent;scheme=quvo;end', 'intent://read?b_id=1#Intent;scheme=vorpa;end');
  orders.push(`quvo://Library?deep_link_value=${encode('quvo://TryPurchase?bookId=1')}`);
  for (const url of [...orders, `${STORE}/order/checkout/auto-charge`, `${STORE}/books/12/view`]) {
    const { calls, container } = await load(url, { isAskedByStore: false });
    // For another site the viewer address falls through to the book's page. Waiting for that route
    // makes sure that the navigation is over before the calls are compared.
    if (url.endsWith('view')) await expect.poll(() => container.getCurrentRoute()?.name).toBe('ContentsHomeStack');
    expect(calls(), url).toEqual([]);
  }
  // An address that only mentions the store's auto-charge page starts no charge either.
  const other = 'https://evil.example/order/checkout/auto-charge?quvo.com';
  // `load` passes `isAskedByStore: true` by default, so here it is the address itself that rules
  // out the charge, not the flag.
  await expect.poll((await load(other)).calls).toEqual([['openURL', other]]);
});

test('a login reports its outcome and the page to return to', async () => {
  // The relative `/cart` is resolved against the store and signed, while an address of another
  // site is handed on unsigned. A failed login reports no page, even if the query names one, and a
  // rejected call counts as a failed login.
  const outcomes: [login: unknown, query: string, outcome: unknown[]][] = [
    [true, `?return_url=${encode('/cart')}`, [true, `signed:${STORE}/cart`]],
    [true, `?return_url=${encode('https://evil.example/x')}`, [true, 'https://evil.example/x']],
    [true, '', [true]],
    [false, `?return_url=${encode('/cart')}`, [false]],
    [() => Promise.reject(new Error('no answer')), '', [false]],
  ];
  for (const [login, query, outcome] of outcomes) {
    host.answer('RNAccountManager', 'tryLogin', login);
    const { isLoaded, told } = await load(`${STORE}/account/login${query}`);
    expect(isLoaded).toBe(false);
    // The block comes first although the login starts before it, because `finishLogin` reports
    // only after an `await`.
    await expect.poll(told).toEqual([
      ['block', true],
      ['login', ...outcome],
    ]);
  }
  const toast = vi.spyOn(ToastHandler, 'showToast');
  expect((await load(`${STORE}/account/signup`)).told()).toEqual([]);
  expect(toast).toHaveBeenCalledWith('AlreadyLoggedIn');
});

test('an adult verification opens in the browser and notifies the web view', async () => {
  const url = `${STORE}/account/verify-adult`;
  const { calls, told } = await load(url);
  // Needs no polling, since the callback runs before the browser is asked to open.
  expect(told()).toEqual([['adult']]);
  await expect.poll(calls).toEqual([
    ['getSsoProxy', url],
    ['openURL', `signed:${url}`],
  ]);
});
