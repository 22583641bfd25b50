/*
 * Runs the coupon sheet in a real browser against a simulated host and store. A press goes through
 * login, address and coupon page, and the tests break this path at different points. They then
 * check the toast, the touch block, the number of open pages and whether the coupon is marked as
 * taken. Each test first sets up the answers it needs, then opens the sheet and presses.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { EVENT_RETURN_URL } from '#/addresses/web-urls';
import { getBooks } from '#/api/books';
import { RouteName } from '#/base/route-names';
import { NETWORK_MS } from '#/base/timing';
import type { RouteParams } from '#/context/route-params';
import { normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { buildCouponContext } from '#/models/book/coupons';
import { PRESS_THROTTLE_MS } from '#/ui/primitives/Pressable';
import { ToastController } from '#/ui/toast/ToastController';
import { InteractionBlockController } from '#/ui/touch-block/InteractionBlockController';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { CouponSheet } from './CouponSheet';

const BOOK = '20010001';
const Stack = createStackNavigator<Record<string, object | undefined>>();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
/**
 * The coupons come from the store's own book data, loaded once for all tests.
 */
const { contentsNotice } = normalizeContentsHomeData(await getBooks(BOOK))!;
const { coupons } = buildCouponContext(contentsNotice.benefits, []);

/**
 * Renders the app's frame and opens the sheet over an empty page. The toast and block controllers
 * are included because the sheet shows its results through them. `params` can replace the coupons.
 */
async function open(params: Partial<RouteParams['CouponSheet']> = {}) {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal', animation: 'none' }}>
        <Stack.Screen name="Book">{() => null}</Stack.Screen>
        <Stack.Screen name={RouteName.CouponSheet} component={CouponSheet} />
      </Stack.Navigator>
      <ToastController />
      <InteractionBlockController />
    </NavigationContainer>,
    { width: 390, height: 844, insets: { top: 44, bottom: 34, left: 0, right: 0 } },
  );
  // Navigating before the container is ready would have no effect.
  await expect.poll(() => navigation.isReady()).toBe(true);
  navigation.navigate(RouteName.CouponSheet, { bookId: BOOK, coupons, delegateId: BOOK, ...params });
  await expect.element(coupon()).toBeVisible();
}

const coupon = () => page.getByTestId('coupon').first();
/**
 * The touch block shows a spinner, which is found by its role.
 */
const isBlocked = () => page.getByRole('progressbar').elements().length > 0;
/**
 * `CouponBox` ends its label with these words once the coupon is downloaded.
 */
const isTaken = () => coupon().element().getAttribute('aria-label')!.endsWith('받은 쿠폰');
/**
 * In the browser each open web view is an iframe.
 */
const pageCount = () => document.querySelectorAll('iframe').length;
const issues = async () => (await host.store.requests()).filter(({ path }) => path === '/coupon/issue');

/** Makes the store's coupon page show the text in an alert and return. */
const say = (text: string) =>
  host.store.answer(
    { path: '/coupon/issue' },
    {
      body: `<script>alert(${JSON.stringify(text)}); location.replace('${EVENT_RETURN_URL}')</script>`,
      headers: { 'Content-Type': 'text/html' },
    },
  );

// Answers, requests, connection and user outlast a test, so each one starts from the same
// signed-in state.
beforeEach(async () => {
  await page.viewport(390, 844);
  host.reset();
  host.online(true);
  await host.store.reset();
  await host.store.clearRequests();
  await host.user(null);
  await host.user('reader');
});

/**
 * Also the text the app shows by itself when the page fails or takes too long.
 */
const FAILED = '쿠폰 등록 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.';

test.each([
  ['이미 발급 가능한 쿠폰을 모두 발급받으셨습니다.', '이미 다운로드 받은 쿠폰입니다.'],
  ['올바르지 않은 쿠폰입니다.', '올바르지 않은 쿠폰입니다.'],
  ['이미 처리중입니다. 잠시만 기다려주세요.', '이미 처리중입니다. 잠시만 기다려주세요.'],
  [FAILED, FAILED],
])('if the page reports "%s", the app shows "%s" and the coupon can be pressed again', async (text, toast) => {
  await say(text);
  await open();
  await coupon().click();
  await expect.element(page.getByText(toast)).toBeVisible();
  // The page has returned and is gone, and the coupon is still untaken because the simulated page
  // issued nothing.
  await expect.poll(() => [isBlocked(), pageCount(), isTaken()]).toEqual([false, 0, false]);
  const [issue] = await issues();
  expect(issue!.query.return_url).toBe(EVENT_RETURN_URL);
});

// Each failure hits the first press only: the error is sent once, the test restores the
// connection, and the third case throws just the first time. The second press can therefore
// succeed.
test.each([
  ['answers with an error', () => host.store.answer({ path: '/coupon/issue' }, { status: 500, times: 1 })],
  ['is not reached', async () => host.online(false)],
  [
    'gets no address',
    async () => {
      // The address returned later ends in `&`, so that the hook can append `return_url=` to it.
      let isKnown = false;
      host.answer('RNAccountManager', 'getSsoProxy', async (url: string) => {
        if (isKnown) return `${url}&`;
        isKnown = true;
        throw new Error('no session');
      });
    },
  ],
])('a page that %s does not block the app, and the next press loads it again', async (_, fail) => {
  await fail();
  await open();
  await coupon().click();
  await expect.element(page.getByText(FAILED)).toBeVisible();
  await expect.poll(isBlocked).toBe(false);
  host.online(true);
  // `Pressable` would swallow a second press that comes too soon.
  await pause(PRESS_THROTTLE_MS);
  await coupon().click();
  // The label changes only after the book has been loaded again, so this also proves the reload.
  await expect.poll(isTaken).toBe(true);
});

test('a coupon page that never reports a result is closed after a while, and the book is reloaded', async () => {
  // This page neither alerts nor leaves its address, so just the timer can end the wait.
  const silence = { body: '<p>', headers: { 'Content-Type': 'text/html' } };
  await host.store.answer({ path: '/coupon/issue' }, silence);
  await open();
  // Spying starts after the sheet is open, which leaves out the timers of its start. The real
  // `setTimeout` still runs.
  const wait = vi.spyOn(window, 'setTimeout');
  await coupon().click();
  await expect.poll(pageCount).toBe(1);
  expect(isBlocked()).toBe(true);
  // The hook's timer is found by its delay and called by hand, which spares the test the real
  // wait. It is already set at this point, because the hook starts it before it opens the page.
  const [giveUp] = wait.mock.calls.findLast(([, delay]) => delay === NETWORK_MS)!;
  (giveUp as () => void)();
  await expect.element(page.getByText(FAILED)).toBeVisible();
  await expect.poll(() => [isBlocked(), pageCount()]).toEqual([false, 0]);
  await expect.poll(async () => (await host.store.requests()).map(({ path }) => path)).toContain(`/v1/books/${BOOK}`);
});

test('no page is loaded for a coupon that the user already has or that has no address', async () => {
  const [first] = coupons;
  await open({
    coupons: [
      { ...first!, isDownloaded: true },
      { ...first!, link: '' },
    ],
  });
  // The coupon without an address shows nothing, so it is pressed first. The toast for the other
  // one then proves that both presses were handled.
  for (const index of [1, 0]) await page.getByTestId('coupon').nth(index).click();
  await expect.element(page.getByText('이미 다운로드 받은 쿠폰입니다.')).toBeVisible();
  // Neither press got as far as asking for a signed-in address.
  expect(host.calls('RNAccountManager').filter(({ method }) => method === 'getSsoProxy')).toEqual([]);
  expect([isBlocked(), pageCount(), await issues()]).toEqual([false, 0, []]);
});

test('a signed-out user has to sign in first, and then gets the pressed coupon', async () => {
  await host.user(null);
  // The user gives up the first login and completes the second.
  const answers = [null, 'reader'];
  host.answer('RNAccountManager', 'tryLogin', () => host.user(answers.shift()!));
  await open();
  await coupon().click();
  // The first answer is used up once the login has been asked for.
  await expect.poll(() => answers).toEqual(['reader']);
  await pause(PRESS_THROTTLE_MS);
  expect([isBlocked(), pageCount(), await issues()]).toEqual([false, 0, []]);
  await coupon().click();
  await expect.poll(isTaken).toBe(true);
  // The abandoned press must not issue the coupon later on, so there is exactly one request.
  expect(await issues()).toHaveLength(1);
});
