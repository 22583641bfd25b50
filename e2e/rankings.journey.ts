/*
 * Drives the store's book rankings in a browser: the one with a tab for each audience, and the
 * full one that a section of a genre page opens. Presses and wheel turns change what is shown, and
 * the tests then compare the books on screen with the queries that the store has received. Books
 * are found by their rank, not by their title. Where a test makes the store fail or wait, it sets
 * this up before the press or scroll that sends the request.
 */
import { expect, type Page, test } from '@playwright/test';
import { events, expectHeld, holdStore, openApp, pressInStoreHome, screens, storeRequests, waitInVain } from './phone';

const LIST = '/v2/book-list';
const EMPTY = '필터에 해당하는 작품이 없습니다.';

const openRanking = (page: Page) => pressInStoreHome(page, '랭킹');
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
/** The book with this rank. The filter button shows a number too. */
const book = (page: Page, rank: number | RegExp) =>
  page
    .getByRole('button', { name: /^(?!필터)/ })
    .filter({ has: page.getByText(typeof rank === 'number' ? String(rank) : rank, { exact: true }) });
/** Any of the 30 books from this rank on: the scroll offset decides which are rendered. */
const anyBookFrom = (page: Page, rank: number) =>
  book(page, new RegExp(`^(${Array.from({ length: 30 }, (_, index) => rank + index).join('|')})$`)).last();

/** Audience, order, filter and offset of each request for the ranking. */
const choices = async (page: Page) =>
  (await storeRequests(page, LIST)).map(({ query: { audience, complete, offset, order } }) =>
    [audience, order, complete, offset].filter(Boolean).join(' '),
  );
/**
 * Polls, since the request may go out some time after the press. Parts without a value are left
 * out, so 'm20 monthly 0' means audience m20, order monthly and complete 0, and a request with an
 * offset would not match.
 */
const expectLastChoice = (page: Page, choice: string) => expect.poll(async () => (await choices(page)).at(-1)).toBe(choice);

async function scroll(page: Page, by: number) {
  // The wheel acts on whatever lies under the pointer, so the pointer moves over the list first.
  // Playwright doesn't wait for the scrolling to end, which is why callers poll or repeat.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, by);
}

test('a user filters the ranking of an age group, scrolls through it, and finds the same tab after a restart', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openRanking(page);
  await expect(tab(page, /^\d0대 여성$/).and(page.locator('[aria-selected=true]'))).toBeInViewport();

  await tab(page, '20대 남성').click();
  // The second press must not close the menu that the first one opens.
  await page.getByRole('button', { name: '주간' }).dblclick();
  await page.getByText('월간', { exact: true }).click();
  await expectLastChoice(page, 'm20 monthly');
  await page.getByRole('button', { name: '필터', exact: true }).dblclick();
  await page.getByRole('checkbox', { name: '완결작만' }).click();
  // The two boxes exclude each other: ticking this one must clear the first.
  await page.getByRole('checkbox', { name: '연재작만' }).click();
  await expect(page.getByRole('checkbox', { name: '완결작만' })).not.toBeChecked();
  await expectLastChoice(page, 'm20 monthly 0');
  await expect(book(page, 1)).toBeInViewport();

  // The first scroll closes the filters and moves the tabs out of view.
  await scroll(page, 300);
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(tab(page, '20대 남성')).not.toBeInViewport();
  // Ranks 31 and 61 begin the second and third page of 30 books. One turn of the wheel may end
  // before the next page has arrived, so it is repeated until a book from that rank on is
  // rendered.
  for (const next of [31, 61]) {
    await expect(async () => {
      await scroll(page, 1500);
      await expect(anyBookFrom(page, next)).toBeAttached({ timeout: 300 });
    }).toPass();
  }
  // Pressing the tab of the screen that is already open takes the list back to its top.
  await page.getByRole('tab', { name: '홈' }).click();
  await expect(book(page, 1)).toBeInViewport();
  await expect(tab(page, '20대 남성')).toBeInViewport();
  await book(page, 1).click();
  await expect.poll(() => screens(page)).toContain('contents_page');
  const pressed = (await events(page)).find(([name]) => name === 'genre_home_select_section_item')?.[1];
  expect(pressed).toMatchObject({ detail_tab: '20대 남성', filter: '연재작만', index: 0, order: '월간' });

  await openApp(page, { user: 'reader' });
  await expect(tab(page, '20대 남성')).toHaveAttribute('aria-selected', 'true');
  // The tab outlasts the restart, but the order is weekly again and no value for complete follows.
  await expectLastChoice(page, 'm20 weekly');
});

test('the ranking ignores late responses, loads again after a failure, and says when it is empty', async ({ page }) => {
  // The callback runs in the browser and can't see the variables of the test, so path and reply
  // are passed in as its argument.
  const answer = (reply: object) => page.evaluate(([path, reply]) => window.host.store.answer({ path }, reply), [LIST, reply] as const);
  await openApp(page);
  await openRanking(page);
  await expect(book(page, 1)).toBeInViewport();
  const first = book(page, 1);
  const usual = await first.innerText();

  // The response for the first tab arrives after the one for the second.
  const release = await holdStore(page, { path: LIST }, { times: 1 });
  await tab(page, '10대 여성').click();
  await expect(book(page, 1)).toHaveCount(0);
  await expectHeld(page);
  await tab(page, '전체').click();
  await expect(first).toHaveText(usual, { useInnerText: true });
  await release();
  await expect.poll(async () => (await choices(page)).includes('f10 weekly')).toBe(true);
  // Without this pause the next check could pass simply because the late response hasn't been
  // handled yet.
  await waitInVain(page);
  await expect(first).toHaveText(usual, { useInnerText: true });

  // A failed page leaves the list as it is, and is requested again only with the next scroll.
  await answer({ status: 500 });
  const before = (await choices(page)).length;
  await scroll(page, 3000);
  await expect.poll(async () => (await choices(page)).length).toBe(before + 1);
  await expect(book(page, 28)).toBeInViewport();
  await page.evaluate(() => window.host.store.reset());
  // At the end of the list a further turn downwards moves nothing, so each attempt goes up a
  // little first to cause a new scroll.
  await expect(async () => {
    await scroll(page, -100);
    await scroll(page, 1000);
    await expect(anyBookFrom(page, 31)).toBeAttached({ timeout: 500 });
  }).toPass();

  // A failure on the first page of a tab leaves no list to keep, so a button to load again is
  // expected instead.
  await answer({ status: 500 });
  await page.getByRole('tab', { name: '홈' }).click();
  await tab(page, '10대 여성').click();
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect(refresh).toBeVisible();
  await page.evaluate(() => window.host.store.reset());
  await refresh.click();
  await expect(first).toBeInViewport();
  await answer({ body: { success: true, data: {} }, times: 1 });
  await tab(page, '10대 남성').click();
  await expect(page.getByText(EMPTY)).toBeInViewport();
});

test('a section opens its full ranking, which loads further pages in spite of failures', async ({ page }) => {
  const answer = (reply: object) => page.evaluate(reply => window.host.store.answer({ path: '/v2/rankings' }, reply), reply);
  const header = page.getByRole('button', { name: /^침대 옆에 쌓인 로맨스/ });
  const ranked = (rank: number) => book(page, rank).last();
  const pages = async () => (await storeRequests(page, '/v2/rankings')).map(({ query }) => query.offset ?? '0');

  await openApp(page, { user: 'reader' });
  await pressInStoreHome(page, '도서');
  await pressInStoreHome(page, '로맨스 e북');
  await expect(async () => {
    await scroll(page, 300);
    await expect(header).toBeInViewport({ ratio: 1, timeout: 500 });
  }).toPass();
  await answer({ status: 500, times: 1 });
  await header.click();
  await page.getByRole('button', { name: '새로고침' }).click();
  await expect(ranked(1)).toBeInViewport();

  await answer({ status: 500, times: 1 });
  await expect(async () => {
    await scroll(page, 4000);
    // The first '0' is the failed opening, the second its repetition by the button, and '30' the
    // next page, which fails. Later requests are cut off, because the repeated scrolling may add
    // some.
    await expect.poll(async () => (await pages()).slice(0, 3), { timeout: 1000 }).toEqual(['0', '0', '30']);
  }).toPass();
  await expect(ranked(29)).toBeInViewport();
  await expect(async () => {
    await scroll(page, -4000);
    await scroll(page, 4000);
    await expect(anyBookFrom(page, 31)).toBeAttached({ timeout: 500 });
  }).toPass();

  await scroll(page, -8000);
  // Counted from zero, rank 2 has index 1, and the recommended book raises it to 2.
  await ranked(2).click();
  await expect.poll(() => screens(page)).toContain('contents_page');
  const pressed = (await events(page)).find(([name]) => name === 'ranking_list_select_item')?.[1];
  // The index also counts the recommended book beside the ranking.
  expect(pressed).toMatchObject({ index: 2, section_title: '침대 옆에 쌓인 로맨스', type: 'bestseller' });
});
