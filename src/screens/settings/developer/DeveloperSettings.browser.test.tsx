import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Storage } from '#/store/Storage';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { DeveloperSettings } from './DeveloperSettings';

afterEach(host.reset);

const made = (method: string) => host.calls().filter(call => call.method === method);

const OUTCOMES: [outcome: string, check: unknown, status: RegExp][] = [
  ['nothing newer', { isAvailable: false }, /업데이트가 없습니다/],
  ['nothing newer, by name', { isAvailable: false, reason: 'NO_UPDATE' }, /업데이트가 없습니다/],
  ['a reason that is a fault', { isAvailable: false, reason: 'SIGNATURE' }, /오류가 발생했습니다/],
  ['a check that fails', () => Promise.reject(new Error('offline')), /오류가 발생했습니다/],
  ['an update', { isAvailable: true }, /다운로드가 완료되었습니다/],
];

test('the code update shows every outcome, and runs once at a time', async () => {
  host.answer('RNCodeUpdateManager', 'downloadUpdate', () => undefined);
  render(<DeveloperSettings />);
  const row = page.getByRole('button', { name: /최신 코드푸시/ });
  for (const [index, [outcome, check, status]] of OUTCOMES.entries()) {
    let answer: (value: unknown) => void = () => {};
    host.answer('RNCodeUpdateManager', 'checkForUpdate', () => new Promise(resolve => (answer = resolve)));
    await row.click();
    await row.click();
    await expect.element(row, { message: outcome }).toHaveAccessibleName(/확인 중/);
    expect(made('checkForUpdate'), outcome).toHaveLength(index + 1);
    answer(typeof check === 'function' ? check() : check);
    await expect.element(row, { message: outcome }).toHaveAccessibleName(status);
  }
  host.answer('RNCodeUpdateManager', 'checkForUpdate', { isAvailable: true });
  host.answer('RNCodeUpdateManager', 'downloadUpdate', () => Promise.reject(new Error('not verified')));
  await row.click();
  await expect.element(row).toHaveAccessibleName(/오류가 발생했습니다/);
});

test('app data that could not be removed leaves the app running', async () => {
  host.device({ os: 'ios' });
  host.answer('RNSettingsManager', 'removeAppDataAll', () => Promise.reject(new Error('busy')));
  render(<DeveloperSettings />);
  await page.getByRole('button', { name: '앱 데이터 삭제' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '삭제', exact: true }).click();
  await expect.poll(() => made('removeAppDataAll')).toHaveLength(1);
  await pause(50);
  expect(made('appExit')).toHaveLength(0);
});

test('a switch pressed before the stored values are there keeps its new position', async () => {
  await Storage.setItem('ALWAYS_SHOW_ONBOARDING', false);
  await Storage.setItem('USER_FFID', 'flag-7');
  render(<DeveloperSettings />);
  const row = page.getByRole('switch', { name: '온보딩 계속 보기' });
  (row.element() as HTMLElement).click();
  await expect.element(page.getByText('flag-7')).toBeVisible();
  await expect.element(row).toBeChecked();
  await expect.poll(() => Storage.getItem('ALWAYS_SHOW_ONBOARDING')).toBe(true);
});
