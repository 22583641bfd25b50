/*
 * Checks that notification switches show what the store has accepted, even if its answers are
 * slow, refused or meant for a user who has left. The tests hold or replace answers, press
 * switches, and compare their state with the messages on the screen. Closing and reopening a
 * screen, or changing the user and back, tells a saved value from one that was merely displayed.
 */
import { expect, type Page, test } from '@playwright/test';
import { back, expectHeld, holdStore, openApp, openLink, storeRequests, waitInVain } from './phone';

const AGREEMENT = '/v1/user-marketing-agreement';
const row = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });

test('two consents changed quickly are both saved, and a refused one is not reported as saved', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://NotificationSettings');
  const [benefit, email] = [row(page, '혜택 푸시 알림'), row(page, '혜택 이메일 알림')];
  await expect(benefit).toBeChecked();
  // Holds one request, so the second switch is pressed while the first change is still under way.
  // Neither may overwrite the other: the benefit consent goes from on to off, the e-mail consent
  // from off to on.
  const release = await holdStore(page, { method: 'POST', path: AGREEMENT }, { times: 1 });
  await benefit.click();
  await email.click();
  await release();
  await expect(page.getByText(/혜택 이메일 알림 수신이 동의 처리되었습니다. \(동의일: /)).toBeVisible();
  await expect(email).toBeChecked();
  await expect(benefit).not.toBeChecked();

  await back(page);
  // Waits until the old screen is gone. Otherwise the next checks could read its switches instead
  // of those of the reopened screen.
  await expect(benefit).toHaveCount(0);
  await openLink(page, 'quvo://NotificationSettings');
  await expect(email).toBeChecked();
  await expect(benefit).not.toBeChecked();

  // There is no `times` limit here, so the attempt after the renewed login is refused as well.
  await page.evaluate(path => window.host.store.answer({ method: 'POST', path }, { status: 401 }), AGREEMENT);
  await benefit.click();
  // The app renews the login after one refusal, and gives up after two.
  await expect.poll(async () => (await storeRequests(page, AGREEMENT)).filter(({ status }) => status === 401).length).toBe(2);
  await expect(page.getByText(/푸시 알림 수신이 동의/)).toHaveCount(0);
  await expect(benefit).not.toBeChecked();
});

test('a consent that waits to be sent is dropped when another user signs in', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://NotificationSettings');
  const [benefit, email] = [row(page, '혜택 푸시 알림'), row(page, '혜택 이메일 알림')];
  await expect(benefit).toBeChecked();
  const release = await holdStore(page, { method: 'POST', path: AGREEMENT }, { times: 1 });
  // Counts by method, so that other requests to the same path don't distort the number.
  const sent = async () => (await storeRequests(page, AGREEMENT)).filter(({ method }) => method === 'POST').length;
  await benefit.click();
  await email.click();
  await expectHeld(page);
  await page.evaluate(() => window.host.user('newcomer'));
  await release();
  // The first check waits for the held request to be recorded. The second one, after a pause,
  // shows that the e-mail change didn't follow it.
  await expect.poll(sent).toBe(1);
  await waitInVain(page);
  expect(await sent()).toBe(1);
  // These are the newcomer's own values, untouched by the presses of the reader.
  await expect(benefit).toBeChecked();
  await expect(email).not.toBeChecked();
  await expect(page.getByText(/처리되었습니다/)).toHaveCount(0);

  await page.evaluate(() => window.host.user('reader'));
  // The reader's benefit change had already been sent and stays saved as off. The e-mail change
  // was dropped, so that consent is off as before.
  await expect(benefit).not.toBeChecked();
  await expect(email).not.toBeChecked();
});

test('event notifications that were switched off stay off, and their list can be reloaded after a failure', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://EventNotificationSettings');
  await row(page, '이벤트 소식').click();
  await expect(page.getByText("'이벤트 소식' 알림을 수신차단 했습니다.")).toBeVisible();
  await expect(row(page, '출석 선물')).toBeDisabled();
  // Makes the next change fail after the previous one has been saved. The reload must then show
  // '할인 시작' as still on.
  await page.evaluate(() => window.host.online(false));
  await row(page, '할인 시작').click();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await page.evaluate(() => window.host.online(true));
  await page.getByRole('button', { name: '새로고침' }).click();
  await expect(row(page, '할인 시작')).toBeChecked();

  await back(page);
  await expect(row(page, '할인 시작')).toHaveCount(0);
  // Fails one request, so the reopened screen starts with an error and its reload button succeeds.
  await page.evaluate(path => window.host.store.answer({ method: 'GET', path }, { status: 500, times: 1 }), '/api/notification-optout');
  await openLink(page, 'quvo://EventNotificationSettings');
  await page.getByRole('button', { name: '새로고침' }).click();
  await expect(row(page, '할인 시작')).toBeChecked();
  await expect(row(page, '이벤트 소식')).not.toBeChecked();
});
