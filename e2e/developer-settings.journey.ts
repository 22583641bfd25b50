import { expect, test } from '@playwright/test';
import { answerPhone, nativeCalls, openApp, openLink } from './phone';

test('what a developer switches on is followed from then on, and deleted data starts the app afresh', async ({ page }) => {
  await openApp(page, { os: 'ios', user: 'reader' });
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
});
