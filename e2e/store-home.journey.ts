/*
 * Plays users through the store home: its genres and sub-tabs, scrolling and swiping, restarts,
 * failures and changes of user. A page is recognised by the title of one of its sections, whose
 * horizontal position tells whether it is the visible page or a neighbour. Screens, analytics
 * events, native calls and store requests are read from records that grow during a test, so the
 * expected lists cover everything since the start or since the last clearing. Restarts are made by
 * reloading or by calling `openApp` again, and rely on what the app has stored.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  back,
  events,
  expectHeld,
  holdStore,
  nativeCalls,
  openApp,
  openLink,
  pressInStoreHome,
  screens,
  steerBeforeStart,
  storeHomeHeader,
  storeRequests,
  swipe,
  waitInVain,
} from './phone';

const FIRST_ROW = '밤잠 훔쳐 가는 웹툰, 범인은 이들입니다';
const DAILY_ROW = '다음 주가 너무 먼 사람들에게';

/** Waits for a section at any height of the visible page. Pages beside it are rendered too. */
const expectSection = (page: Page, title: string) => expect.poll(async () => (await page.getByText(title).boundingBox())?.x).toBe(16);

/** Swipes to the next page, from a title: a list of books would scroll instead. */
async function swipeOn(page: Page, title: string) {
  // The drag needs coordinates inside the viewport, so the title is scrolled there before it is
  // measured. With the title at x = 16, the finger goes from 216 to 36.
  await page.getByText(title).scrollIntoViewIfNeeded();
  const { x, y } = (await page.getByText(title).boundingBox())!;
  await swipe(page, { x: x + 200, y: y + 10 }, { x: -180 });
}

const statusBar = async (page: Page) => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1)?.[0];

/**
 * Gives a pair of genre and sub-tab for each opening of the store home. The pair is wrapped once
 * more because `flatMap` removes one level, and the empty list drops other events.
 */
const opened = async (page: Page) =>
  (await events(page)).flatMap(([name, params]) => (name === 'genre_home_open' ? [[params.current_genre, params.current_sub_tab]] : []));

test('a user opens a book on the store home, and returns to the same place in the page and in the row', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  await page.getByText(FIRST_ROW).scrollIntoViewIfNeeded();
  // Takes the first element with this text after the section's title in document order, as the
  // same book may also stand in other rows.
  const book = page.getByText(FIRST_ROW).locator('xpath=following::*[text()="장강의 뱃사공"][1]');
  await book.scrollIntoViewIfNeeded();
  const start = (await book.boundingBox())!;
  await book.hover();
  // The wheel scrolls whatever is under the mouse, hence the hover. Scrolling down by 250 moves
  // the book up by 250.
  await page.mouse.wheel(0, 250);
  await expect.poll(() => book.boundingBox()).toEqual({ ...start, y: start.y - 250 });
  // The book has moved away from under the mouse, so it is hovered again before its row is
  // scrolled sideways by 90.
  await book.hover();
  await page.mouse.wheel(90, 0);
  const place = { ...start, x: start.x - 90, y: start.y - 250 };
  await expect.poll(() => book.boundingBox()).toEqual(place);

  await book.click();
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);
  await back(page);
  await expect(storeHomeHeader(page)).toBeInViewport();
  // Both offsets must be restored exactly: the page's 250 and the row's 90.
  await expect.poll(() => book.boundingBox()).toEqual(place);
});

test('pressing two genres quickly opens the last one, even if that one was open already', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  // The elements are fetched beforehand so that one `evaluate` can click both with no round trip
  // between them. Separate clicks by Playwright would leave the app time to finish the first
  // change.
  const genres = await Promise.all(
    ['도서', '웹툰'].map(name => storeHomeHeader(page).getByRole('tab', { name, exact: true }).elementHandle()),
  );
  await page.evaluate(tabs => tabs.forEach(tab => (tab as HTMLElement).click()), genres);
  const told = async () => (await events(page)).flatMap(([name, { genre }]) => (name.endsWith('navigation_top') ? [genre] : []));
  // Both presses are reported, although only the second decides which page is open.
  await expect.poll(told).toEqual(['도서', '웹툰']);
  await expect(storeHomeHeader(page).getByRole('tab', { name: '웹툰', exact: true })).toHaveAttribute('aria-selected', 'true');
  await expectSection(page, FIRST_ROW);
});

test('after a restart the store home opens on the page that the user swiped to or pressed last', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await expectSection(page, FIRST_ROW);
  await swipeOn(page, FIRST_ROW);
  await expectSection(page, DAILY_ROW);
  await pressInStoreHome(page, '도서');
  await expectSection(page, '첫 장이 좋은 소설');
  await pressInStoreHome(page, '신간');
  await expectSection(page, '띠지에 적힌 그 문장');

  const changes = async () =>
    (await events(page)).flatMap(([name, { action_type, current_sub_tab, sub_tab }]) =>
      name === 'genre_home_select_sub_tab' ? [[action_type, current_sub_tab, sub_tab]] : [],
    );
  // Pressing the genre '도서' is not a change of sub-tab, so only the swipe in the first genre and
  // the press in the second are listed.
  await expect.poll(changes).toEqual([
    ['swipe', '추천', '요일별'],
    ['tab', '추천', '신간'],
  ]);

  await openApp(page);
  await expectSection(page, '띠지에 적힌 그 문장');
  // The webtoon genre returns to the sub-tab reached by the swipe, although another genre was used
  // since.
  await pressInStoreHome(page, '웹툰');
  await expectSection(page, DAILY_ROW);
  // Turning the phone changes the width of the pages. The title must be back at 16 afterwards, or
  // the view would rest between two pages or on another one.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(async () => (await page.getByText(DAILY_ROW).boundingBox())?.x).toBe(16);
});

test('after a restart the last sub-tab is selected and in view', async ({ page }) => {
  await openApp(page);
  await pressInStoreHome(page, '완결');
  // The choice is stored asynchronously. Without this wait the reload could come before it is
  // written.
  await expect.poll(() => page.evaluate(() => JSON.stringify(window.host.storage()))).toContain('완결');
  await page.reload();
  const last = storeHomeHeader(page).getByRole('tab', { name: '완결', exact: true });
  await expect(last).toHaveAttribute('aria-selected', 'true');
  // A ratio of 1 requires the whole tab to be in view, not just its edge.
  await expect(last).toBeInViewport({ ratio: 1 });
});

test('a link that starts the app opens its page of the store home, and loads no other page before', async ({ page }) => {
  // The app asks for its initial link while it starts, so the answer must be in place before
  // `openApp`. The link names the genre first and the sub-tab last.
  await steerBeforeStart(page, host => host.answer('Linking', 'getInitialURL', encodeURI('quvo://GenreHome/도서/일반/신간')));
  await openApp(page);
  await expectSection(page, '띠지에 적힌 그 문장');
  // A single opening shows that the app didn't start on its default page and then move on.
  expect(await opened(page)).toEqual([['도서', '신간']]);
  expect(await storeRequests(page, '/v2/views/webtoon')).toEqual([]);
});

test('a store home page that fails to load can be reloaded, or left by a link or the header, also after a restart', async ({ page }) => {
  const DAILY_VIEW = '/v2/views/webtoon-daily';
  await openApp(page, { user: 'reader' });
  await expectSection(page, FIRST_ROW);
  expect(await statusBar(page)).toBe('light');
  let release = await holdStore(page, { path: DAILY_VIEW }, { status: 500 });
  await pressInStoreHome(page, '요일별');
  // Releasing makes sense only once the request has reached the store, so this waits for it.
  await expectHeld(page);
  await release();
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect(refresh).toBeVisible();
  await expect.poll(() => statusBar(page)).toBe('dark');
  // The second request is held as well, so that the refresh button can be seen to disappear while
  // the page loads. An immediate failure could bring it back unnoticed.
  release = await holdStore(page, { path: DAILY_VIEW }, { status: 500 });
  await refresh.click();
  await expect(refresh).toBeHidden();
  await release();
  await expect(refresh).toBeVisible();
  // One request came from the tab and one from the button. A retry by the app itself would make it
  // more.
  expect(await storeRequests(page, DAILY_VIEW)).toHaveLength(2);

  await openLink(page, encodeURI('quvo://GenreHome/도서'));
  await expectSection(page, '첫 장이 좋은 소설');
  await pressInStoreHome(page, '웹툰');
  await expect(refresh).toBeVisible();

  // The failing page is the last one used, so the app restarts on it. The store keeps failing
  // until the reset further down.
  await page.reload();
  await expect(refresh).toBeVisible();
  await pressInStoreHome(page, '추천');
  await expectSection(page, FIRST_ROW);
  await pressInStoreHome(page, '요일별');
  await expect(refresh).toBeVisible();
  await pressInStoreHome(page, '도서');
  await expectSection(page, '첫 장이 좋은 소설');
  await pressInStoreHome(page, '웹툰');
  await expect(refresh).toBeVisible();
  await page.evaluate(() => window.host.store.reset());
  await refresh.click();
  await expectSection(page, DAILY_ROW);
});

test('offline the store home keeps its header above the error, and the header opens pages again once online', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  await page.evaluate(() => window.host.online(false));
  const offline = page.getByText('오프라인 상태입니다.');
  for (const name of ['오리지널', '요일별', '로맨스']) {
    await pressInStoreHome(page, name);
    await expect(offline).toBeVisible();
    // The tab must be selected even though its page couldn't load, so that the header and the
    // error belong together.
    await expect(storeHomeHeader(page).getByRole('tab', { name, exact: true })).toHaveAttribute('aria-selected', 'true');
  }
  // The subscription service's page has no bars but the genres.
  await pressInStoreHome(page, '셀렉트');
  await expect(storeHomeHeader(page).getByRole('tab')).toHaveCount(5);
  await pressInStoreHome(page, '웹툰');
  await page.evaluate(() => window.host.online(true));
  // The page is opened by a press, so the test doesn't depend on the app reloading by itself once
  // it is online.
  await pressInStoreHome(page, '요일별');
  await expectSection(page, DAILY_ROW);
  await expect(storeHomeHeader(page)).toHaveCount(1);
});

test('a refresh loads the store home after its genres have failed to load', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  await page.evaluate(() => window.host.store.answer({ path: '/v2/navigation/android' }, { status: 503 }));
  await page.reload();
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect(refresh).toBeVisible();
  await page.evaluate(() => window.host.store.reset());
  await refresh.click();
  await expectSection(page, FIRST_ROW);
});

test('the store home loads for the next user after its genres have failed to load', async ({ page }) => {
  // Aborting makes the request fail without any response, unlike the 503 in the test above.
  await page.route(/navigation\/android/, route => route.abort());
  await openApp(page, { user: 'reader' });
  await expect(page.getByRole('button', { name: '새로고침' })).toBeVisible();
  await page.unroute(/navigation\/android/);
  // Nobody presses the refresh button here: the change of user alone must load the genres again.
  await page.evaluate(() => window.host.user('unverified'));
  await expectSection(page, FIRST_ROW);
});

test("the store home stays on its page when another user signs in, but shows that user's cart", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const expectCart = (count: number) => expect(storeHomeHeader(page).getByRole('button', { name: `카트 ${count}` })).toBeVisible();
  await expectCart(5);
  await pressInStoreHome(page, '요일별');
  await expectSection(page, DAILY_ROW);
  // Starts the count of requests at zero, so that only those caused by the changes of user are
  // counted.
  await page.evaluate(() => window.host.store.clearRequests());

  await page.evaluate(() => window.host.user(null));
  await expectCart(0);
  await expectSection(page, DAILY_ROW);
  await expect.poll(async () => (await storeRequests(page, '/v2/views/webtoon-daily')).length).toBe(1);
  // A signed-out user has no cart to count.
  expect(await storeRequests(page, '/api/cart/count')).toEqual([]);
  // The phone may report a logout twice, which must not reload the page.
  const followed = async () => (await nativeCalls(page, 'RNAccountManager', 'getFeatureFlagId')).length;
  // This native call serves as a sign that the app has handled a change of user. The second logout
  // changes nothing on screen, so a rising count is the only thing to wait for.
  const before = await followed();
  await page.evaluate(() => window.host.user(null));
  await expect.poll(followed).toBeGreaterThan(before);
  // Leaves time for a reload that must not happen. Checking the count at once would pass even if a
  // request were about to follow.
  await waitInVain(page);
  await expectSection(page, DAILY_ROW);
  expect(await storeRequests(page, '/v2/views/webtoon-daily')).toHaveLength(1);

  await page.evaluate(() => window.host.user('unverified'));
  await expectCart(2);
  await expectSection(page, DAILY_ROW);
});
