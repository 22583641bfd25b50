import { expect, test } from '@playwright/test';
import { answerPhone, back, nativeCalls, openApp, openLink, openTab } from './phone';

test("a developer setting is still on after a restart, and deleting the app's data resets it", async ({ page }) => {
  await openApp(page, { os: 'ios' });
  await page.evaluate(() => window.host.user('reader'));
  await openLink(page, 'quvo://Settings');
  const report = page.getByRole('switch', { name: '콘솔에 전체 뷰 수 출력하기' });
  await report.click();
  await expect(report).toBeChecked();
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'setReportTotalViewCount')).toEqual([[false], [true]]);

  await page.reload();
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'setReportTotalViewCount'), { timeout: 20_000 }).toEqual([[true]]);

  await openLink(page, 'quvo://Settings');
  await expect(report).toBeChecked();
  await page.getByRole('button', { name: '앱 데이터 삭제' }).click();
  await answerPhone(page, '앱 데이터 삭제', '삭제');
  await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'setReportTotalViewCount'), { timeout: 20_000 }).toEqual([[false]]);
  expect(await page.evaluate(() => window.host.userName())).toBeNull();
});

test("resetting the tooltips in the developer settings shows the library's tooltip again", async ({ page }) => {
  await openApp(page, { user: 'returning' });
  await openTab(page, '내 서재');
  const hint = page.getByText('여기를 탭하여 뷰어로 이동할 수 있습니다');
  await page.getByRole('button', { name: '도움말 닫기' }).click({ timeout: 20_000 });
  await expect(hint).toHaveCount(0);
  await openLink(page, 'quvo://Settings');
  await page.getByRole('button', { name: '툴팁 다시 보기' }).click();
  await answerPhone(page, '알림', '확인');
  await back(page);
  await expect(hint).toBeVisible();
});
