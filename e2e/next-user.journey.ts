/*
 * Races an account change against work that the first user started, and checks that its late
 * result doesn't reach the next user. The table's entries carry out the first user's steps and
 * bring in the next user while an answer is held back or a dialog is closing. A shared loop turns
 * them into tests, which search the recorded store requests and native calls for an unwanted
 * pattern. Two separate tests cover web pages that the last user left open, and judge by what is
 * on the screen. Where an answer is held, it has to be released after the account change, or there
 * is no race.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  answerPhone,
  back,
  expectHeld,
  holdAnswers,
  holdStore,
  inWebPage,
  nativeCalls,
  openAccountSettings,
  openApp,
  openBook,
  openLink,
  openTab,
  pressAgain,
  pressBookRow,
  STORE,
  waitInVain,
  webPage,
} from './phone';

/**
 * Takes the last match because a dialog's button can share its name with a button on the screen
 * below it. '삭제', for example, first asks for the deletion and then confirms it.
 */
const press = (page: Page, name: string) => pressAgain(page.getByRole('button', { name, exact: true }).last());

/** Signs the next user in at once, so that nothing else can happen in between. */
const SIGN_IN = `{
  const user = { id: 'next', idx: 7 };
  host.answer('RNAccountManager', 'getUser', user);
  host.emit('RNAccountManager', 'accountChanged', { user, isUserChanged: true });
}`;

/** Confirms a dialog. The next user is signed in before it has faded out. */
const confirmTooLate = (page: Page, name: string) =>
  page
    .getByRole('button', { name, exact: true })
    .last()
    .evaluate((button: HTMLElement, signIn) => {
      // The click and the sign-in run in one browser task. With two separate Playwright calls the
      // dialog could finish closing in between, and its action would still belong to the first
      // user.
      button.click();
      // The script comes in as an argument because this callback runs in the browser, where the
      // constants of this module don't exist.
      window.eval(signIn);
    }, SIGN_IN);

/**
 * Needs its own round trip to the browser, so it suits the cases in which a held answer keeps the
 * race open for as long as necessary.
 */
const changeUser = (page: Page) => page.evaluate(() => window.host.user('newcomer'));

/**
 * `act` has to finish with the next user signed in and any held answer released, because the
 * search for `unwanted` follows directly.
 */
interface Case {
  name: string;
  /** What the first user pressed, until the next user is signed in. */
  act: (page: Page) => Promise<unknown>;
  /** The request or native call that must not follow. */
  unwanted: RegExp;
}

const CASES: Case[] = [
  {
    name: 'a social account is not unlinked from the next user',
    async act(page) {
      await openApp(page, { user: 'reader' });
      await openAccountSettings(page);
      const release = await holdAnswers(page, 'RNAccountManager', 'tryPlatformLogout');
      await press(page, '카카오 계정 연동 해제');
      await press(page, '확인');
      // Waits until the native call is pending. If the user changed sooner, the change could
      // overtake the confirmation, and the case would pass without having reached the critical
      // moment.
      await expect.poll(() => nativeCalls(page, 'RNAccountManager', 'tryPlatformLogout')).toHaveLength(1);
      await changeUser(page);
      await release();
    },
    unwanted: /kakao\/disconnect/,
  },
  {
    name: 'the next user is not asked to buy a book that a push notification opened',
    async act(page) {
      await openApp(page, { user: 'reader' });
      const book = EXAMPLE_BOOKS.fantasySeries;
      const release = await holdStore(page, { path: `/v1/books/${book}` });
      await page.evaluate(url => window.host.push({ category: 'notice', url }), `${STORE}/books/${book}/view`);
      await expectHeld(page);
      await changeUser(page);
      await release();
      // Shows that the released book data did arrive. Otherwise a page that failed to open would
      // also explain why no purchase was offered.
      await expect(page.getByTestId('bookPageList')).toBeVisible();
    },
    unwanted: /tryPurchaseBook/,
  },
  {
    name: "an adults-only episode doesn't open for the next user",
    async act(page) {
      await openBook(page, EXAMPLE_BOOKS.mixedEpisodes);
      // Set up before the episode is pressed, so that the ownership request after the login can't
      // slip through. The press is then still unfinished when the user changes.
      const release = await holdStore(page, { service: 'graphql', path: 'Ownerships' });
      await pressBookRow(page, '3화');
      await answerPhone(page, '로그인', /책갈피/);
      await expectHeld(page);
      await changeUser(page);
      await release();
    },
    unwanted: /downloadBook|tryPurchaseBook|tryOpenBook/,
  },
  {
    name: "the next user's notifications stay unread",
    async act(page) {
      await openApp(page, { user: 'reader' });
      const release = await holdStore(page, { service: 'graphql', path: 'Notifications' });
      await openTab(page, '알림');
      await expectHeld(page);
      // Screens switch to the next user in an idle callback. Without idle callbacks the response arrives first.
      await page.evaluate(() => {
        // Returns a handle but schedules nothing, so idle work requested from here on doesn't run
        // in this page.
        window.requestIdleCallback = () => 0;
      });
      await changeUser(page);
      await release();
      // The response must have been rendered, or the missing read request would prove nothing.
      await expect(page.getByText('쿠폰이 도착했어요').first()).toBeVisible();
    },
    unwanted: /ReadNotifications/,
  },
  {
    name: "the next user's followed titles are not deleted",
    async act(page) {
      await openApp(page, { os: 'ios', tab: 'Library', user: 'reader' });
      await page.getByTestId('library-tab-3').click();
      await press(page, '편집');
      await page.getByRole('checkbox').filter({ hasText: '전체 선택' }).click();
      await press(page, '삭제');
      // The count shows that selecting everything took effect. With an empty selection there would
      // be nothing to delete, and the case would pass for the wrong reason.
      await expect(page.getByText(/^선택한 36개/)).toBeVisible();
      await confirmTooLate(page, '삭제');
    },
    unwanted: /RemoveUserInterestBook/,
  },
  {
    name: "the next user doesn't block the writer of a comment",
    async act(page) {
      await openApp(page, { os: 'ios', user: 'reader' });
      await openLink(page, 'quvo://SerialEpisodeComments/20010005');
      await press(page, '차단');
      await expect(page.getByText(/차단하시겠습니까/)).toBeVisible();
      await confirmTooLate(page, '차단');
    },
    unwanted: /screen-writer/,
  },
  {
    name: "a whole series is not added to the next user's cart",
    async act(page) {
      // The first user is the one that `changeUser` would sign in, so that helper couldn't bring
      // about a change here. `confirmTooLate` signs in a different account.
      await openBook(page, EXAMPLE_BOOKS.romanceSeries, { os: 'ios', user: 'newcomer' });
      await page.getByText('선택 구매', { exact: true }).last().click();
      await page.getByText('소장', { exact: true }).last().click();
      await page
        .getByText(/^전체 선택/)
        .last()
        .click();
      await press(page, '카트');
      await expect(page.getByText('전권 카트 담기')).toBeVisible();
      await confirmTooLate(page, '확인');
    },
    unwanted: /\/v2\/cart/,
  },
  {
    name: 'the next user stays signed in when a page reports late that the account was deleted',
    async act(page) {
      await openApp(page, { user: 'reader' });
      await openLink(page, `quvo://WebView/${encodeURIComponent(`${STORE}/coupon`)}`);
      await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
      await inWebPage(page, `__navigate('${STORE}/account/secede')`);
      await expect(webPage(page).getByRole('button', { name: '탈퇴하기' })).toBeVisible();
      // One evaluated string keeps other tasks from running between the sign-in and the page's
      // message. `SIGN_IN` is a block, so its `user` constant stays local and more code can follow
      // it. The frame's own `eval` is used because `app` belongs to the web page, not to the app
      // around it.
      await page.evaluate(`${SIGN_IN} frames[frames.length - 1].eval("app.send('secedeSuccess')")`);
    },
    unwanted: /didSecede/,
  },
];

for (const { name, act, unwanted } of CASES) {
  test(name, async ({ page }) => {
    await act(page);
    // An absence can't be polled for, as such a check succeeds at once. The pause gives a late
    // request the time to appear.
    await waitInVain(page);
    const done = await page.evaluate(async () => [...(await window.host.store.requests()), ...window.host.calls()]);
    // Matches the JSON text of an entry, so a pattern can hit a path, a name or an argument.
    // Comparing the matches with an empty list prints the offending entries on failure. The
    // patterns must not get the `g` flag, with which `test` would carry its position over from one
    // entry to the next.
    expect(done.map(entry => JSON.stringify(entry)).filter(entry => unwanted.test(entry))).toEqual([]);
  });
}

test("a page of the last user's coupons is hidden at once, and closes if the next login is cancelled", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://WebView/${encodeURIComponent(`${STORE}/coupon`)}`);
  const heading = webPage(page).getByRole('heading', { name: '쿠폰' });
  await expect(heading).toBeVisible();
  const Location = 'account/login?return_url=/coupon';
  const release = await holdStore(page, { path: '/coupon' }, { status: 302, headers: { Location } });
  await page.evaluate(() => window.host.user(null));
  // Has to be checked before the release. It shows that the sign-out itself hides the page, and
  // not the redirect that replaces it.
  await expect(heading).toBeHidden();
  await release();
  await answerPhone(page, '로그인', '취소');
  await expect(page.locator('iframe')).toHaveCount(0);
});

test("the next user doesn't find a page of the last one that was still loading below another screen", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const release = await holdStore(page, { path: '/coupon' });
  await openLink(page, `quvo://WebView/${encodeURIComponent(`${STORE}/coupon`)}`);
  await expectHeld(page);
  // Puts another screen on top while the coupon page is still waiting for its response, so the
  // user change has to clean up a page that is out of sight.
  await openLink(page, 'quvo://CustomerCenter');
  await expect(page.getByText('공지사항')).toBeVisible();
  await changeUser(page);
  await release();
  await back(page);
  await expect(page.getByText('공지사항')).toHaveCount(0);
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '뒤로 가기' })).toHaveCount(0);
});
