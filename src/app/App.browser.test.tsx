/*
 * Runs the whole app in a browser against a simulated host and checks start, navigation, host
 * events and recovery from failures. Each test starts from a reset host, usually opens the app
 * with `launch`, acts through host events, links or clicks, and then looks at the page, the host's
 * recorded calls or the query cache. The app, its routes and its caches are shared by all tests,
 * so a test that replaces a screen component has to put it back. Much work follows with a delay,
 * hence the calls of `settle` between the steps.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import type { LaunchValues } from '#/bridges/host-contract';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { push } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import { linking } from '#/links/linking';
import { appNavigation, followScreen } from '#/store/late-answers';
import { queryClient } from '#/store/query-client';
import { intiSettingState } from '#/store/slices';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
// The code of all screens takes longer to load than the tests wait.
import './navigation/screens';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { App } from './App';
import { CONTENTS_HOME_ROUTES } from './navigation/book-routes';
import { ROOT_ROUTES } from './navigation/routes';
import { TAB_ENTRIES } from './tabs/tab-entries';

/**
 * Replaced before each test, and once within a test that starts the app twice. `afterEach`
 * unmounts whichever root is stored here last.
 */
let root: Root;

beforeEach(() => {
  // Several tests leave spies on `console`, `Analytics` or `linking` in place and rely on this
  // line to undo them.
  vi.restoreAllMocks();
  host.reset();
  const phone = document.body.appendChild(document.createElement('div'));
  // Fills the window like a phone's screen, so that the flex layout of the app has a height to
  // divide.
  phone.style.cssText = 'position: fixed; inset: 0; display: flex; flex-direction: column';
  root = createRoot(phone);
});
afterEach(async () => {
  root.unmount();
  // `hideLaunchScreen` calls the host in the next frame, which the next test would count as its own call.
  await new Promise(requestAnimationFrame);
});

/**
 * Returns the argument lists of the calls since the last `host.clear` or `host.reset`, so its
 * length is the number of calls.
 */
const called = (method: string, module = 'RNScreenManager') =>
  host
    .calls(module)
    .filter(call => call.method === method)
    .map(({ args }) => args);

/**
 * Long enough for transitions and delayed updates in these tests; needed above all before checking
 * that something did not happen, which no polling can show.
 */
const settle = () => pause(300);

/**
 * Expects exactly one `hideLaunchScreen` on record, so a second launch in the same test needs a
 * `host.clear` first.
 */
async function launch(values: LaunchValues = {}) {
  root.render(<App {...values} />);
  await expect.poll(() => called('hideLaunchScreen')).toHaveLength(1);
  await settle();
}

const selectedTab = () => page.getByTestId('tabBar').getByRole('tab', { selected: true });

const openBook = (bookId: string) => host.emit('RNScreenManager', 'contentsHomeRequest', { bookId });

test('the app opens as soon as one start task fails, even if others are still running', async () => {
  // This task never ends and the next one fails. Waiting for all tasks would hang, so the app can
  // open only by reacting to the failure.
  host.answer('RNAccountManager', 'getUser', () => new Promise(() => {}));
  host.answer('airbridge', 'createWebInterfaceScript', () => Promise.reject(new Error('no vendor')));
  const opened = vi.spyOn(Analytics, 'logAppOpen');
  await launch();
  await expect.element(selectedTab()).toHaveTextContent('홈');
  expect(opened).toHaveBeenCalledOnce();
});

test('the launch screen goes only when the first screen is there', async () => {
  let isThere = false;
  // Like a phone's views, the observer follows when the task that renders has ended.
  const observer = new MutationObserver(() => {
    // Stays true once the tab bar has been seen, even if a later change removes it.
    isThere ||= document.querySelector('[data-testid="tabBar"]') !== null;
  });
  observer.observe(document.body, { childList: true, subtree: true });
  // Returns what was known at the moment of the call. The single result `true` below shows both
  // that the tab bar came first and that the host was called once.
  const hide = vi.fn(() => isThere);
  host.answer('RNScreenManager', 'hideLaunchScreen', hide);
  await launch();
  expect(hide.mock.results).toEqual([{ type: 'return', value: true }]);
  observer.disconnect();
});

test('a start task that never ends delays the app for a few seconds at most', async () => {
  const never = () => new Promise(() => {});
  host.answer('airbridge', 'createWebInterfaceScript', never);
  // Long timers never fire here, so waiting for a task that the first screen doesn't need would never end.
  const startTimer = window.setTimeout.bind(window);
  const timers = vi.spyOn(window, 'setTimeout');
  // A timer of 3000 ms or more is dropped and gets the id 0, while one of 300 ms runs.
  // `startTimer` was bound before the spy took over, so calling it doesn't lead back into this
  // mock.
  timers.mockImplementation(((run: () => void, ms = 0) => (ms < 3000 ? startTimer(run, ms) : 0)) as typeof setTimeout);
  await launch({ lastTabBar: 'Library' });
  // From here on long timers fire again, because the second launch depends on them: three of its
  // tasks never answer, and only a time limit can end the wait.
  timers.mockRestore();
  root.unmount();

  // Forgets the first launch, whose `hideLaunchScreen` would otherwise make two calls for `launch`
  // to find.
  host.clear();
  host.answer('RNAccountManager', 'getUser', never);
  host.answer('RNConstants', 'getUserAgent', never);
  host.answer('Linking', 'getInitialURL', never);
  root = createRoot(document.body.appendChild(document.createElement('div')));
  // No tab has this name, so the app must fall back to the home tab.
  await launch({ lastTabBar: 'Removed' });
  // The host never gave its user agent, so the app has to pass on one that it made itself.
  expect(called('initUserAgent', 'RNWebViewManager')).toEqual([[expect.stringMatching(/^vadozizez/)]]);
  await expect.element(selectedTab()).toHaveTextContent('홈');
});

test("new launch values clear the server data, keep the user's settings, and leave a single host listener", async () => {
  // Differs from the initial settings in one field, so a return to the defaults would be noticed.
  const settings = { ...intiSettingState, isAppLockEnabledOnPasscodeLock: true };
  host.answer('RNSettingsManager', 'getSettings', () => Promise.resolve(settings));
  await launch({ ffid: 'a', userId: '1' });
  queryClient.setQueryData(['Wishlist'], 'of user 1');

  // Rendering into the same root changes the props of the running app instead of mounting a new
  // one, as the host does with new launch values.
  root.render(<App ffid="b" userId="2" />);
  await settle();
  expect(queryClient.getQueryData(['Wishlist'])).toBeUndefined();
  expect(queryClient.getQueryData(['Settings'])).toEqual(settings);
  await expect.poll(() => queryClient.getQueryData(['Account'])).toMatchObject({ user: null });
  const share = vi.spyOn(Analytics, 'logShare').mockImplementation(() => {});
  const shareOnHost = () => host.emit('RNAnalyticsManager', 'dispatch', { methodName: 'logShare', args: ['book'] });
  // A listener left over from the first values would log the share a second time.
  shareOnHost();
  expect(share).toHaveBeenCalledOnce();

  // The return updates the unread count, which waits for the host's answer.
  const answers: (() => void)[] = [];
  // Keeps the resolvers instead of answering, so that the test can let the answer arrive after the
  // app is gone.
  host.answer('RNAccountManager', 'getUser', () => new Promise(resolve => answers.push(() => resolve(null))));
  host.background();
  await settle();
  host.foreground();
  await expect.poll(() => answers.length).toBeGreaterThan(0);
  root.unmount();
  // These answers come too late: they must neither fill the emptied query cache nor revive a
  // listener, which the following checks establish.
  answers.forEach(answer => answer());
  await settle();
  shareOnHost();
  expect(share).toHaveBeenCalledOnce();
  expect(
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey),
  ).toEqual([]);
  // Passes if nothing was sent. It only rules out that other settings, such as the defaults, were
  // pushed to the host during the change of user.
  for (const [pushed] of called('syncSettings', 'RNSettingsManager')) expect(pushed).toEqual(settings);
});

test("reports each change of screen once, and keeps a book's state until its last page has slid away", async () => {
  const views = vi.spyOn(Analytics, 'logScreenView');
  const purchasedTypes = () => queryClient.getQueryData(['LastPurchasedTypeMap']);
  // The mock returns the state as it is during the change, and its recorded results can be read
  // after the state has been cleared.
  const changed = vi.fn((_state: { routes: readonly { name: string }[] }) => purchasedTypes());
  const subscription = ScreenBridge.registerNavigationChangedEventListener(changed);
  await launch({ lastTabBar: 'Library' });
  // Clears all records, makes one change and returns the names of the screens logged for it. Host
  // calls checked right after `seen` therefore belong to that change alone.
  const seen = async (change: () => unknown) => {
    views.mockClear();
    changed.mockClear();
    host.clear();
    change();
    await expect.poll(() => changed).toHaveBeenCalled();
    await settle();
    // Each change of navigation must ask the host to close an open book exactly once, whatever the
    // kind of change.
    expect(called('closeBook', 'RNLibraryManager')).toHaveLength(changed.mock.calls.length);
    return views.mock.calls.map(([name]) => name);
  };
  expect(views.mock.calls).toEqual([['library']]);

  expect(await seen(() => openBook('100'))).toEqual(['contents_page']);
  expect(called('resignNativeScreen')).toHaveLength(1);
  // Opening the same book again adds a second page, so two steps back are needed to leave it.
  expect(await seen(() => openBook('100'))).toEqual(['contents_page']);
  // Set while two pages of the book are open. The first step back leaves one of them, so the state
  // must survive it.
  queryClient.setQueryData(['LastPurchasedTypeMap'], { kept: 'rental' });
  expect(await seen(host.back)).toEqual(['contents_page']);
  expect(purchasedTypes()).toHaveProperty('kept');
  expect(await seen(host.back)).toEqual(['library']);
  // At the moment of the change the last page is still sliding away and needs its state; the poll
  // below waits for the clearing that follows.
  expect(changed.mock.results[0]!.value).toHaveProperty('kept');
  await expect.poll(purchasedTypes).toEqual({});

  expect(await seen(() => host.emit('RNScreenManager', 'tabBarChangeRequest', 'ContentsSearch'))).toEqual(['search']);
  // Opening a book made this call once, but a change of tab must not make it.
  expect(called('resignNativeScreen')).toEqual([]);
  // The same link opened twice must give two screens on the stack, not return to the first.
  for (const _ of [1, 2]) await seen(() => host.link('quvo://QuvoOnly/romance'));
  expect(changed.mock.lastCall![0].routes.map(({ name }) => name)).toEqual(['Root', 'QuvoOnly', 'QuvoOnly']);
  subscription.remove();
});

/**
 * A screen that sends the user on to another one and removes itself from below it 50 ms later.
 */
function SendOn() {
  const navigation = useNavigation();
  // The effect depends on `close`. A function that changed with a render would run the effect
  // again and open the second screen twice.
  const close = useStableCallback(useCloseScreen());
  useEffect(() => {
    push(navigation, 'QuvoOnly', { genre: 'comic' });
    const timer = setTimeout(() => close(), 50);
    return () => clearTimeout(timer);
  }, [navigation, close]);
  return null;
}

test('a screen that opens another at once and then closes is not counted as a view', async () => {
  // Takes the route object that the app itself uses, so that replacing its component changes the
  // running navigation. The original is put back at the end.
  const route = ROOT_ROUTES.find(({ routes }) => 'CustomerCenter' in routes)!.routes.CustomerCenter!;
  const { component } = route;
  route.component = SendOn;
  await launch();
  // Set after the launch, so the view of the home tab isn't among the recorded calls.
  const views = vi.spyOn(Analytics, 'logScreenView');
  const changed = vi.fn();
  const subscription = ScreenBridge.registerNavigationChangedEventListener(changed);
  host.link('quvo://CustomerCenter');
  const routesShown = () => changed.mock.lastCall?.[0].routes.map(({ name }: { name: string }) => name);
  // The closing screen must vanish from beneath the one it opened, which stays on top.
  await expect.poll(routesShown).toEqual(['Root', 'QuvoOnly']);
  await settle();
  expect(views.mock.calls).toEqual([['quvo_only']]);
  subscription.remove();
  route.component = component;
});

test('a followScreen guard stays true after a tab closes itself, but not after the user leaves the tab', async () => {
  // Both tabs get the same component, so each can close itself once it has the focus.
  const tabs = [TAB_ENTRIES.Library, TAB_ENTRIES.ContentsSearch];
  const components = tabs.map(({ component }) => component);
  let close = () => {};
  const ClosingTab = () => {
    const closeScreen = useCloseScreen();
    const isFocused = useIsFocused();
    useEffect(() => {
      // Both tabs may be mounted at the same time, and only the focused one may hand over its
      // function. `close` thus belongs to the tab shown last.
      if (isFocused) close = closeScreen;
    }, [closeScreen, isFocused]);
    return null;
  };
  for (const tab of tabs) Object.assign(tab, { component: ClosingTab });
  await launch({ lastTabBar: 'Library' });
  const goTo = async (tab: string) => {
    host.emit('RNScreenManager', 'tabBarChangeRequest', tab);
    await settle();
  };

  await goTo('ContentsSearch');
  // The guard is taken on the tab that is about to close. Closing leads back to the library, yet
  // an answer that this tab waited for still counts.
  const isWaitedFor = followScreen();
  close();
  await settle();
  expect(appNavigation.getCurrentRoute()?.name).toBe('Library');
  expect(isWaitedFor()).toBe(true);

  await goTo('ContentsSearch');
  const isSameScreen = followScreen();
  expect(isSameScreen()).toBe(true);
  await goTo('Library');
  // Here the user chose another tab, so answers for the one left behind no longer count.
  expect(isSameScreen()).toBe(false);
  // Now the library closes itself and leads back to the search tab, from which the user then
  // leaves for a third one.
  close();
  await settle();
  expect(appNavigation.getCurrentRoute()?.name).toBe('ContentsSearch');
  await goTo('ZeDare');
  expect(isSameScreen()).toBe(false);
  tabs.forEach((tab, index) => Object.assign(tab, { component: components[index] }));
});

/**
 * Each row stands for all pairs of its events and payloads: the first one gives 5 × 3 = 15 and the
 * whole table 43. Rows differ in payloads because an empty object isn't tried for every event.
 */
const INCOMPLETE: [module: string, events: string[], payloads: unknown[]][] = [
  [
    'RNScreenManager',
    ['viewerBannerLandingRequest', 'contentsHomeRequest', 'selectHomeRequest', 'authorsOtherContentsRequest', 'eventPageRequest'],
    [null, undefined, {}],
  ],
  ['RNScreenManager', ['tabBarChangeRequest', 'deviceRotation'], [null, undefined]],
  ['RNScreenManager', ['screenSize'], [null, {}, { width: null, insets: null }]],
  ['RNLibraryManager', ['bookDownload', 'bookOpened', 'bookClosed', 'readingProgressSyncCompleted'], [null, undefined, {}]],
  ['RNAccountManager', ['accountChanged'], [null, undefined]],
  ['RNAppPushManager', ['pushReceived', 'pushTouched'], [null, {}, { id: null, data: null }]],
  ['RNAppPushManager', ['tokenUpdated'], [null]],
];

test('host events with missing data open no screen and cause no error', async () => {
  await launch();
  const views = vi.spyOn(Analytics, 'logScreenView');
  for (const [module, events, payloads] of INCOMPLETE) {
    // The event's name is passed to `expect` so that a failure within these loops tells which
    // event caused it.
    for (const event of events) for (const payload of payloads) expect(() => host.emit(module, event, payload), event).not.toThrow();
    // The app applies a new window size only after a pause.
    await settle();
  }
  await settle();
  await expect.element(selectedTab()).toBeVisible();
  expect(views.mock.calls).toEqual([]);
  // Errors caught by the app wouldn't throw from `emit`, so the reporter is checked as well.
  expect(host.vendors('sentry').filter(({ method }) => method === 'captureException')).toEqual([]);
});

test('the user can go back from a screen that fails to render', async () => {
  const silent = vi.spyOn(console, 'error').mockImplementation(() => {});
  const route = ROOT_ROUTES.find(({ routes }) => 'CustomerCenter' in routes)!.routes.CustomerCenter!;
  const { component } = route;
  route.component = fail;
  await launch();
  // Puts a tab other than the first and a screen above it into the history, to show later that the
  // failure left both intact.
  host.emit('RNScreenManager', 'tabBarChangeRequest', 'ZeDare');
  await settle();
  host.link('quvo://QuvoOnly/romance');
  await settle();
  // A later response would render the failed screen again and report its error twice.
  await expect.poll(() => queryClient.isFetching()).toBe(0);
  host.link('quvo://CustomerCenter');
  const button = page.getByText('뒤로가기');
  await expect.element(button).toBeVisible();
  await button.click();
  await expect.element(button).not.toBeInTheDocument();
  await settle();
  const reports = host.vendors('sentry').filter(({ method }) => method === 'captureException');
  // One failure must give one report, and it has to name the boundary that caught it.
  expect(reports.map(({ args }) => String(args[0]))).toEqual(['Error: FatalErrorBoundary: root_navigator']);
  // Leaves the screen under the failed one and arrives at the tab chosen at the beginning.
  host.back();
  await expect.element(selectedTab()).toHaveTextContent('MY');
  route.component = component;
  silent.mockRestore();
});

/**
 * Declared below the first test that uses it, which works because test callbacks run only after
 * the whole module has been evaluated.
 */
const fail = () => {
  throw new Error('broken screen');
};

test('the other tabs stay usable if a tab fails to render, even if the app opens on it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { component } = TAB_ENTRIES.Library;
  // Changed before the launch, so the failing tab is the first thing that the app renders. The tab
  // bar lies outside the failure and must still react.
  Object.assign(TAB_ENTRIES.Library, { component: fail });
  await launch({ lastTabBar: 'Library' });
  await expect.element(page.getByText('오류가 발생했습니다.')).toBeVisible();
  await page.getByTestId('tabBar').getByText('MY').click();
  await expect.element(selectedTab()).toHaveTextContent('MY');
  Object.assign(TAB_ENTRIES.Library, { component });
});

test('the user can go back to the book from a sheet that fails to render', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const route = CONTENTS_HOME_ROUTES.ContentsHomeShareSheet!;
  const { component } = route;
  // Only the sheet fails, so going back has to remove it and leave the page of the book beneath it
  // visible.
  route.component = fail;
  await launch();
  openBook('20020001');
  await page.getByRole('button', { name: '공유' }).click();
  await page.getByText('뒤로가기').click();
  await expect.element(page.getByText('뒤로가기')).not.toBeInTheDocument();
  await expect.element(page.getByTestId('bookPageList')).toBeVisible();
  route.component = component;
});

/**
 * Throws when the value is read, not when the event is sent, so the error arises inside the app
 * while it uses the new insets.
 */
const BROKEN = {
  get top(): number {
    throw new Error('broken window');
  },
};

test('the launch screen also goes if the app fails to start', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(linking, 'getInitialURL').mockImplementation(fail);
  // Rendered without `launch`, which also waits for a normal start. The check below asks for at
  // least one call, not for exactly one.
  root.render(<App />);
  await expect.element(page.getByText('새로고침')).toBeVisible();
  await expect.poll(() => called('hideLaunchScreen')).not.toEqual([]);
});

test('an error outside all screens shows a button that restarts the app', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await launch();
  // A response after the failure would restart the app by itself and remove the button.
  await host.store.answer({}, { status: 500 });
  await expect.poll(() => queryClient.isFetching()).toBe(0);
  host.emit('RNScreenManager', 'screenSize', { insets: BROKEN });
  await expect.element(page.getByTestId('tabBar')).not.toBeInTheDocument();
  const button = page.getByText('새로고침');
  await expect.element(button).toBeVisible();
  // The restarted app requests its data again and needs normal answers instead of the status 500
  // set above.
  await host.store.reset();
  await button.click();
  await expect.element(selectedTab()).toHaveTextContent('홈');
});
