/*
 * Changes settings as a user would and checks both the screen and the calls that the app makes to
 * the phone's native modules. The last `syncSettings` call shows what the app hands over to be
 * kept, and opening the app again shows what it reads back. The tests also cover native answers
 * that fail, come late or are cancelled, since the app must not act on these as if they were a
 * normal consent.
 */
import { expect, type Page, test } from '@playwright/test';
import { answerPhone, back, holdAnswers, nativeCalls, openAccountSettings, openApp, openLink, screens, waitInVain } from './phone';

const row = (page: Page, role: 'button' | 'radio' | 'switch', name: string | RegExp) => page.getByRole(role, { name });
/**
 * The same text can be on several open screens, so this takes the last match.
 */
const textColour = (page: Page, text: string) =>
  page
    .getByText(text, { exact: true })
    .last()
    .evaluate(element => getComputedStyle(element).color);
/**
 * Each call carries the settings as its first argument. The result is undefined as long as nothing
 * has been synced.
 */
const kept = async (page: Page) => (await nativeCalls(page, 'RNSettingsManager', 'syncSettings')).at(-1)?.[0];

async function openSettings(page: Page, parameters: Record<string, string> = {}) {
  await openApp(page, { user: 'reader', ...parameters });
  await openLink(page, 'quvo://Settings');
  await expect(page.getByText('앱 설정')).toBeVisible();
}

test('changed settings apply to the phone and the open screens at once, and are kept after a restart', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // This screen is opened before the settings so that its text can be watched underneath them when
  // the theme changes.
  await openLink(page, 'quvo://ZeDare');
  await expect(row(page, 'button', '고객센터')).toBeVisible();
  const lightText = await textColour(page, '고객센터');
  await openLink(page, 'quvo://Settings');
  await row(page, 'radio', '다크 모드').click();
  await expect.poll(() => textColour(page, '고객센터')).not.toBe(lightText);
  await expect.poll(async () => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1)?.[0]).toBe('light');

  const switches = ['표지 이미지 가리기', '읽고 있는 작품 바로 열기', '읽던 페이지 자동 동기화', '독서노트 자동 동기화', '소프트키 숨기기'];
  // Holds the state each switch should have after its click, in the order of `switches`, for the
  // comparison after the restart. Using the opposite of the current state avoids relying on the
  // defaults.
  const states: boolean[] = [];
  for (const name of switches) {
    const before = await row(page, 'switch', name).isChecked();
    states.push(!before);
    await row(page, 'switch', name).click();
    await expect(row(page, 'switch', name)).toBeChecked({ checked: !before });
  }
  await row(page, 'button', /사용자 글꼴 설정/).click();
  await answerPhone(page, '글꼴 선택', 'NanumMyeongjo.ttf');
  await expect(page.getByText('현재: NanumMyeongjo.ttf')).toBeVisible();
  // Cancelling keeps the current font.
  await row(page, 'button', /사용자 글꼴 설정/).click();
  await answerPhone(page, '글꼴 선택', '취소');
  await expect(page.getByText('현재: NanumMyeongjo.ttf')).toBeVisible();
  expect(await kept(page)).toMatchObject({ customFontFileNameOnViewer: 'NanumMyeongjo.ttf', themeMode: 'dark' });

  await openSettings(page);
  // Checking the final theme isn't enough, since a white background could be set briefly before
  // the stored theme is applied.
  const backgrounds = await nativeCalls(page, 'RNScreenManager', 'setRootViewBackground');
  expect(backgrounds, 'no light screen flashes up at the start').not.toContainEqual(['#ffffffff']);
  await expect(row(page, 'radio', '다크 모드')).toBeChecked();
  for (const [index, name] of switches.entries()) await expect(row(page, 'switch', name)).toBeChecked({ checked: states[index] });
  await expect(page.getByText('현재: NanumMyeongjo.ttf')).toBeVisible();
});

test('the lock settings open only after the passcode check, and not once the user has left the screen', async ({ page }) => {
  await openSettings(page);
  const lock = row(page, 'button', '잠금 설정');
  // The first check fails. The button must stay usable afterwards, and the lock settings must stay
  // closed.
  await page.evaluate(() =>
    window.host.answer('RNSettingsManager', 'tryVerifyOrSetupPasscode', () => Promise.reject(new Error('No answer'))),
  );
  await lock.click();
  // With the answer held, the second of the next two presses comes while a check is still running.
  const release = await holdAnswers(page, 'RNSettingsManager', 'tryVerifyOrSetupPasscode', true);
  await lock.click();
  await lock.click();
  await back(page);
  await expect(lock).toHaveCount(0);
  await release();
  await waitInVain(page);
  // One call is the failed check, and the other serves both presses made during the hold.
  expect(await nativeCalls(page, 'RNSettingsManager', 'tryVerifyOrSetupPasscode')).toHaveLength(2);
  // The check succeeded, but only after the user had gone back, so its result must no longer open
  // a screen.
  expect(await screens(page)).not.toContain('lock_settings');

  await openLink(page, 'quvo://Settings');
  await lock.click();
  await expect.poll(() => screens(page)).toContain('lock_settings');
});

test('an app lock that was reset stays off when other settings change afterwards', async ({ page }) => {
  await openSettings(page);
  await row(page, 'button', '잠금 설정').click();
  await page.getByLabel('암호', { exact: true }).fill('1234');
  await page.getByRole('button', { name: '확인', exact: true }).click();
  const downloadsOnly = row(page, 'switch', '다운로드된 작품만 보기');
  await downloadsOnly.click();
  await expect(downloadsOnly).toBeChecked();
  await row(page, 'button', '잠금 설정 초기화').click();
  await answerPhone(page, '암호 잠금 초기화', '초기화');
  await expect(downloadsOnly).toHaveCount(0);
  // Any change syncs the settings together. If this one started from values read before the reset,
  // it would switch the downloads-only option on again.
  await row(page, 'switch', '표지 이미지 가리기').click();
  await expect
    .poll(() => kept(page))
    .toMatchObject({ isBookCoverHiddenOnLibrary: true, isOnlyViewingDownloadedBooksOnPasscodeLock: false });
});

test('pressing seven times above the first group shows the switch of the debug view, which keeps its state', async ({ page }) => {
  await openSettings(page, { os: 'ios' });
  await expect(row(page, 'button', '사용자 파일 추가')).toHaveCount(0);
  const debugView = row(page, 'switch', '디버그뷰 알림 설정');
  const strip = page.getByTestId('tapStrip').first();
  // Six presses are one too few, which pins the limit at exactly seven.
  for (let press = 0; press < 6; press += 1) await strip.click();
  await expect(debugView).toHaveCount(0);
  await strip.click();
  await debugView.click();
  await expect(debugView).toBeChecked();
  await openSettings(page, { os: 'ios' });
  // The switch is uncovered by the same presses after the restart, and must still be on.
  for (let press = 0; press < 7; press += 1) await strip.click();
  await expect(debugView).toBeChecked();
});

test('a dialog dims the status bar with the rest of the screen', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openAccountSettings(page);
  const unlink = page.getByRole('button', { name: '카카오 계정 연동 해제' });
  // Waits until the screen has stopped moving.
  await unlink.click({ trial: true });
  // A small corner at the top left is enough, and it holds nothing of the dialog itself.
  const statusBar = () => page.screenshot({ clip: { x: 0, y: 0, width: 16, height: 24 } });
  const bright = await statusBar();
  await unlink.click();
  // Compares the image bytes, so any change of colour counts. It polls because the dialog may
  // still be fading in.
  await expect.poll(async () => bright.equals(await statusBar())).toBe(false);
});
