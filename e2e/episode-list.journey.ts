import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  back,
  bookPage,
  closeReader,
  expectBookPage,
  expectHeld,
  holdStore,
  openApp,
  openBook,
  openLink,
  reader,
  storeRequests,
  waitInVain,
} from './phone';

const list = (page: Page) => page.getByTestId('episodeRows');

/** Numbers of the episodes in view, and the top of the first one. */
const view = (page: Page) =>
  list(page).evaluate(frame => {
    const { top, bottom } = frame.getBoundingClientRect();
    const rows = [...frame.querySelectorAll('[data-testid="product"]')]
      .map(row => ({ row, y: Math.round(row.getBoundingClientRect().y - top) }))
      .filter(({ y }) => y > -103 && y < bottom - top)
      .toSorted((a, b) => a.y - b.y);
    const numberOf = (row: Element) => Number(/(\d+)화/.exec(row.textContent!)![1]);
    return { numbers: rows.map(({ row }) => numberOf(row)), y: rows[0]?.y };
  });

async function scroll(page: Page, by: number) {
  await list(page).hover();
  for (let left = Math.abs(by); left > 0; left -= 600) {
    await page.mouse.wheel(0, Math.sign(by) * Math.min(left, 600));
    // The list needs time to render new rows.
    await page.waitForTimeout(50);
  }
}

async function openList(page: Page) {
  await openBook(page, EXAMPLE_BOOKS.longSeries, { user: 'reader' });
  await bookPage(page).getByText('총 3000화', { exact: true }).click();
  await expect.poll(async () => (await list(page).boundingBox())?.x).toBe(0);
  await expect.poll(() => view(page)).toMatchObject({ numbers: expect.arrayContaining([1500, 1506]), y: 0 });
}

test("the episode list starts at the first episode if the book's page could not load any", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 }));
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.longSeries}`);
  await expectBookPage(page);
  await bookPage(page).getByText('총 3000화', { exact: true }).click();
  await expect.poll(async () => (await list(page).boundingBox())?.x).toBe(0);
  await expect.poll(() => view(page)).toMatchObject({ numbers: expect.arrayContaining([1, 2]), y: 0 });
});

test('open episode lists start at the first episode for the next user', async ({ page }) => {
  await openList(page);
  await page.evaluate(() => window.host.user('newcomer'));
  await expect.poll(() => view(page)).toMatchObject({ numbers: expect.arrayContaining([1, 2]), y: 0 });

  await openBook(page, EXAMPLE_BOOKS.longSeries, { user: 'reader' });
  await bookPage(page).getByText('선택 구매', { exact: true }).click();
  const rows = page.getByTestId('selectableProduct');
  await expect(rows.filter({ hasText: '1500화' }).last()).toBeInViewport();
  await page.evaluate(() => window.host.user('newcomer'));
  await expect(rows.filter({ hasText: / 1화/ }).last()).toBeInViewport();
});

test('changing the order of the episode list while a page loads leaves no rows of the old order', async ({ page }) => {
  await openList(page);
  const release = await holdStore(page, { path: '/v1/products' }, { times: 1 });
  await page.evaluate(() => window.host.store.clearRequests());
  await scroll(page, 3600);
  await expectHeld(page);
  await page.getByText('최신순', { exact: true }).last().click();
  await expect.poll(async () => (await view(page)).numbers[0]).toBe(3000);
  await release();
  await expect.poll(async () => (await storeRequests(page, '/v1/products')).length).toBe(2);

  await scroll(page, 52 * 103);
  await expect.poll(async () => (await view(page)).numbers.length).toBeGreaterThan(6);
  const { numbers } = await view(page);
  expect(numbers[0]).toBeLessThan(2960);
  expect(numbers).toEqual(numbers.map((_, index) => numbers[0]! - index));
});

test("after reading, the episode list is where it was, and the book's page starts with the episode just read", async ({ page }) => {
  await openList(page);
  // Scrolls above the first loaded row, so that another page loads.
  await scroll(page, -600);
  await expect.poll(async () => (await storeRequests(page, '/v1/products')).length).toBe(2);
  await scroll(page, -250);
  await expect.poll(async () => (await view(page)).numbers[0]).toBe(1492);
  const before = await view(page);
  expect(before.y).toBeLessThan(0);

  await list(page)
    .getByText(/ 1493화$/)
    .click();
  await expect(reader(page)).toBeVisible();
  await expect.poll(async () => (await storeRequests(page, '/v1/products')).length).toBeGreaterThan(2);
  await closeReader(page);
  await waitInVain(page);
  await expect.poll(() => view(page)).toEqual(before);

  await back(page);
  await expect(list(page)).toHaveCount(0);
  await expect(bookPage(page).getByTestId('product').first()).toContainText(' 1493화');
});

test('a rented episode shows how long it can still be read once it has been opened', async ({ page }) => {
  await openList(page);
  const row = list(page).getByTestId('product').filter({ hasText: ' 1501화' });
  await expect(row).toContainText('대여중');
  await row.getByText(/ 1501화$/).click();
  await expect(reader(page)).toBeVisible();
  await closeReader(page);
  await expect(row).toContainText('일 남음');
});
