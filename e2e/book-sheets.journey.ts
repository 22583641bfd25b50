/*
 * Tests the sheets and lists that open from a book's page: its coupons and a collection of books.
 * The coupon tests take coupons in the sheet and then read the result from the line on the page
 * below, whose label sums them up. The collection test sorts the full list and judges the order by
 * the position of one book.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import { back, bookPage, expectBookPage, holdStore, openBook, pressAgain } from './phone';

/**
 * Matches any label that mentions coupons, because the text changes from the number available to
 * all taken.
 */
const couponLine = (page: Page) => bookPage(page).getByRole('button', { name: /쿠폰/ });
const coupon = (page: Page, title: string) => page.getByTestId('coupon').filter({ hasText: title });
const spinner = (page: Page) => page.getByRole('progressbar', { name: '불러오는 중' });

test("a coupon taken on a book's page is shown as taken, but only to that user", async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.webtoon, { user: 'reader' });
  await expect(couponLine(page)).toHaveAccessibleName('받을 수 있는 쿠폰 2장');
  // The second press must not close the sheet that the first one opens.
  await couponLine(page).dblclick();
  for (const title of ['이 작품', '장르']) {
    await coupon(page, title).click();
    await expect(coupon(page, title)).toHaveAccessibleName(/받은 쿠폰$/);
  }
  // Pressing a taken coupon again only gives a message, and back still closes the sheet
  // afterwards.
  await pressAgain(coupon(page, '장르'));
  await expect(page.getByText('이미 다운로드 받은 쿠폰입니다.')).toBeVisible();
  await back(page);
  await expect(coupon(page, '장르')).toHaveCount(0);
  await expect(couponLine(page)).toHaveAccessibleName('쿠폰 모두 받음');

  await page.evaluate(() => window.host.user(null));
  // With nobody signed in the line offers both coupons again, so the taken state belongs to the
  // account and not to the page.
  await expect(couponLine(page)).toHaveAccessibleName('받을 수 있는 쿠폰 2장');
});

test('the back key leaves a coupon that hangs while loading, and the coupon can be taken later', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.webtoon, { user: 'reader' });
  // The release function is not kept, so the request hangs until the store is reset further down.
  await holdStore(page, { path: '/coupon/issue' });
  await couponLine(page).click();
  await coupon(page, '장르').click();
  await expect(spinner(page)).toBeVisible();
  // A single press of back has to remove both the spinner and the sheet, although the request is
  // still open.
  await back(page);
  await expect(coupon(page, '장르')).toHaveCount(0);
  await expect(spinner(page)).toHaveCount(0);

  await page.evaluate(() => window.host.store.reset());
  await couponLine(page).click();
  await coupon(page, '장르').click();
  await expect(coupon(page, '장르')).toHaveAccessibleName(/받은 쿠폰$/);
});

test("a collection on a book's page opens as a full list, can be sorted, and opens its books", async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.eBook, { user: 'reader' });
  await bookPage(page)
    .getByRole('button', { name: /^여운이 긴 소설/ })
    .click();
  await expect(page.getByText('16개 작품')).toBeVisible();
  const bestRated = page.getByRole('button', { name: /^문 앞의 사람/ }).last();
  const isFirst = async () => {
    // Without a box the coordinates become `NaN`, which fails both comparisons, so the book simply
    // counts as not first.
    const { x, y } = (await bestRated.boundingBox()) ?? { x: NaN, y: NaN };
    return x === 16 && y < 150;
  };
  await expect(bestRated).toBeAttached();
  // The book must not lead the list in its default order, or the sorting below would prove
  // nothing.
  expect(await isFirst()).toBe(false);

  await page.getByRole('button', { name: '최신순' }).click();
  await page.getByRole('button', { name: '별점순' }).click();
  await expect.poll(isFirst).toBe(true);
  await bestRated.click();
  await expectBookPage(page);
  await expect(bookPage(page).getByText('문 앞의 사람', { exact: true }).first()).toBeVisible();
});
