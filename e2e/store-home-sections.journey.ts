/*
 * Walks through the sections of the store home, checking where their buttons lead, who sees the
 * recommendations, and when analytics counts a section as seen. Sections can fetch their books
 * separately from the page, so several tests hold such a request and look at the state in between.
 * Tests that need to catch the first load start on another tab, and open the store home once the
 * hold is in place.
 */
import { expect, type Page, test } from '@playwright/test';
import { back, events, expectHeld, holdStore, lastScreen, openApp, openLink, openTab, swipe, waitInVain } from './phone';

const title = (page: Page, text: string) => page.getByText(text, { exact: true });

/** Scrolls to the section first, since its content is rendered only when near. */
async function press(page: Page, section: string, button: string) {
  await title(page, section).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: button, exact: true }).click();
}

test('the menus, events, keywords and footer links of the store home open their screens', async ({ page }) => {
  await openApp(page);
  // Pairs the screen name expected in the analytics with the step that leads there. The steps are
  // functions, so nothing is pressed until the loop runs them.
  const ways: [screen: string, press: () => Promise<void>][] = [
    ['genre_home_vertical_list', () => page.getByRole('button', { name: '새 웹툰', exact: true }).click()],
    ['event_page', () => press(page, '놓치면 아까운 이번 주 혜택', '새 웹툰이 이사 왔어요')],
    ['view_home', () => title(page, '놓치면 아까운 이번 주 혜택').click()],
    ['view_home', () => press(page, '오직 쿠보에만 있는 이야기', '첫눈 오는 날의 책장')],
    ['keyword_finder', () => press(page, '오늘 당기는 맛은?', '#회귀')],
    ['customer_center', () => page.getByRole('link', { name: '고객센터' }).click()],
  ];
  for (const [screen, press] of ways) {
    await press();
    await expect.poll(() => lastScreen(page)).toBe(screen);
    // Each way starts from the store home, so the loop waits for it to be back before the next
    // press.
    await back(page);
    await expect.poll(() => lastScreen(page)).toBe('genre_home');
  }
});

test('recommendations are shown only to signed-in users, and leave no gap on the page of other users', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const picks = page.getByText('님을 위한 추천');
  await expect(picks).toBeInViewport();
  const next = title(page, '밤잠 훔쳐 가는 웹툰, 범인은 이들입니다');
  // The position with recommendations is the reference for both checks below.
  const { y } = (await next.boundingBox())!;

  await page.evaluate(() => window.host.user(null));
  await expect(picks).toHaveCount(0);
  // The section takes up 331 pixels. If the next title was at 900, it must move to 569, and any
  // other value would mean a gap or an overlap.
  await expect.poll(async () => (await next.boundingBox())?.y).toBe(y - 331);

  await page.evaluate(() => window.host.user('unverified'));
  await expect(picks).toBeInViewport();
  await expect.poll(async () => (await next.boundingBox())?.y).toBe(y);
});

test('recommendations that could not load without a network load once the phone is online', async ({ page }) => {
  await openApp(page, { tab: 'ZeDare', user: 'reader' });
  const release = await holdStore(page, { path: '/v2/views/webtoon' });
  await openTab(page, '홈');
  await expectHeld(page);
  // Going offline before the release means that the answer arrives at a phone without a network,
  // so this load fails.
  await page.evaluate(() => window.host.online(false));
  await release();
  await waitInVain(page);
  await page.evaluate(() => window.host.online(true));
  await expect(page.getByText('님을 위한 추천')).toBeInViewport();
});

/** Loads a section's books last. Returns a function that lists the types of all sections seen. */
async function seenAfterLateBooks(page: Page, screen: string, path: string, open: () => Promise<unknown>) {
  const seen = async () => (await events(page)).flatMap(([name, { type }]) => (name === `${screen}_view_section_list` ? [type] : []));
  const release = await holdStore(page, { path });
  await open();
  await expectHeld(page);
  await waitInVain(page);
  // Nothing may be recorded yet, not even for sections whose own content is there.
  expect(await seen()).toEqual([]);
  await release();
  // Returns the function and not its current result, so that the caller can poll until the events
  // arrive.
  return seen;
}

test('analytics records the first sections as seen once the recommendations among them have loaded', async ({ page }) => {
  await openApp(page, { tab: 'ZeDare', user: 'reader' });
  const seen = await seenAfterLateBooks(page, 'genre_home', '/v2/ai-recommendation/taste', () => openTab(page, '홈'));
  await expect.poll(seen).toEqual(['top_carousel_cover', 'quick_menu', 'ai_recommendation']);
});

test('analytics records a section as seen once its books have loaded, also on a page that a link opens', async ({ page }) => {
  await openApp(page, { tab: 'ZeDare' });
  // The section comes with an empty list and this address, so its books need a second request,
  // which can be held on its own.
  const itemsAsync = { resourceUrl: '/v2/book-list?exclusive=1&limit=3&camel_case=true' };
  const view = { id: 9, resources: [{ id: 1, items: [], itemsAsync, layout: 'PreExclusive', title: '독점작' }] };
  await page.evaluate(view => window.host.store.answer({ path: '/v2/views/late' }, { body: { data: { view }, success: true } }), view);
  // The encoded part of the link stands for '/views/late', which the app requests from the store
  // as '/v2/views/late'.
  const seen = await seenAfterLateBooks(page, 'view_home', '/v2/book-list', () => openLink(page, 'quvo://ViewHome/%2Fviews%2Flate/late'));
  await expect.poll(seen).toEqual(['pre_exclusive']);
});

test('a swipe on stacked events turns to the next page of the store home', async ({ page }) => {
  await openApp(page);
  await title(page, '읽고 받고, 받고 또 읽고').scrollIntoViewIfNeeded();
  // The swipe starts inside the stacked cards, 250 pixels right of and 40 below the corner of this
  // one.
  const { x, y } = (await page.getByRole('button', { name: '첫눈 기획전', exact: true }).boundingBox())!;
  await swipe(page, { x: x + 250, y: y + 40 }, { x: -200 });
  // The stack doesn't use the sideways swipe itself, so the page around it turns to the next tab.
  await expect(page.getByRole('tab', { name: '요일별', exact: true })).toHaveAttribute('aria-selected', 'true');
});
