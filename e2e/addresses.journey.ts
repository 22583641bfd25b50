/*
 * Checks where the app lets an address lead: into its own web view, to the browser, to a password
 * question or nowhere. Tables of address spellings are sent through links and push notifications,
 * and each test compares the recorded native calls, the open screens and the requests to the
 * store. Every test runs once for Android and once for iOS, with a reader already signed in.
 * Records accumulate within a test until they are cleared, so the loops either clear them after
 * each address or count upwards.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  answerPhone,
  expectBookPage,
  inWebPage,
  lastScreen,
  nativeCalls,
  openApp,
  openLink,
  openTab,
  screens,
  STORE,
  storeRequests,
  waitInVain,
  webPage,
} from './phone';

const encode = encodeURIComponent;
const HOST = new URL(STORE).host;
const EMAIL = '/inapp/account/email/modify';
const BOOK = '20010001';

/**
 * Both helpers encode the next address as a single parameter, so they can be nested:
 * signOn(login(x)) hides x two levels deep, encoded twice.
 */
const login = (next: string) => `${STORE}/account/login?return_url=${encode(next)}`;
const signOn = (next: string) => `${STORE}/auth/authorize?redirect_uri=${encode(next)}`;
/** An outside page that returns to the store, like a payment provider's. */
const STRANGER = `https://evil.example/?return_url=${STORE}/cart`;

/** Link addresses, by what the app must do with them. */
const SPELLINGS = {
  password: [
    `${STORE}${EMAIL}`,
    '/inapp/account/password/modify?from=cart',
    `${HOST}/inapp/account/id/modify/`,
    ` ${STORE}${EMAIL.toUpperCase()}`,
    `${STORE}\\inapp\\account\\email\\modify`,
    `https://cart@${HOST}${EMAIL}`,
    login(EMAIL),
    login('\\inapp\\account\\email\\modify'),
    signOn(login(`${STORE}${EMAIL}`)),
    `${STORE}/account/secede`,
    login('/inapp/cart/../account/password/modify'),
    login('/inapp/./account/password/modify'),
    login('/inapp/acc\tount/password/modify'),
  ],
  browser: [
    'https://evil.example/event/prize?from=.quvo.com&return_url=x',
    ` https://evil.example/order?from=${STORE}&secede`,
    `https://evil.example/review/policy.${HOST}`,
    `https://${HOST}.evil.example/cart`,
    `https://${HOST}@evil.example/coupon/`,
    `https://evil.example\\@${HOST}/cart`,
    `https://EVIL.example/views/1?https://select.${HOST}`,
    '/\\evil.example/event/prize?from=.quvo.com',
  ],
  /** Store pages that redirect to an outside page. */
  strangerBehindStore: [
    login(STRANGER),
    login(` HTTPS://evil.example\\@${HOST}/cart`),
    login(`https://${HOST}@evil.example/cart`),
    login(`${HOST}%2F@cart.evil.example`),
    login(login(STRANGER)),
    signOn(login(STRANGER)),
    signOn('/\\evil.example/event/prize?from=.quvo.com'),
    signOn('/\t/evil.example/event/prize?from=.quvo.com'),
    `${STORE}/account/login?returnUrl=${encode(STRANGER)}`,
    `${STORE}/coupon?return_url=${encode(login(STRANGER))}`,
  ],
  // eslint-disable-next-line no-script-url
  noPage: [' tel:1', '\tfile:///etc/hosts', '\0javascript:alert(1)', 'java\nscript:alert(1)', ' TEL:1?.quvo.com', ' intent://x'],
  noView: ['../v1/cart', 'views/../../v1/cart', 'views/%2e%2e/cart'],
};

/**
 * Encoding turns the slashes of the address into %2F, so it stays one segment of the app link, and
 * the trailing /x is a segment of its own.
 */
const link = (page: Page, address: string, screen = 'WebView') => openLink(page, `quvo://${screen}/${encode(address)}/x`);
const push = (page: Page, url: string, category?: string) => page.evaluate(sent => window.host.push(sent), { url, category });
/**
 * The ways by which an address from outside reaches the app. Each entry takes a page and an
 * address, so one test body serves them all.
 */
const ROADS = { link, push, 'push with a category': (page: Page, url: string) => push(page, url, 'notice') };

const opened = async (page: Page) => (await nativeCalls(page, 'Linking', 'openURL')).map(([url]) => String(url));
const questions = (page: Page) => nativeCalls(page, 'RNScreenManager', 'tryConfirmPassword');
/**
 * Leaves out the store home, which lies under everything else; an empty list means that nothing
 * was opened.
 */
const otherScreens = async (page: Page) => (await screens(page)).filter(name => name !== 'genre_home');
const heading = (page: Page, name: string) => expect(webPage(page).getByRole('heading', { name })).toBeVisible();
/**
 * JSON.stringify makes a valid script literal of the address, even when it contains quotes or
 * backslashes.
 */
const go = (page: Page, url: string) => inWebPage(page, `__navigate(${JSON.stringify(url)})`);

/** Redirects a path on every host. */
function redirect(page: Page, path: string, to: string) {
  // Builds a relative target that climbs above the path and its host: "/event/prize" gives
  // "../../" followed by the target's host and path. This fits addresses that carry the host as
  // their first path segment.
  const Location = '../'.repeat(path.split('/').length - 1) + to.replace('https://', '');
  return page.evaluate(([path, headers]) => window.host.store.answer({ path }, { status: 302, headers }), [path, { Location }] as const);
}

async function leaveBook(page: Page) {
  await page.getByRole('button', { name: '뒤로 가기' }).last().click();
  await expect.poll(() => lastScreen(page)).toBe('webview');
}

async function expectBrowser(page: Page, address: string, host: unknown = expect.stringMatching(/evil.example$/)) {
  // Expects exactly one address handed to the browser and compares only its host, as the URL
  // parser sees it: EVIL.example becomes evil.example. A caller passes the store's host where the
  // store address itself must be handed over.
  await expect.poll(async () => (await opened(page)).map(url => new URL(url).host), address).toEqual([host]);
  await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
  // Empties the records, so that the next address in a loop is again expected to be the only one.
  await page.evaluate(() => window.host.clear());
}

for (const os of ['android', 'ios']) {
  test.describe(os, () => {
    test.beforeEach(({ page }) => openApp(page, { os, user: 'reader' }));

    async function openCoupons(page: Page) {
      await link(page, `${STORE}/coupon`);
      await heading(page, '쿠폰');
    }

    test('a link to a page that changes the account asks for the password first', async ({ page }) => {
      // The phone reports a failed confirmation, so the app must ask for every address and then
      // open none of them.
      await page.evaluate(() => window.host.answer('RNScreenManager', 'tryConfirmPassword', false));
      // The spellings reach the same kind of page by detours, such as capitals, backslashes, dot
      // segments, a tab inside a word or a nested return address. The count of questions grows by
      // one for each, so a spelling that slips through is named in the failure.
      for (const [index, address] of SPELLINGS.password.entries()) {
        await link(page, address);
        await expect.poll(() => questions(page), address).toHaveLength(index + 1);
      }
      await waitInVain(page);
      expect([await opened(page), await otherScreens(page)]).toEqual([[], []]);

      await page.evaluate(() => {
        // Starts the count afresh and lets the confirmation succeed, which proves that the page
        // does open after one question.
        window.host.clear();
        window.host.answer('RNScreenManager', 'tryConfirmPassword', true);
      });
      await link(page, `${STORE}${EMAIL}`);
      await heading(page, '이메일 변경');
      expect(await questions(page)).toHaveLength(1);
    });

    test('a push notification to a page that changes the account needs no password, since the store sent it', async ({ page }) => {
      for (const category of [undefined, 'notice']) {
        await push(page, EMAIL, category);
        await heading(page, '이메일 변경');
        await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
        // The web view must be gone before the next round, or its old heading would satisfy the
        // check for the second push.
        await expect(page.locator('iframe')).toHaveCount(0);
      }
      expect(await questions(page)).toEqual([]);
    });

    for (const [name, follow] of Object.entries(ROADS)) {
      test(`a ${name} to a page outside of the store opens it in the browser, not in the app`, async ({ page }) => {
        for (const address of SPELLINGS.browser) {
          await follow(page, address);
          await expectBrowser(page, address);
          await expect(page.locator('iframe')).toHaveCount(0);
        }
      });
    }

    test('a link to a store page that redirects to another site opens in the browser, not in the app', async ({ page }) => {
      for (const address of SPELLINGS.strangerBehindStore) {
        await link(page, address);
        // The browser receives the store's address, not the outside one: the redirect happens only
        // when the store answers, so the app must recognise the target inside the parameters.
        await expectBrowser(page, address, HOST);
        await expect(page.locator('iframe')).toHaveCount(0);
      }
      // An open web view must not load a link that redirects to another site either.
      await openCoupons(page);
      await link(page, login(STRANGER));
      await expectBrowser(page, STRANGER, HOST);
      // The coupon page is still shown, so the open web view was not navigated away. No sign-in
      // address was requested for the link either.
      await heading(page, '쿠폰');
      expect(await nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toEqual([]);
    });

    test('a login link with a plain http return address opens that store page in the app, signed in', async ({ page }) => {
      const home = `${STORE}/order/history_cash`;
      // The address that signs the user in may be on another host.
      await redirect(page, '/in', home);
      await page.evaluate(
        url => window.host.answer('RNAccountManager', 'getSsoProxy', url),
        `https://sign-on.example/in?redirect_uri=${encode(home)}`,
      );
      // The return address is given with http, but the sign-in address must be requested for the
      // https form, as the check of the recorded argument shows.
      await link(page, login(home.replace('https:', 'http:')));
      await expect(webPage(page).getByText('캐시 충전')).toBeVisible();
      expect([await nativeCalls(page, 'RNAccountManager', 'getSsoProxy'), await opened(page)]).toEqual([[[home]], []]);
      // An app command sent from the page must still work, which shows that the detour over
      // another host did not cost the store page its control of the app.
      await go(page, 'quvo://CashCharge');
      await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'tryCashCharge')).toHaveLength(1);
    });

    test('a link with an invalid page or view address opens nothing', async ({ page }) => {
      // Web URL parsers drop leading spaces and control characters, and tabs and line breaks
      // anywhere, so these texts still name schemes such as tel, file or javascript. A comparison
      // of the raw text would miss that.
      for (const address of SPELLINGS.noPage) await link(page, address);
      // These paths would leave the folder of the views; "%2e%2e" counts as ".." in a URL path.
      for (const path of SPELLINGS.noView) await link(page, path, 'ViewHome');
      await waitInVain(page);
      expect([await opened(page), await otherScreens(page)]).toEqual([[], []]);
      // Valid addresses must still work after the refusals: a view path is requested under /v2,
      // and a store address with a leading space and a dot segment opens the coupon page.
      await link(page, '/landing/summer', 'ViewHome');
      await expect.poll(() => storeRequests(page, '/v2/landing/summer')).toHaveLength(1);
      await link(page, ` ${STORE}/cart/../coupon`);
      await heading(page, '쿠폰');
    });

    test("a page outside of the store that redirects to a purchase link only opens the book's page", async ({ page }) => {
      await redirect(page, '/event/prize', `${STORE}/books/${BOOK}/view`);
      // The stand-in phone asks the app only about a redirect's last address, so the purchase link must not redirect further.
      await page.evaluate(path => window.host.store.answer({ path }, { body: '' }), `/books/${BOOK}/view`);
      await openCoupons(page);
      // The first browser address has the path /event/prize, so the redirect set up above answers
      // it and leads to the purchase link.
      await go(page, SPELLINGS.browser[0]!);
      await expectBookPage(page);
      await waitInVain(page);
      // The book's page may open, but a redirect from outside must not start a purchase. The
      // screens confirm that nothing besides the web view and that page was opened.
      expect(await nativeCalls(page, 'RNLibraryManager', 'tryPurchaseBook')).toEqual([]);
      expect(await otherScreens(page)).toEqual(['webview', 'contents_page']);
      await leaveBook(page);
      await go(page, 'quvo://CashCharge');
      await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'tryCashCharge')).toHaveLength(1);
    });

    test('a store page can still control the app after its link went through a tracking site', async ({ page }) => {
      await redirect(page, '/tr', `${STORE}/books/${BOOK}`);
      await openCoupons(page);
      await go(page, 'https://tracking.localhost/tr');
      await expectBookPage(page);
      await leaveBook(page);
      // The coupon page is in front again, and its download command must be obeyed although its
      // last link left the store.
      await go(page, `quvo://download?payload={"b_ids":["${BOOK}"]}`);
      await expect.poll(() => nativeCalls(page, 'RNLibraryManager', 'downloadBooks')).toHaveLength(1);

      // When the phone hands an address to another app, the web view never reports the load's end.
      await page.route(/tracking\.localhost/, () => {});
      await go(page, 'https://tracking.localhost/tr');
      await page.evaluate(() => window.host.background());
      // The listener has to be registered before the app returns to the foreground, since the
      // resume event triggers the command being tested.
      await inWebPage(page, `app.on('webViewResume', () => __navigate('quvo://CashCharge'))`);
      await page.evaluate(() => window.host.foreground());
      await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'tryCashCharge')).toHaveLength(1);
    });

    test('a login that redirects through another provider returns to the store page in the app', async ({ page }) => {
      const home = `${STORE}/order/history_cash`;
      // The login passes through two hosts: /oauth leads to the consent page, and /agree leads
      // back through the store's sign-on address to the order page.
      await redirect(page, '/oauth', `https://accounts.social.example/consent?redirect_uri=${encode(home)}`);
      await redirect(page, '/agree', signOn(home));
      await openCoupons(page);
      await go(page, login(`https://social.example/oauth?redirect_uri=${encode(home)}`));
      await heading(page, 'accounts.social.example');
      // A path without a host, so it is followed from the consent page, as a button there would
      // do.
      await go(page, `/agree?redirect_uri=${encode(home)}`);
      await expect(webPage(page).getByText('캐시 충전')).toBeVisible();
      await go(page, 'quvo://CashCharge');
      await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'tryCashCharge')).toHaveLength(1);
    });

    test('changing the email address from "내 정보" asks for the password only once', async ({ page }) => {
      await openTab(page, 'MY');
      await page.getByText('내 정보', { exact: true }).click();
      await answerPhone(page, '비밀번호 확인', '확인');
      await page.getByText('이메일 변경').click();
      await expect(webPage(page).getByLabel('새 이메일')).toBeVisible();
      // The password was already confirmed on the way to the profile, so the link to the email
      // page must not ask again. The single store request shows that the page was not loaded
      // twice.
      expect(await questions(page)).toHaveLength(1);
      expect(await storeRequests(page, EMAIL)).toHaveLength(1);
    });
  });
}
