/*
 * Exercises the MY tab as a user would: signing in and out, charging cash, opening pages of the
 * store, and switching settings. The simulated host supplies dialogs, connection state and users,
 * while helpers hold back or fail single answers to create slow or broken conditions. Tests with
 * held answers follow a fixed order: hold, press, move on, release, and then check that the late
 * answer changed nothing. Balances and counts belong to the chosen test user, so their numbers
 * depend on the steps before.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  answerPhone,
  back,
  events,
  holdAnswers,
  holdSignedInAddresses,
  holdStore,
  nativeCalls,
  nextAnswer,
  openApp,
  openTab,
  pressAgain,
  selectedTab,
  steerBeforeStart,
  waitInVain,
  webPage,
} from './phone';

/**
 * Selects the request for the balance alone, so that it can fail while the other counts still
 * load.
 */
const WALLET = { service: 'web', path: '/api/users/me/wallet' } as const;

/**
 * The parameters go to openApp unchanged; the tab must be selected before a test starts to press
 * anything on it.
 */
async function openMyPage(page: Page, parameters: Record<string, string> = {}) {
  await openApp(page, parameters);
  await openTab(page, 'MY');
  await expect(selectedTab(page)).toHaveText('MY');
}

const button = (page: Page, name: string) => page.getByRole('button', { exact: true, name });
/**
 * Lists what was pressed on the tab by event name, leaving out the events of the tab bar that
 * share the prefix.
 */
const chosen = async (page: Page) =>
  (await events(page)).map(([name]) => name).filter(name => name.startsWith('zedare_') && !name.endsWith('tab_bar'));

test('a user signs in, charges cash, looks at the balance and the wish list, and signs out', async ({ page }) => {
  await openMyPage(page);
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();

  await button(page, '로그인').click();
  await answerPhone(page, '로그인', '취소');
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();
  await pressAgain(button(page, '로그인'));
  await answerPhone(page, '로그인', /책갈피/);
  await expect(page.getByText('boo*********')).toBeVisible();
  for (const text of ['쿠보캐시 12,400원', '쿠보포인트 3,250원', '쿠폰 4개', '카트 5개', '위시리스트 14개']) {
    await expect(button(page, text)).toBeVisible();
  }

  await button(page, '쿠보캐시 충전').click();
  await answerPhone(page, '캐시 충전', '취소');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await pressAgain(button(page, '쿠보캐시 충전'));
  await answerPhone(page, '캐시 충전', /30,000원/);
  // The balance of 12,400 plus the charged 30,000 gives 42,400, and the page that opens must show
  // the same amount.
  await button(page, '쿠보캐시 42,400원').click();
  await expect(webPage(page).getByText('42,400원')).toBeVisible();
  await back(page);

  await button(page, '위시리스트 14개').click();
  await webPage(page).getByRole('button', { name: /삭제$/ }).first().click();
  // One of the 14 wishes was removed. After the page closes, the tab must show 13 as well, so it
  // may not keep its earlier count.
  await expect(webPage(page).getByRole('button', { name: /삭제$/ })).toHaveCount(13);
  await button(page, '닫기').click();
  await expect(button(page, '위시리스트 13개')).toBeVisible();

  await button(page, '로그아웃').click();
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();
  await expect(button(page, '쿠보캐시 충전')).toHaveCount(0);
});

test('the MY tab shows the next user nothing of the last one, and works when the balance fails to load', async ({ page }) => {
  await openMyPage(page, { user: 'reader' });
  await expect(button(page, '쿠보캐시 12,400원')).toBeVisible();
  await page.evaluate(match => window.host.store.answer(match, { status: 500 }), WALLET);
  // Changes the user without a logout in between, while the balance cannot load.
  await page.evaluate(() => window.host.user('unverified'));
  await expect(page.getByText('daw*****')).toBeVisible();
  // The balance falls back to 0 and must not remain at the 12,400 of the last user.
  await expect(button(page, '쿠보캐시 0원')).toBeVisible();
  await expect(button(page, '위시리스트 3개')).toBeVisible();

  await page.evaluate(() => window.host.store.reset());
  // The app requests feature flags when it goes to the background.
  const isKnown = page.waitForRequest(/\/v2\/feature-flag$/);
  // The wait for the flags was set up before this call, since a request sent at once would
  // otherwise be missed.
  await page.evaluate(() => window.host.background());
  await isKnown;
  await page.evaluate(() => window.host.foreground());
  // Coming back to the foreground must load the balance that failed before.
  await expect(button(page, '쿠보캐시 5,000원')).toBeVisible();

  // This user has only a social account, and no password yet.
  await button(page, '내 정보').click();
  await expect(page.getByRole('region', { name: '비밀번호 설정' })).toBeVisible();
  await webPage(page).getByLabel('새 비밀번호').fill('dawn moon');
  await webPage(page).getByRole('button', { name: '변경하기' }).click();
  await webPage(page).getByRole('button', { name: '닫기' }).click();
  // The same button now leads to the password prompt, because the user has just set a password.
  await pressAgain(button(page, '내 정보'));
  await answerPhone(page, '비밀번호 확인', '확인');
  await expect(page.getByText('내 정보 관리')).toBeVisible();
});

test("the user's balance and counts load once the phone is online", async ({ page }) => {
  // The phone has to be offline before the app starts, so that the first load cannot succeed.
  await steerBeforeStart(page, host => host.online(false));
  await openMyPage(page, { channel: 'one', user: 'reader' });
  await expect(button(page, '쿠보캐시 0원')).toBeVisible();
  await expect(page.getByLabel('포인트 2배')).toHaveCount(0);
  await page.evaluate(() => window.host.online(true));
  await expect(page.getByLabel('포인트 2배')).toBeVisible();
  for (const text of ['쿠보캐시 12,400원', '카트 5개', '위시리스트 14개']) await expect(button(page, text)).toBeVisible();
});

test('pressing twice while the store is slow opens one page, and none after the user has gone to another tab', async ({ page }) => {
  await openMyPage(page, { user: 'reader' });
  await expect(button(page, '쿠폰 4개')).toBeVisible();
  // Holds one answer only, so later requests on the same path pass through normally.
  let release = await holdStore(page, { path: 'Me' }, { times: 1 });
  await button(page, '쿠폰 4개').click();
  await pressAgain(button(page, '쿠폰 4개'));
  await release();
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
  await back(page);
  // One step back leaves no page behind, so the two presses opened a single one.
  await expect(page.locator('iframe')).toHaveCount(0);

  release = await holdStore(page, { path: 'Me' }, { times: 1 });
  // Set up before the press, so that the answer cannot slip by; it is awaited after the release,
  // when the app can react to it.
  const answered = nextAnswer(page, 'query Me');
  await button(page, '쿠폰 4개').click();
  await openTab(page, '검색');
  await expect(selectedTab(page)).toHaveText('검색');
  await release();
  await answered;
  await waitInVain(page);
  await expect(selectedTab(page)).toHaveText('검색');
  // Of three presses so far one is reported: neither the repeated press nor the one abandoned for
  // another tab counts.
  expect(await chosen(page)).toEqual(['zedare_select_coupon']);

  // The address that signs the user in may be slow too.
  const releaseAddress = await holdSignedInAddresses(page);
  await openTab(page, 'MY');
  await button(page, '쿠폰 4개').click();
  // The first call belongs to the page opened at the beginning and the second to this press. The
  // abandoned press asked for no address.
  await expect.poll(() => nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toHaveLength(2);
  await openTab(page, '검색');
  await expect(selectedTab(page)).toHaveText('검색');
  await releaseAddress();
  await waitInVain(page);
  await expect(page.locator('iframe')).toHaveCount(0);

  // The advertising state, a part of the cart's address, may be slow too.
  const releaseState = await holdAnswers(page, 'RNAnalyticsManager', 'getAdvertisingState', { id: '' });
  const asked = async () => (await nativeCalls(page, 'RNAnalyticsManager', 'getAdvertisingState')).length;
  // The state may have been requested earlier in the test, so the press is recognised by a rise
  // above this number.
  const before = await asked();
  await openTab(page, 'MY');
  await page.getByRole('button', { name: /^카트/ }).click();
  await expect.poll(asked).toBeGreaterThan(before);
  await openTab(page, '검색');
  await expect(selectedTab(page)).toHaveText('검색');
  await releaseState();
  await waitInVain(page);
  await expect(page.locator('iframe')).toHaveCount(0);

  // The logout works even if the store never responds.
  await holdStore(page, { path: 'Me' });
  // The hold set just above is never released, so the logout cannot depend on that answer.
  await openTab(page, 'MY');
  await button(page, '로그아웃').click();
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();
});

test('a user sets up automatic cash charging, and cancels it again', async ({ page }) => {
  await openMyPage(page, { os: 'ios', user: 'reader' });
  await button(page, '자동충전').click();
  await answerPhone(page, '잔액 기준 자동충전', /10,000원/);
  // The old balance of 12,400 plus the 10,000 of the automatic charge gives 22,400.
  await expect(button(page, '쿠보캐시 22,400원')).toBeVisible();
  // Names are matched exactly, so the button for managing the charge does not count as this one.
  await expect(button(page, '자동충전')).toHaveCount(0);
  await button(page, '자동충전 관리').click();
  await answerPhone(page, '잔액 기준 자동충전', '해지하기');
  await expect(button(page, '자동충전')).toBeVisible();
  // Setting up and cancelling go through the same call with the same arguments; the choice is made
  // in the host's dialog.
  expect(await nativeCalls(page, 'RNScreenManager', 'tryAutoCharge')).toEqual([
    ['balance', {}],
    ['balance', {}],
  ]);
});

test('the full-edition mode can be switched only while the phone is online', async ({ page }) => {
  await openMyPage(page, { channel: 'one' });
  const mode = page.getByRole('switch', { name: '완전판 모드' });
  await expect(mode).toBeChecked();
  await page.evaluate(() => window.host.online(false));
  // This press must change nothing except to show the notice about the missing connection.
  await mode.click();
  await expect(page.getByText('오프라인 상태입니다.')).toBeVisible();
  await page.getByText('확인', { exact: true }).click();
  await expect(mode).toBeChecked();
  await page.evaluate(() => window.host.online(true));
  await mode.click();
  await expect(page.getByText('완전판 모드가 해제되었습니다.')).toBeVisible();
  await expect(mode).not.toBeChecked();
  // The row takes a press on the switch itself.
  const { width, height } = (await mode.boundingBox())!;
  // A click lands in the middle by default. This one lands 30 from the right edge: in a row 390
  // wide, at x 360.
  await mode.click({ position: { x: width - 30, y: height / 2 } });
  await expect(mode).toBeChecked();
  // Three presses took place online and offline combined with the first refused, and only the two
  // that switched the mode are reported.
  expect(await chosen(page)).toEqual(['zedare_toggle_zelkan', 'zedare_toggle_zelkan']);
});

test('the status bar above the MY tab is transparent in the light and the dark theme', async ({ page }) => {
  await openApp(page, { tab: 'ZeDare' });
  // Earlier styles may have been set during the start, so only the latest call counts.
  const statusBar = async () => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1);
  await expect.poll(statusBar).toEqual(['dark', 0]);
  await page.evaluate(() => window.host.theme('dark'));
  // The style is the opposite of the theme, "light" on dark and "dark" on light, while the second
  // value stays 0 in both.
  await expect.poll(statusBar).toEqual(['light', 0]);
});
