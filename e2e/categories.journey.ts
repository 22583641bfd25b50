/*
 * Walks through the category screens and compares what they show with the requests for books that
 * the store received. A category is reached either by pressing through the menus or by a push
 * notification that carries its names in the URL. The tests cover switching between tabs with kept
 * contents, loading more books while scrolling, and the error dialog that closes a category whose
 * first page fails. Failures are set on the store and last until it is reset.
 */
import { expect, type Page, test } from '@playwright/test';
import { back, events, expectBookPage, holdStore, lastScreen, openApp, screens, STORE, storeRequests, swipe } from './phone';

const BOOKS = '/v2/category/books';
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();
/** The row of the book with this rank. */
const ranked = (page: Page, rank: number) => page.getByRole('button').filter({ has: page.getByText(String(rank), { exact: true }) });
/**
 * Takes the newest event of that name and returns its properties, or `undefined` if there is none.
 */
const event = async (page: Page, name: string) => (await events(page)).findLast(([own]) => own === `category_detail_${name}`)?.[1];

/**
 * Turns each request into a short text and leaves out missing parts: the tab `bestsellers` with
 * the period `weekly` and nothing else reads "bestsellers weekly". The list grows during a test,
 * so later checks skip the first entries.
 */
const asked = async (page: Page) =>
  (await storeRequests(page, BOOKS)).map(({ query: { offset, order_by, period, tab: name } }) =>
    [name, period, order_by, offset].filter(Boolean).join(' '),
  );

const openCategory = (page: Page, id: number, genre = '웹소설') => {
  const names = new URLSearchParams({ genre, categoryTitle: '소설', subCategoryTitle: '소설 전체' });
  return page.evaluate(url => window.host.push({ url }), `${STORE}/category/${id}?${names}`);
};
/**
 * No `times` is given, so each request for books fails until the store is reset.
 */
const failBooks = (page: Page) => page.evaluate(path => window.host.store.answer({ path }, { status: 500 }), BOOKS);

test('a reader finds a book by way of the categories', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await button(page, '카테고리').click();
  await button(page, '로판').click();
  await button(page, '로판 전체').click();
  // A press while the screen slides in would make the browser scroll it.
  await expect(ranked(page, 1)).toBeInViewport({ ratio: 1, timeout: 20_000 });
  await button(page, '주간').click();
  await page.getByText('월간', { exact: true }).click();
  await expect.poll(() => asked(page)).toEqual(['bestsellers weekly', 'bestsellers monthly']);

  await tab(page, '신작').click();
  await expect(page.getByText('20개 작품')).toBeInViewport();
  await tab(page, '전체').click();
  // The first two entries are the weekly and monthly bestsellers from above, so only the requests
  // of the two new tabs are compared.
  await expect.poll(() => asked(page).then(all => all.slice(2))).toEqual(['new-releases recent', 'books popular']);
  // Each tab keeps its order and its loaded books, which may reload.
  const release = await holdStore(page, { path: BOOKS });
  await tab(page, '베스트').click();
  await expect(button(page, '월간')).toBeInViewport();
  await ranked(page, 2).click();
  await expectBookPage(page);
  // `index` counts from zero, so the book with rank 2 is reported as 1.
  expect(await event(page, 'select_item')).toMatchObject({
    category: '로판',
    genre: '웹툰',
    index: 1,
    sub_category: '로판 전체',
    tab: '베스트',
  });
  await release();
  await back(page);
  await expect(ranked(page, 2)).toBeInViewport();
});

test('a push notification about another category opens it on its first tab', async ({ page }) => {
  await openApp(page);
  await openCategory(page, 1340);
  await expect(ranked(page, 1)).toBeInViewport({ timeout: 20_000 });
  // Books have no fourth tab.
  await tab(page, '전체').click();
  await expect(page.getByText(/개 작품$/).last()).toBeInViewport();
  await openCategory(page, 1600, '도서');
  await expect(tab(page, '신간')).toBeVisible();
  // The tab selected before doesn't exist in the new category, so the screen has to go back to its
  // first tab instead of keeping the old choice.
  await expect(tab(page, '베스트')).toHaveAttribute('aria-selected', 'true');
  await expect(ranked(page, 1)).toBeInViewport();
});

test('scrolling loads a failed page of books again, but a category whose first page fails closes with an error', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const scroll = () => swipe(page, { x: 195, y: 700 }, { y: -500 });
  await openCategory(page, 1340);
  await expect(ranked(page, 1)).toBeInViewport({ timeout: 20_000 });
  await failBooks(page);
  // One swipe may not reach the point where more books are requested, so the swipe is repeated
  // until a second request has been made.
  await expect(async () => {
    await scroll();
    expect((await asked(page)).length).toBeGreaterThan(1);
  }).toPass();
  await page.evaluate(() => window.host.store.reset());
  await expect(async () => {
    await scroll();
    // The short timeout makes a failed try end quickly, so that the next swipe follows soon. Rank
    // 31 appears only after the page that failed has been requested again.
    await expect(ranked(page, 31)).toBeAttached({ timeout: 300 });
  }).toPass();

  await back(page);
  await failBooks(page);
  // Opens a different category, so no books loaded earlier can stand in for the failed first page.
  await openCategory(page, 1320);
  await expect(page.getByText('일시적 오류 안내')).toBeVisible();
  // The back key must not get rid of the dialog, since the button is still pressed after it. Only
  // that confirmation leads back to the home screen.
  await back(page);
  await button(page, '확인').click();
  await expect.poll(() => lastScreen(page)).toBe('genre_home');
});

test("a link that arrives right after the user confirms a category's error dialog keeps its screen open", async ({ page }) => {
  await openApp(page, { os: 'ios' });
  await failBooks(page);
  await openCategory(page, 1320);
  const confirm = page.getByRole('dialog').getByRole('button', { name: '확인' });
  await expect(confirm).toBeVisible();
  // A single call, so that the dialog can't fade out between the press and the link.
  await confirm.evaluate((element: HTMLElement) => {
    element.click();
    window.host.link('quvo://CustomerCenter');
  });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, '뒤로 가기').last().click();
  // The failed category is closed beneath the new screen, so going back from the customer centre
  // leads straight to the home screen and not to the category.
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'category_detail', 'customer_center', 'genre_home']);
});
