/*
 * Checks what keyboard and screen reader users get from the app: which buttons can be reached, how
 * sheets close, and which tab or order is announced as chosen. Elements are mostly found by their
 * role and state, so a wrong role or state makes a test fail even if the screen looks right. The
 * first test walks through the focusable elements with the Tab key and compares their names on a
 * page, in a sheet and in a dialog.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import { back, bookPage, openAccountSettings, openApp, openBook, openTab, pressInStoreHome, selectedTab, storeHomeHeader } from './phone';

const button = (page: Page, name: RegExp | string) => page.getByRole('button', { name, exact: true });
const couponLine = (page: Page) => bookPage(page).getByRole('button', { name: /쿠폰/ });
const coupons = (page: Page) => page.getByTestId('coupon');

/** Returns the buttons and tabs that the Tab key reaches. */
async function walk(page: Page) {
  // A name counts once however often the focus comes round, so two buttons with the same name
  // would appear as one. Other elements give an empty string, which is dropped, and sorting makes
  // the result independent of where the focus started.
  const reached = new Set<string>();
  for (let step = 0; step < 20; step += 1) {
    await page.keyboard.press('Tab');
    reached.add(
      await page.evaluate(() => {
        const { activeElement: element } = document;
        return element?.matches('[role=button], [role=tab]') ? element.ariaLabel || element.textContent : '';
      }),
    );
  }
  return [...reached].filter(Boolean).toSorted();
}

test('the keyboard reaches the buttons of the topmost screen, sheet or dialog, and none below it', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.webtoon, { user: 'reader' });
  expect(await walk(page)).toEqual(expect.arrayContaining(['뒤로 가기', '관심 작품', '공유']));
  await couponLine(page).click();
  await expect(coupons(page)).toHaveCount(2);
  // Unlike the check of the page above, this one allows no further names: a button of the book's
  // page among them would mean that the focus can leave the sheet.
  expect(await walk(page)).toEqual(['닫기', expect.stringMatching(/쿠폰 받기$/), expect.stringMatching(/쿠폰 받기$/)]);
  await back(page);
  await expect(coupons(page)).toHaveCount(0);
  await back(page);
  await openTab(page, 'MY');
  await expect(selectedTab(page)).toHaveText('MY');
  const inMy = await walk(page);
  expect(inMy).toContain('설정');
  expect(inMy).not.toContain('웹소설');

  await openAccountSettings(page);
  await button(page, '카카오 계정 연동 해제').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  expect(await walk(page)).toEqual(['취소', '확인']);
});

test('a sheet closes with its button, and on an iPhone with the escape gesture of the screen reader', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.webtoon, { user: 'reader', os: 'ios' });
  await couponLine(page).click();
  await expect(coupons(page)).toHaveCount(2);
  // The sheet ignores presses while it opens, since they may repeat the last one.
  await expect(async () => {
    // The short limits end a failed attempt quickly, so that the press is repeated until the sheet
    // accepts it.
    await button(page, '닫기').click({ position: { x: 20, y: 20 }, timeout: 1000 });
    await expect(coupons(page)).toHaveCount(0, { timeout: 2000 });
  }).toPass();

  await couponLine(page).click();
  // The key press goes to the focused element, so the focus is put inside the sheet first.
  await coupons(page).first().focus();
  await page.keyboard.press('Escape');
  await expect(coupons(page)).toHaveCount(0);
  await expect(bookPage(page)).toBeInViewport();
});

test("screen readers learn which tab is selected, and don't report that tab as disabled", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const chosen = storeHomeHeader(page).getByRole('tab', { selected: true });
  // Two tabs are selected at once, the genre and the section within it, and the list of patterns
  // demands exactly these two in this order.
  await expect(chosen).toHaveText([/^웹툰/, /^추천/]);
  await pressInStoreHome(page, '요일별');
  await expect(chosen).toHaveText([/^웹툰/, /^요일별/]);
  await pressInStoreHome(page, '도서');
  await expect(chosen.first()).toHaveText(/^도서/);
  await expect(chosen.first()).toBeEnabled();

  await openTab(page, '검색');
  const genres = page.getByRole('tablist').filter({ hasText: '웹소설' });
  await genres.getByRole('tab', { name: '만화' }).click();
  await expect(genres.getByRole('tab', { selected: true })).toHaveText('만화');
  // Search suggestions hide the page below from screen readers.
  await expect(page.getByRole('heading', { name: '지금 많이 찾는 작품' })).toBeVisible();
  await page.getByRole('textbox').fill('겨울');
  await expect(page.getByRole('heading', { name: '작품', exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: '지금 많이 찾는 작품' })).toHaveCount(0);
});

test('screen readers learn in which order the episodes of a book are listed', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.romanceSeries);
  const order = (name: string) => bookPage(page).getByRole('button', { name, exact: true });
  await expect(order('회차순')).toBeEnabled();
  await order('최신순').click();
  // The pattern fits the buttons of both orders. The check needs a single match, so it also fails
  // if both are reported as pressed.
  await expect(bookPage(page).getByRole('button', { name: /순$/, pressed: true })).toHaveText('최신순');
});
