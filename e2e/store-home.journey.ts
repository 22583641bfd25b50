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

/** A section of the page in front, however far down; those of the pages beside it are there too. */
const expectSection = (page: Page, title: string) => expect.poll(async () => (await page.getByText(title).boundingBox())?.x).toBe(16);

/** To the next page. Lists of books would take the finger for themselves, titles don't. */
async function swipeOn(page: Page, title: string) {
  await page.getByText(title).scrollIntoViewIfNeeded();
  const { x, y } = (await page.getByText(title).boundingBox())!;
  await swipe(page, { x: x + 200, y: y + 10 }, { x: -180 });
}

const statusBar = async (page: Page) => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1)?.[0];

const opened = async (page: Page) =>
  (await events(page)).flatMap(([name, params]) => (name === 'genre_home_open' ? [[params.current_genre, params.current_sub_tab]] : []));

test('from the first start to a book, and back to where page and row were', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  await page.getByText(FIRST_ROW).scrollIntoViewIfNeeded();
  const book = page.getByText(FIRST_ROW).locator('xpath=following::*[text()="장강의 뱃사공"][1]');
  await book.scrollIntoViewIfNeeded();
  const start = (await book.boundingBox())!;
  await book.hover();
  await page.mouse.wheel(0, 250);
  await expect.poll(() => book.boundingBox()).toEqual({ ...start, y: start.y - 250 });
  await book.hover();
  await page.mouse.wheel(90, 0);
  const place = { ...start, x: start.x - 90, y: start.y - 250 };
  await expect.poll(() => book.boundingBox()).toEqual(place);

  await book.click();
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);
  await back(page);
  await expect(storeHomeHeader(page)).toBeInViewport();
  await expect.poll(() => book.boundingBox()).toEqual(place);
});

test('of two genres pressed before the first is drawn the last one opens, though it was the one left', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  const genres = await Promise.all(
    ['도서', '웹툰'].map(name => storeHomeHeader(page).getByRole('tab', { name, exact: true }).elementHandle()),
  );
  await page.evaluate(tabs => tabs.forEach(tab => (tab as HTMLElement).click()), genres);
  const told = async () => (await events(page)).flatMap(([name, { genre }]) => (name.endsWith('navigation_top') ? [genre] : []));
  await expect.poll(told).toEqual(['도서', '웹툰']);
  await expect(storeHomeHeader(page).getByRole('tab', { name: '웹툰', exact: true })).toHaveAttribute('aria-selected', 'true');
  await expectSection(page, FIRST_ROW);
});

test('swipe, press and restart: it opens where the reader was', async ({ page }) => {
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
  await expect.poll(changes).toEqual([
    ['swipe', '추천', '요일별'],
    ['tab', '추천', '신간'],
  ]);

  await openApp(page);
  await expectSection(page, '띠지에 적힌 그 문장');
  await pressInStoreHome(page, '웹툰');
  await expectSection(page, DAILY_ROW);
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(async () => (await page.getByText(DAILY_ROW).boundingBox())?.x).toBe(16);
});

test('a link opens the app on its page, and no other on the way', async ({ page }) => {
  await steerBeforeStart(page, host => host.answer('Linking', 'getInitialURL', encodeURI('quvo://GenreHome/도서/일반/신간')));
  await openApp(page);
  await expectSection(page, '띠지에 적힌 그 문장');
  expect(await opened(page)).toEqual([['도서', '신간']]);
  expect(await storeRequests(page, '/v2/views/webtoon')).toEqual([]);
});

test('a page that fails can be tried again, or left: by a link, and by the header after a restart as well', async ({ page }) => {
  const DAILY_VIEW = '/v2/views/webtoon-daily';
  await openApp(page, { user: 'reader' });
  await expectSection(page, FIRST_ROW);
  expect(await statusBar(page)).toBe('light');
  let release = await holdStore(page, { path: DAILY_VIEW }, { status: 500 });
  await pressInStoreHome(page, '요일별');
  await expectHeld(page);
  await release();
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect(refresh).toBeVisible();
  await expect.poll(() => statusBar(page)).toBe('dark');
  release = await holdStore(page, { path: DAILY_VIEW }, { status: 500 });
  await refresh.click();
  await expect(refresh).toBeHidden();
  await release();
  await expect(refresh).toBeVisible();
  expect(await storeRequests(page, DAILY_VIEW)).toHaveLength(2);

  await openLink(page, encodeURI('quvo://GenreHome/도서'));
  await expectSection(page, '첫 장이 좋은 소설');
  await pressInStoreHome(page, '웹툰');
  await expect(refresh).toBeVisible();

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

test('offline the header stays over the error page, and leads on once the phone is online', async ({ page }) => {
  await openApp(page);
  await expectSection(page, FIRST_ROW);
  await page.evaluate(() => window.host.online(false));
  const offline = page.getByText('오프라인 상태입니다.');
  for (const name of ['오리지널', '요일별', '로맨스']) {
    await pressInStoreHome(page, name);
    await expect(offline).toBeVisible();
    await expect(storeHomeHeader(page).getByRole('tab', { name, exact: true })).toHaveAttribute('aria-selected', 'true');
  }
  await page.evaluate(() => window.host.online(true));
  await pressInStoreHome(page, '요일별');
  await expectSection(page, DAILY_ROW);
  await expect(storeHomeHeader(page)).toHaveCount(1);
});

test('a store without its genres can be asked again', async ({ page }) => {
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

test('another reader finds the place, but nothing of the one before', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const expectCart = (count: number) => expect(storeHomeHeader(page).getByRole('button', { name: `카트 ${count}` })).toBeVisible();
  await expectCart(5);
  await pressInStoreHome(page, '요일별');
  await expectSection(page, DAILY_ROW);
  await page.evaluate(() => window.host.store.clearRequests());

  await page.evaluate(() => window.host.user(null));
  await expectCart(0);
  await expectSection(page, DAILY_ROW);
  await expect.poll(async () => (await storeRequests(page, '/v2/views/webtoon-daily')).length).toBe(1);
  // Nobody has no cart to ask for.
  expect(await storeRequests(page, '/api/cart/count')).toEqual([]);
  // The phone may say so twice: the page stays as it is.
  const followed = async () => (await nativeCalls(page, 'RNAccountManager', 'getFeatureFlagId')).length;
  const before = await followed();
  await page.evaluate(() => window.host.user(null));
  await expect.poll(followed).toBeGreaterThan(before);
  await waitInVain(page);
  await expectSection(page, DAILY_ROW);
  expect(await storeRequests(page, '/v2/views/webtoon-daily')).toHaveLength(1);

  await page.evaluate(() => window.host.user('unverified'));
  await expectCart(2);
  await expectSection(page, DAILY_ROW);
});
