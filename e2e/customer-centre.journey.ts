import { expect, type Page, test } from '@playwright/test';
import {
  answerPhone,
  back,
  expectHeld,
  holdStore,
  inWebPage,
  lastScreen,
  nativeCalls,
  openApp,
  openLink,
  openTab,
  selectedTab,
  STORE,
  waitInVain,
  webPage,
} from './phone';

const WRONG_SENDERS = [
  { url: 'https://evil.example/?return_url=quvo.com/event', text: '상점 밖에' },
  { url: `https://help.${new URL(STORE).host}/support/home`, text: '자주 묻는 질문' },
];

const follow = (page: Page, url: string) => inWebPage(page, `__navigate('${url}')`);

/** Opens the account deletion from a web page, in its own screen. */
async function openDeletion(page: Page) {
  await openLink(page, `quvo://WebView/${encodeURIComponent(`${STORE}/coupon`)}`);
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible({ timeout: 20_000 });
  await follow(page, `${STORE}/account/secede`);
  await expect.poll(() => lastScreen(page), { timeout: 20_000 }).toBe('secede_webview');
  await expect(webPage(page).getByRole('button', { name: '탈퇴하기' })).toBeVisible({ timeout: 20_000 });
}

const deletions = (page: Page) => nativeCalls(page, 'RNAccountManager', 'didSecede');

test('deleting an account removes its data from the phone, and the account can never sign in again', async ({ page }) => {
  const stored = () => page.evaluate(() => JSON.stringify(window.host.storage()));
  await openApp(page, { user: 'reader' });
  await openTab(page, '검색');
  const field = page.getByPlaceholder('제목, 작가, 출판사 검색');
  await field.fill('첫사랑');
  const exclude = page.getByRole('switch', { name: '성인 제외' });
  await exclude.click();
  await field.press('Enter');
  await expect.poll(stored).toMatch(/첫사랑.*1024071|1024071.*첫사랑/);
  await openDeletion(page);
  await webPage(page).getByRole('button', { name: '탈퇴하기' }).dblclick();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(selectedTab(page)).toHaveText('홈');
  expect(await deletions(page)).toHaveLength(1);
  expect(await stored()).not.toMatch(/첫사랑|1024071|is_verified_adult/);
  await openTab(page, '검색');
  await field.click();
  await expect(page.getByText('첫사랑')).toHaveCount(0);
  await expect(page.getByText(/bookmark_ham/)).toHaveCount(0);

  await openTab(page, 'MY');
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();
  await expect(page.getByText('boo*********')).toHaveCount(0);
  await page.getByRole('button', { name: '로그인', exact: true }).click();
  await expect(page.getByRole('dialog').getByRole('button', { name: /책갈피/ })).toHaveCount(0);
  await answerPhone(page, '로그인', '취소');
  expect(await page.evaluate(() => window.host.user('reader'))).toBe(false);

  // This is the phone's own choice, not the account's.
  await page.reload();
  await openTab(page, '검색');
  await field.fill('겨울');
  await expect(exclude).toBeChecked();
});

test('a user who leaves the screen while the account is being deleted is signed out too', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openDeletion(page);
  const release = await holdStore(page, { method: 'POST', path: '/account/secede' });
  await webPage(page).getByRole('button', { name: '탈퇴하기' }).click();
  await expect(webPage(page).getByRole('button', { name: '취소' })).toBeDisabled();
  await expectHeld(page);
  for (const left of [1, 0]) {
    await back(page);
    await expect(page.locator('iframe')).toHaveCount(left);
  }
  await release();
  await expect.poll(async () => (await page.evaluate(() => window.host.store.users())).some(({ name }) => name === 'reader')).toBe(false);
  await openTab(page, 'MY');
  await expect(page.getByText('로그인이 필요합니다.')).toBeVisible();
  expect(await deletions(page)).toEqual([]);
});

test("only pages of the store's own site can report that an account was deleted", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openDeletion(page);
  for (const { url, text } of WRONG_SENDERS) {
    await follow(page, url);
    await expect(webPage(page).getByText(text)).toBeVisible();
    await inWebPage(page, `app.send('secedeSuccess')`);
  }
  await waitInVain(page);
  expect(await deletions(page)).toEqual([]);
  expect(await lastScreen(page)).toBe('secede_webview');
});

test('the app and the settings of its lock open only with the passcode', async ({ page }) => {
  const enter = async (code: string) => {
    await page.getByLabel('암호', { exact: true }).fill(code);
    await page.keyboard.press('Enter');
  };
  const settings = page.getByText('잠금 범위');
  const lock = page.getByRole('form', { name: '앱 잠금' });
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://PasscodeLockSettings');
  await enter('1234');
  await expect(settings).toBeVisible();
  await page.getByRole('switch', { name: '앱 잠금' }).click();
  await expect(page.getByRole('switch', { name: '앱 잠금' })).toBeChecked();

  // After the app is unlocked, the link to the lock settings asks for the passcode again.
  await page.evaluate(() => window.host.link('quvo://PasscodeLockSettings', 'launch'));
  await page.reload();
  await expect(lock).toBeVisible({ timeout: 20_000 });
  await enter('9999');
  await expect(lock.getByRole('status')).toContainText('암호가 다릅니다');
  await enter('1234');
  await expect(lock).toHaveCount(0);
  await expect(page.getByRole('dialog', { name: '암호 입력' })).toBeVisible();
  await expect(settings).toHaveCount(0);
  await enter('1234');
  await expect(settings).toBeVisible();

  await page.getByRole('button', { name: '잠금 설정 초기화' }).dblclick();
  await answerPhone(page, '암호 잠금 초기화', '초기화');
  await expect(settings).toHaveCount(0);
  await expect(selectedTab(page)).toHaveText('홈');
  await back(page);
  await page.evaluate(() => window.host.foreground());
  await expect(lock).toHaveCount(0);
});
