/*
 * Follows notifications from the dot on the tab to the list and on to the page that a notification
 * opens, then checks what remains after going back, changing tabs or changing the user. The
 * locators at the top are evaluated anew at each use, so they describe the current list even after
 * it has been replaced. `answer` overrides the store's GraphQL responses, and the app picks these
 * up when a tab is opened again.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  back,
  events,
  expectBookPage,
  holdSignedInAddresses,
  openApp,
  openLink,
  openTab,
  pressAgain,
  selectedTab,
  waitInVain,
} from './phone';

const list = (page: Page) => page.getByTestId('notificationList').first();
const notifications = (page: Page) => list(page).getByRole('button');
const unread = (page: Page) => page.getByLabel('읽지 않음');
const dot = (page: Page) => page.getByTestId('notificationDot');

const answer = (page: Page, path: string, how: object) =>
  page.evaluate(([path, how]) => window.host.store.answer({ service: 'graphql', path }, how), [path, how] as const);

test('a user opens the book of a notification, and returns to the same place in the list', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await expect(dot(page)).toBeVisible();
  await openTab(page, '알림');
  await expect(notifications(page).first()).toBeVisible({ timeout: 20_000 });
  await expect(dot(page)).toHaveCount(0);
  // Opening the list removes the dot but leaves the nine marks in place. They are gone at the end
  // of the test, after the return from the book.
  await expect(unread(page)).toHaveCount(9);

  // Scrolls down to the second page.
  const place = () => list(page).evaluate(({ scrollTop }) => scrollTop);
  // Wheel events go to whatever lies under the pointer, so it must be over the list first.
  await page.mouse.move(195, 500);
  await expect(async () => {
    // A single turn can end at the bottom of what has been loaded so far. Repeating it lets the
    // next page arrive and carries the list beyond 7000 pixels.
    await page.mouse.wheel(0, 1000);
    expect(await place()).toBeGreaterThan(7000);
  }).toPass({ intervals: [100] });
  const told = await notifications(page).filter({ hasText: '새 이야기가 올라왔어요' }).last().textContent();
  // The outer group is the title with its number, the inner one the title alone. From '올라왔어요달빛
  // 12화,' they would take '달빛 12화' and '달빛'.
  const [, message, title] = /올라왔어요((.+) \d+[화권]),/.exec(told!)!;
  const episode = notifications(page).filter({ hasText: `${message},` });
  await episode.scrollIntoViewIfNeeded();
  // Read after the notification has been scrolled into view, because that can move the list too.
  const before = await place();
  // A double press opens only one page.
  await episode.dblclick();
  await expectBookPage(page);
  await expect(page.getByText(title!, { exact: true }).last()).toBeVisible();
  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
  expect(await place()).toBe(before);
  await expect(unread(page)).toHaveCount(0);
});

test('notifications reload after a failure and when new ones arrive, and another user sees only their own', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await answer(page, 'Notifications', { status: 500 });
  await openLink(page, `quvo://NotificationCenter/${encodeURIComponent('혜택')}`);
  await expect(page.getByText('잠시 후 다시 시도해 주세요.')).toBeInViewport({ timeout: 20_000 });
  // Removes the failing answer, so that the next visit to the tab can load the list.
  await page.evaluate(() => window.host.store.reset());
  await openTab(page, '홈');
  await openTab(page, '알림');
  await expect(list(page).getByText('쿠폰이 도착했어요')).toBeInViewport();
  // The notifications count as read before new ones arrive.
  await expect(dot(page)).toHaveCount(0);
  expect((await events(page)).find(([name]) => name === 'notification_open_filter')![1]).toMatchObject({
    is_deeplink: true,
    value: '혜택',
  });

  await answer(page, 'NotificationInfo', { body: { data: { notificationInfo: { totalCount: 1, unreadCount: 1 } } } });
  // The store removes the tab that was selected.
  const tabs = ['전체', '새 회차'].map((name, id) => ({ id, name }));
  // The remaining tabs have the ids 0 and 1. '혜택', which the link had selected, is no longer among
  // them, so the screen has to manage without its selected tab.
  await answer(page, 'NotificationTabs', { body: { data: { notificationTabs: tabs } } });
  await openTab(page, '홈');
  await expect(dot(page)).toBeVisible();
  await openTab(page, '알림');
  await expect(dot(page)).toHaveCount(0);
  await expect(list(page).getByText('내 댓글에 답글이 달렸어요').first()).toBeInViewport();

  await page.evaluate(() => window.host.user('newcomer'));
  await expect(notifications(page)).toHaveCount(4);
  await page.evaluate(() => window.host.user(null));
  await expect(page.getByText('로그인이 필요한 서비스입니다.')).toBeVisible();
  await expect(list(page)).toHaveCount(0);
});

test('pressing a notification twice opens one page, and none after the user has gone to another tab', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openTab(page, '알림');
  const coupon = notifications(page).filter({ hasText: '쿠폰이 도착했어요' }).first();
  await expect(coupon).toBeVisible({ timeout: 20_000 });
  const pages = page.locator('iframe');
  // Keeps the first press from opening its page, so that the second press falls into the gap.
  let release = await holdSignedInAddresses(page);
  await coupon.click();
  await pressAgain(coupon);
  await release();
  await expect(pages).toHaveCount(1);
  await waitInVain(page);
  // The check before the pause waits for the page to open. This one would notice a second page
  // that came later.
  await expect(pages).toHaveCount(1);
  await back(page);
  await expect(pages).toHaveCount(0);

  release = await holdSignedInAddresses(page);
  await coupon.click();
  await openTab(page, '검색');
  // The tab change must be complete before the release. Otherwise the page could open while the
  // user is still on the notifications.
  await expect(selectedTab(page)).toHaveText('검색');
  await release();
  await waitInVain(page);
  await expect(pages).toHaveCount(0);
});
