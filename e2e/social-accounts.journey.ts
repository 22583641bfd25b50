/*
 * Links and unlinks social accounts on the account settings screen, with the phone's dialogs and
 * the store both under the test's control. Linking takes two steps, a login on the platform and
 * then a connect request to the store, and the user can change or leave between them. The tests
 * check that each step happens once and for the right user. They read the button names for the
 * result, since a linked account offers to unlink and an unlinked one to link.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  answerPhone,
  back,
  events,
  expectHeld,
  holdStore,
  nativeCalls,
  openAccountSettings,
  openApp,
  openLink,
  openTab,
  pressAgain,
  storeRequests,
  waitInVain,
  webPage,
} from './phone';

/**
 * Without the exact match, '네이버 계정 연동' would also find '네이버 계정 연동 해제', and the two states couldn't
 * be told apart. A regular expression ignores this option, so those names carry their own anchor.
 */
const button = (page: Page, name: RegExp | string) => page.getByRole('button', { exact: true, name });
const linked = (page: Page, name: string) => button(page, `${name} 계정 연동 해제`);
const unlinked = (page: Page, name: string) => button(page, `${name} 계정 연동`);

const confirm = (page: Page) => pressAgain(page.getByText('확인', { exact: true }));

async function openAccount(page: Page) {
  await openApp(page, { user: 'reader' });
  await openAccountSettings(page);
  await expect(linked(page, '카카오')).toBeVisible();
}

test('a user opens the account settings with the password, and changes social accounts and the user id', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openTab(page, 'MY');
  await button(page, '내 정보').click();
  // Cancelling the password must leave the account settings closed, and a later press must ask for
  // it again.
  await answerPhone(page, '비밀번호 확인', '취소');
  await expect(page.getByText('내 정보 관리')).toHaveCount(0);
  await pressAgain(button(page, '내 정보'));
  await answerPhone(page, '비밀번호 확인', '확인');

  await unlinked(page, '네이버').click();
  await answerPhone(page, 'naver 로그인', /내 계정/);
  await expect(page.getByText('네이버 계정 연동이 완료되었습니다.')).toBeVisible();
  await linked(page, '카카오').click();
  await confirm(page);
  await expect(page.getByText('카카오 계정 연동이 해제되었습니다.')).toBeVisible();
  // Unlinking also resets the remembered login method, once and for this platform only.
  expect(await nativeCalls(page, 'RNSettingsManager', 'tryResetLastLoginMethod')).toEqual([['kakao']]);

  await button(page, /^아이디 변경/).click();
  await webPage(page).getByLabel('새 아이디').fill('new_bookmark');
  await webPage(page).getByRole('button', { name: '변경하기' }).click();
  await webPage(page).getByRole('button', { name: '닫기' }).click();
  await expect(page.getByText('new_bookmark')).toBeVisible();
  // The user id can be changed one time, so the button goes away with the change.
  await expect(button(page, /^아이디 변경/)).toHaveCount(0);
  // The reloaded profile shows both changes.
  await expect(linked(page, '네이버')).toBeVisible();
  await expect(unlinked(page, '카카오')).toBeVisible();

  // Another user hasn't entered a password, so the account settings close.
  await page.evaluate(() => window.host.user('returning'));
  await expect(page.getByText('내 정보 관리')).toHaveCount(0);
  await expect(button(page, '내 정보')).toBeVisible();
});

test('a social account linked to somebody else is refused, and a link stays if the store refuses to remove it', async ({ page }) => {
  await openAccount(page);
  await unlinked(page, '애플').click();
  await answerPhone(page, 'apple 로그인', /다른 독자/);
  await expect(page.getByText('이미 다른 아이디에 연동된 계정입니다.')).toBeVisible();
  await confirm(page);
  await expect(unlinked(page, '애플')).toBeVisible();

  // The connect answers stay as they are. Just the removal of the Google link is refused.
  await page.evaluate(() => window.host.store.answer({ path: '/api/social/google/disconnect' }, { status: 401 }));
  await linked(page, '구글').click();
  await confirm(page);
  await expect(page.getByText('SNS 연동 실패')).toBeVisible();
  await confirm(page);
  await expect(linked(page, '구글')).toBeVisible();
  // The link still exists, so the remembered login method must not be reset.
  expect(await nativeCalls(page, 'RNSettingsManager', 'tryResetLastLoginMethod')).toEqual([]);

  await pressAgain(linked(page, '구글'));
  await expect(page.getByText('구글 계정 연동을 해제하시겠습니까?')).toBeVisible();
  await back(page);
  await expect(page.getByText('구글 계정 연동을 해제하시겠습니까?')).toBeHidden();
  // Leaving the dialog with back counts as cancelling, also in the analytics.
  expect((await events(page)).map(([name]) => name)).toContain('account_settings_select_cancel_discnct');
});

test('a social account is linked only once, and only for the user who asked for it, even if the store is slow', async ({ page }) => {
  await openAccount(page);
  let release = await holdStore(page, { path: '/api/social/naver/connect' });
  await unlinked(page, '네이버').click();
  await answerPhone(page, 'naver 로그인', /내 계정/);
  // The platform login is done, but the store hasn't answered yet. Pressing again now must not
  // start a second login.
  await pressAgain(unlinked(page, '네이버'));
  await waitInVain(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The link is completed even though the user has left the screen, and the message still appears.
  await back(page);
  await release();
  await expect(page.getByText('네이버 계정 연동이 완료되었습니다.')).toBeVisible();
  expect(await nativeCalls(page, 'RNAccountManager', 'tryPlatformLogin')).toHaveLength(1);

  await openAccountSettings(page);
  release = await holdStore(page, { path: '/api/social/apple/connect' });
  await unlinked(page, '애플').click();
  await answerPhone(page, 'apple 로그인', /내 계정/);
  // The request must be on its way for the first user before the next one signs in, or the test
  // would miss the overlap.
  await expectHeld(page);
  await page.evaluate(() => window.host.user('newcomer'));
  await openTab(page, 'MY');
  await button(page, '내 정보').click();
  await answerPhone(page, '비밀번호 확인', '확인');
  await expect(page.getByText('firstsnow', { exact: true })).toBeVisible();
  await release();
  // Makes sure that the late answer has gone out, so that the check below can't pass too early.
  await expect.poll(() => storeRequests(page, '/api/social/apple/connect')).toHaveLength(1);
  await waitInVain(page);
  await expect(unlinked(page, '애플')).toBeVisible();

  // The next user isn't linked to the last user's social account.
  await unlinked(page, '애플').click();
  await expect(page.getByRole('dialog', { name: 'apple 로그인' })).toBeVisible();
  // The user changes while the platform's login dialog is open, so its answer belongs to nobody
  // who is still signed in.
  await page.evaluate(() => window.host.user('reader'));
  await expect(page.getByText('내 정보 관리')).toHaveCount(0);
  await answerPhone(page, 'apple 로그인', /내 계정/);
  // The app drops the login it can no longer use by logging out of the platform.
  await expect.poll(() => nativeCalls(page, 'RNAccountManager', 'tryPlatformLogout')).toEqual([['apple']]);
  // The single request is the one from the held link above, so the last login sent none.
  expect(await storeRequests(page, '/api/social/apple/connect')).toHaveLength(1);
});

test('a signed-out user who presses a social account signs in first, and then sees the linked accounts', async ({ page }) => {
  await openApp(page);
  await openLink(page, 'quvo://AccountSettings');
  await unlinked(page, '카카오').click();
  await answerPhone(page, '로그인', /책갈피/);
  await expect(linked(page, '카카오')).toBeVisible();
  // Signing in goes through the app's own login dialog. The press must not go on to link the
  // account that was chosen.
  expect(await nativeCalls(page, 'RNAccountManager', 'tryPlatformLogin')).toEqual([]);
});
