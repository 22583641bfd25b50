/*
 * Follows a user through the list of exclusive titles: opening it, switching tabs, sorting,
 * filtering, and recovering from failed loads or a change of user. What the screen shows is
 * checked against the GraphQL requests recorded by the test store, so both the visible state and
 * the variables sent have to agree. Requests are read in the order they were made, so the tests
 * look at the newest one or at the first few. The visible total serves as the sign that a list has
 * loaded.
 */
import { expect, type Page, test } from '@playwright/test';
import type { QuvoOnlyVariables } from '../src/api/graphql/store-lists';
import { back, events, expectBookPage, openApp, openBook, openLink, outlastHaste, storeHomeHeader, storeRequests } from './phone';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * Matches a whole text such as "1,234개 작품". Tests wait for it before they read the number or go
 * on.
 */
const total = (page: Page) => page.getByText(/^[\d,]+개 작품$/);
const option = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
/**
 * The name may end with the number of active filters, as in "필터 2". The visible text has no space,
 * so checks of the text expect "필터2".
 */
const filterButton = (page: Page) => page.getByRole('button', { name: /^필터( \d)?$/ });

/**
 * Text that occurs in the query for exclusive titles. It picks out those requests from the others
 * to `/graphql`, and also tells the test store which ones to fail.
 */
const LIST = 'QuvoOnlyItem';
/** Variables of the requests for exclusive titles. */
const lists = async (page: Page) =>
  (await storeRequests(page, '/graphql')).flatMap(({ body }) => {
    const { query, variables } = body as { query: string; variables: QuvoOnlyVariables };
    return query.includes(LIST) ? [variables] : [];
  });
/**
 * Drops all that isn't a digit, so "1,234개 작품" becomes 1234.
 */
const countOf = async (page: Page) => Number((await total(page).innerText()).replace(/\D/g, ''));

test("a user opens the list of all exclusive titles from a book's page, and filters it", async ({ page }) => {
  await openBook(page, '26460001', { user: 'reader' });
  await page.getByRole('button', { name: '오직 여기에서만' }).click();
  await expect(tab(page, '웹소설')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'e북').click();
  await tab(page, '도서').click();
  // 도서 is pressed while e북 is open and must not replace it as the selected tab. Under 전체 it isn't
  // offered at all.
  await expect(tab(page, 'e북')).toHaveAttribute('aria-selected', 'true');
  await tab(page, '전체').click();
  await expect(tab(page, '도서')).toHaveCount(0);
  await expect(total(page)).toBeVisible();
  // Kept for the comparison below, where the filters must leave fewer titles.
  const all = await countOf(page);

  await page.getByText('추천순').click();
  await page.getByText('평점순').click();
  await expect(total(page)).toBeVisible();
  // A double press must leave the filters open, since both options are pressed next.
  await filterButton(page).dblclick();
  await option(page, '대여').click();
  await option(page, '완결').click();
  await expect(filterButton(page)).toHaveText('필터2');
  // The newest request must carry both filters and the order chosen before. It is polled because
  // the request may follow the press with a delay.
  await expect
    .poll(async () => (await lists(page)).at(-1))
    .toMatchObject({
      adultOption: 'EXCLUDE_ADULT',
      genre: 'all',
      onlyRentAvailable: true,
      order: 'RATING',
      seriesCompleted: true,
    });
  await expect(total(page)).toBeVisible();
  expect(await countOf(page)).toBeLessThan(all);

  // The touch that closes the filters opens no book, the next one does.
  const book = page.getByRole('button', { name: /\(\d/ }).and(page.locator(':visible')).last();
  await book.tap();
  await expect(option(page, '대여')).toHaveCount(0);
  await outlastHaste(page);
  await book.tap();
  // The page that the test started from is still in the document, so the new one makes two.
  await expect(page.getByTestId('bookPageList')).toHaveCount(2);
  await expectBookPage(page);
  const pressed = (await events(page)).filter(([name]) => name === 'quvo_only_select_item');
  // One event in all, although the list was tapped twice: the tap that closed the filters must not
  // count as a choice.
  expect(pressed.map(([, params]) => params)).toEqual([
    expect.objectContaining({ category: 'all', filter: '대여, 완결', order: '평점순' }),
  ]);
});

test('the list of exclusive titles loads again after a failure, and drops its filters when another user signs in', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://QuvoOnly/all');
  await expect(total(page)).toBeVisible();
  // A failed page leaves the list as it is, and loads with the next scroll.
  await page.evaluate(path => window.host.store.answer({ path }, { status: 500, times: 1 }), LIST);
  // Page numbers in the order of the requests, with repeats, so that a second try can be seen.
  const pages = async () => (await lists(page)).map(({ pageLimitInput }) => pageLimitInput.page);
  await page.mouse.move(195, 600);
  // Scrolls until the second page has been asked for. Only the first two numbers are compared,
  // since further requests may follow quickly.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect.poll(async () => (await pages()).slice(0, 2), { timeout: 1000 }).toEqual([1, 2]);
  }).toPass();
  await expect(total(page)).toBeVisible();
  // Scrolls up first, because a list that is already at its end wouldn't move any further down.
  // The numbers 1, 2, 2, 3 mean that the failed page 2 was asked for again before page 3, so no
  // titles were skipped.
  await expect(async () => {
    await page.mouse.wheel(0, -4000);
    await page.mouse.wheel(0, 4000);
    expect((await pages()).slice(0, 4)).toEqual([1, 2, 2, 3]);
  }).toPass();

  // Without `times` the failure lasts until the reset, so the new tab has nothing to show but the
  // button for a refresh.
  await page.evaluate(path => window.host.store.answer({ path }, { status: 500 }), LIST);
  await tab(page, '웹소설').click();
  const refresh = page.getByRole('button', { name: '새로고침' });
  await expect(refresh).toBeVisible();
  await page.evaluate(() => window.host.store.reset());
  await refresh.click();
  await expect(total(page)).toBeVisible();

  await filterButton(page).click();
  await option(page, '완결').click();
  await expect(filterButton(page)).toHaveText('필터1');
  // Changes the user while a filter is set and the filters are open. The filter must go, but the
  // tab stays, and the new request must say so too.
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(filterButton(page)).toHaveText('필터');
  await expect(tab(page, '웹소설')).toHaveAttribute('aria-selected', 'true');
  await expect.poll(async () => (await lists(page)).at(-1)).toMatchObject({ genre: 'webnovel', seriesCompleted: false });
  await expect(total(page)).toBeVisible();
  // The back key closes the filters first.
  await expect(option(page, '완결')).toBeVisible();
  await back(page);
  await expect(option(page, '완결')).toHaveCount(0);
  // The first step back closed only the filters, so the list is still there for the second one to
  // leave.
  await expect(total(page)).toBeVisible();
  await back(page);
  await expect(storeHomeHeader(page)).toBeInViewport();
});
