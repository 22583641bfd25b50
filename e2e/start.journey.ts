/*
 * Checks how the app starts, with everything working and with parts of it failing, slow or
 * offline. Conditions that matter during the start are set with `steerBeforeStart` or a route
 * before the app opens, and later ones through `window.host` while it runs. The list of recorded
 * screens grows with each visit, so it shows the order and also any screen that should not have
 * appeared.
 */
import { expect, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  bookRow,
  expectBookPage,
  expectHeld,
  holdStore,
  nativeCalls,
  nextAnswer,
  openApp,
  openLink,
  screens,
  selectedTab,
  steerBeforeStart,
  swipe,
  waitInVain,
} from './phone';

test('the app starts signed out on the store home, or on the tab that was open last', async ({ page }) => {
  await openApp(page);
  await expect(selectedTab(page)).toHaveText('홈');
  const requests = await page.evaluate(() => window.host.store.requests());
  // A failed request could go unnoticed on the screen, so the whole start is searched for error
  // statuses.
  expect(requests.filter(({ status }) => status >= 400)).toEqual([]);
  expect(await screens(page)).toEqual(['genre_home']);

  await openApp(page, { tab: 'Library' });
  await expect(selectedTab(page)).toHaveText('내 서재');
});

test('the app opens even if the phone, the analytics and the store fail, and keeps the stored settings', async ({ page }) => {
  // The app makes these calls while it starts, so replacing them after `openApp` would be too
  // late.
  await steerBeforeStart(page, host => {
    const fail = () => Promise.reject(new Error('no answer'));
    for (const method of ['getUser', 'getFeatureFlagId']) host.answer('RNAccountManager', method, fail);
    for (const method of ['getSettings', 'getAppFeature']) host.answer('RNSettingsManager', method, fail);
    for (const method of ['getAppInstanceId', 'logEvent']) host.answer('firebase-analytics', method, fail);
    for (const service of ['api', 'graphql'] as const) void host.store.answer({ service }, { status: 500 });
  });
  await openApp(page);
  await expect(selectedTab(page)).toHaveText('홈');
  await page.getByRole('tab', { name: '검색' }).tap();
  await expect(selectedTab(page)).toHaveText('검색');
  // The settings couldn't be read, so syncing now would replace the stored ones with defaults.
  expect(await nativeCalls(page, 'RNSettingsManager', 'syncSettings')).toEqual([]);
});

test('after a start without a network, a verified adult sees all covers and the unread mark once the phone is online', async ({ page }) => {
  // The profile of the user can't be fetched at this point, so whether the reader is an adult has
  // to be found out after the phone is online.
  await steerBeforeStart(page, host => host.online(false));
  await openApp(page, { tab: 'ZeDare', user: 'reader' });
  await waitInVain(page);
  await page.evaluate(() => window.host.online(true));
  await expect(page.getByTestId('notificationDot')).toBeVisible();
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.mixedEpisodes}`);
  await expectBookPage(page);
  await expect(bookRow(page, '3화').locator('img[src*=cover]')).toHaveCount(1);
  // This picture takes the place of a cover that the user may not see.
  await expect(page.locator('img[src*=adults_only_cover]')).toHaveCount(0);
});

test('a slow response for one user is not shown to the next user', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const unread = page.getByTestId('notificationDot');
  await expect(unread).toBeVisible();
  const release = await holdStore(page, { service: 'graphql', path: 'NotificationInfo' });
  await page.evaluate(() => window.host.background());
  // Coming back to the foreground makes the app ask for the unread mark again, and that request is
  // the one held.
  await page.evaluate(() => window.host.foreground());
  await expectHeld(page);
  await page.evaluate(() => window.host.user(null));
  await expect(unread).toHaveCount(0);
  // Starts listening before the release, or the answer could pass unnoticed.
  const answered = nextAnswer(page, 'query NotificationInfo');
  await release();
  await answered;
  await waitInVain(page);
  await expect(unread).toHaveCount(0);
});

test('an error that stops the whole app is reported once, and a refresh brings the app back', async ({ page }) => {
  await openApp(page);
  // A response after the failure would restart the app by itself.
  await page.evaluate(() => window.host.store.answer({}, { drop: true }));
  await page.evaluate(() => {
    const fail = () => {
      throw new Error('broken window');
    };
    // The event itself is harmless. The error is thrown when the app reads `top`, which happens
    // inside its own code.
    window.host.emit('RNScreenManager', 'screenSize', { insets: Object.defineProperty({}, 'top', { enumerable: true, get: fail }) });
  });
  await expect(page.getByText('오류가 발생했습니다.', { exact: true })).toBeVisible();
  const reports = await page.evaluate(() => window.host.vendors('sentry').filter(({ method }) => method === 'send'));
  // The same error could be caught at several levels, but must be sent once.
  expect(reports).toHaveLength(1);
  // The refresh needs the store, so its answers must be back before the button is pressed.
  await page.evaluate(() => window.host.store.reset());
  await page.getByText('새로고침').tap();
  await expect(selectedTab(page)).toHaveText('홈');
});

test("on iOS a swipe from the edge closes a book's page", async ({ page }) => {
  await openApp(page, { os: 'ios' });
  await page.evaluate(() => window.host.emit('RNScreenManager', 'contentsHomeRequest', { bookId: '20050001' }));
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);
  await expectBookPage(page);

  // Starts 5 pixels from the left edge, as the gesture begins at the edge.
  await swipe(page, { x: 5, y: 400 }, { x: 335 });
  // Closing the page records the home screen again, hence the third entry.
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page', 'genre_home']);
});

test('a screen opens as soon as its code has loaded, and a link that starts the app waits for that code', async ({ page }) => {
  const CODE = /\/screens-[^/]*\.js$/;
  let release = () => {};
  const hold = () => {
    // Each call replaces `release`, so it frees the latest hold. Awaiting `hold` waits for the
    // route to be set up, not for the code to load.
    const released = new Promise<void>(resolve => (release = resolve));
    return page.route(CODE, route => released.then(() => route.continue()), { times: 1 });
  };
  const link = 'quvo://ContentsHome/20050001';

  await hold();
  await openApp(page);
  await openLink(page, link);
  await waitInVain(page);
  expect(await screens(page)).toEqual(['genre_home']);
  release();
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);

  // Sets the link for the next start, which is the reload below.
  await page.evaluate(url => window.host.link(url, 'launch'), link);
  await hold();
  // Waits for the request from before the reload on, so that a fast one isn't missed.
  await Promise.all([page.waitForRequest(CODE), page.reload()]);
  // An undelayed start would be over within this time.
  await page.waitForTimeout(1500);
  // The launch screen stays up as long as the linked screen can't be drawn.
  expect(await nativeCalls(page, 'RNScreenManager', 'hideLaunchScreen')).toEqual([]);
  release();
  // The home screen is absent here, so the link opened its screen directly.
  await expect.poll(() => screens(page)).toEqual(['contents_page']);
});
