/*
 * Plays users through the lists behind the store home: the books of a weekday, a section or a
 * keyword, and the page of sections behind a banner. The tests reach a list by its section's
 * header, a banner or a link, then compare what is rendered with the recorded screens, events and
 * store requests. Earlier screens and lists may remain rendered, so many locators pick the first
 * or last match, and positions are polled until a slide has ended.
 */
import { expect, type Page, test } from '@playwright/test';
import { back, events, expectBookPage, lastScreen, openApp, openLink, pressAgain, screens, storeRequests } from './phone';

/**
 * Encodes one segment of a link. Slashes within a name or an address would otherwise split it into
 * several segments.
 */
const encode = encodeURIComponent;

/**
 * Finds the buttons within the grid. In a keyword's list the first of them is the sort order and
 * not a book.
 */
const books = (page: Page) => page.getByTestId('cardGrid').getByRole('button');

/** Presses a section's header, which is rendered only when near. */
async function openSection(page: Page, title: string) {
  await page.getByText(title, { exact: true }).scrollIntoViewIfNeeded();
  await page.getByText(title, { exact: true }).click();
  await expect.poll(() => lastScreen(page)).toBe('genre_home_vertical_list');
}

test('a user opens the webtoons of another weekday from the store home, and then one of them', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openSection(page, '오늘은 무슨 요일 웹툰?');
  // The store home has tab lists as well, so the last one in the document is taken, and the count
  // below confirms that it holds the weekdays.
  const days = page.getByRole('tablist').last().getByRole('tab');
  await expect(days).toHaveCount(7);
  // A weekday can't be pressed while it slides in.
  await expect.poll(async () => (await days.first().boundingBox())?.x).toBe(0);
  // The selected weekday depends on the day of the run, so the test reads it and works from there.
  const chosen = await days.evaluateAll(tabs => tabs.findIndex(tab => tab.ariaSelected === 'true'));
  // The remainder wraps the end of the week to its start: from index 6 the next is 7 % 7 = 0.
  const next = days.nth((chosen + 1) % 7);
  await next.click();
  await expect(next).toHaveAttribute('aria-selected', 'true');
  // The previous weekday's list stays rendered.
  const lists = page.getByTestId('cardGrid');
  // Both lists have to exist before one is picked, or `first` and `last` would both give the
  // previous weekday's list.
  await expect.poll(() => lists.count()).toBeGreaterThan(1);
  // The lists stand in the order of the weekdays. From index 2 the new list is at 3 and comes
  // last, while from index 6 it is at 0 and comes first.
  const list = chosen < 6 ? lists.last() : lists.first();
  // The list slides in from the side, and a book is pressed only once it rests at the left edge.
  await expect.poll(async () => (await list.boundingBox())?.x).toBe(0);
  await list.getByRole('button').first().click();
  await expectBookPage(page);
  await back(page);
  await expect(next).toHaveAttribute('aria-selected', 'true');
});

test('the full list of a section loads to its end, and requests each page only once', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openSection(page, '밤잠 훔쳐 가는 웹툰, 범인은 이들입니다');
  await expect(books(page).first()).toBeVisible();
  // The request for the first page has no offset and is left out, so this lists the offsets of the
  // later pages in the order of the requests.
  const laterPages = async () =>
    (await storeRequests(page, '/v2/book-list')).flatMap(({ query }) => (query.offset ? [Number(query.offset)] : []));
  // Loading a page makes the list longer, so the block scrolls to the new bottom again until all
  // pages have been requested. A page requested twice would stay in the record, and the exact
  // comparison could then never succeed.
  await expect(async () => {
    await page.getByTestId('cardGrid').evaluate(element => {
      element.scrollTop = element.scrollHeight;
    });
    expect(await laterPages()).toEqual([30, 60, 90, 120]);
  }).toPass();
});

test('the books of a keyword can be sorted, and a link to a list outside of the store opens nothing', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // This link comes first on purpose: by the time the list of the second link is visible, a screen
  // opened by the first would be in the record checked below.
  await openLink(page, `quvo://GenreHomeVerticalBookList/Selection/${encode('추천')}/${encode('https://evil.example/list')}`);
  await openLink(page, `quvo://GenreHomeVerticalBookList/Keyword/${encode('성장물')}/${encode('성장물')}`);
  await expect(page.getByText('#성장물', { exact: true }).last()).toBeVisible();
  expect(await screens(page)).toEqual(['genre_home', 'genre_home_vertical_list']);
  await expect(page.getByText(/^[\d,]+개 작품$/)).toBeVisible();
  await page.getByText('인기순', { exact: true }).click();
  await page.getByText('최신순', { exact: true }).click();
  // The list is first requested by sales, then again by date after the choice. Sorting is thus
  // left to the store and isn't done on the loaded books.
  await expect.poll(async () => (await storeRequests(page, '/v2/hashtags')).map(({ query }) => query.order)).toEqual(['sale', 'latest']);
  // The first button chooses the order, the second is a book.
  await books(page).nth(1).click();
  await expectBookPage(page);
  const names = (await events(page)).map(([name]) => name);
  expect(names).toContain('genre_home_vertical_list_select_sort');
  expect(names).toContain('genre_home_vertical_list_select_item');
});

test('a link to another keyword lists its books in the usual order', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const openKeyword = (name: string) => openLink(page, `quvo://GenreHomeVerticalBookList/Keyword/${encode(name)}/${encode(name)}`);
  await openKeyword('성장물');
  await page.getByText('인기순', { exact: true }).click();
  await page.getByRole('dialog').getByText('최신순', { exact: true }).click();
  // The dialog must be closed before the next link, as its own entries would also match the sort
  // order looked up below.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await openKeyword('회귀');
  await expect(page.getByText('#회귀', { exact: true }).last()).toBeVisible();
  // The order chosen for the first keyword must not carry over to the next one.
  await expect(page.getByText('인기순', { exact: true })).toBeVisible();
});

test('a banner opens a page of sections, which can be reloaded after a failure and opens further lists', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const banner = page.getByLabel('첫눈 오는 날의 책장', { exact: true });
  // The banner is rendered once the section above it was in view.
  await page.getByText('계약서부터 쓰고 시작하는 로판', { exact: true }).scrollIntoViewIfNeeded();
  await banner.scrollIntoViewIfNeeded();
  // Only one request fails, so pressing refresh succeeds without a reset of the store.
  await page.evaluate(() => window.host.store.answer({ path: '/v2/views/first-snow' }, { status: 500, times: 1 }));
  await banner.click();
  await pressAgain(page.getByText('새로고침', { exact: true }));
  const section = page.getByText('귤 한 봉지만큼의 로맨스', { exact: true });
  await section.scrollIntoViewIfNeeded();
  // Collects the titles of the sections reported as seen. The section is scrolled into view first,
  // and the event may follow later, hence the poll.
  const viewed = async () =>
    (await events(page)).flatMap(([name, params]) => (name === 'view_home_view_section_list' ? [params.title] : []));
  await expect.poll(viewed).toContain('귤 한 봉지만큼의 로맨스');
  await section.click();
  await expect(books(page).first()).toBeVisible();
  await back(page);
  await back(page);
  // The failed page doesn't affect the store home.
  await expect(banner).toBeInViewport();
  // Going back records the uncovered screen again, so `view_home` and `genre_home` both appear
  // twice.
  expect(await screens(page)).toEqual(['genre_home', 'view_home', 'genre_home_vertical_list', 'view_home', 'genre_home']);
});
