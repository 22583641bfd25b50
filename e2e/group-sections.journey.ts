/*
 * Drives the keyword section of the store home in a browser and checks what survives navigation:
 * the selected keyword tab, and the scroll offset of its books. Both tests open the app and scroll
 * to the section first, because its tabs can be found only once it is rendered. Results come from
 * the page itself and from the events, screens and store requests that the phone helpers return.
 */
import { expect, type Page, test } from '@playwright/test';
import { back, events, expectBookPage, openApp, pressAgain, pressInStoreHome, screens, storeRequests } from './phone';

const KEYWORDS = '키워드로 골라 볼까요';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Retries, since a section is rendered only when near, and may be rendered again. */
const scrollTo = (page: Page, title: string) =>
  expect(async () => {
    await page.getByText(title).scrollIntoViewIfNeeded();
    await expect(page.getByText(title)).toBeInViewport({ timeout: 1000 });
  }).toPass();

/**
 * Gives the keyword names that were reported as selected, oldest first; other events become an
 * empty array, which flatMap drops.
 */
const chosen = async (page: Page) =>
  (await events(page)).flatMap(([name, params]) => (name === 'genre_home_select_keyword_tab' ? [params.name] : []));

test('a selected keyword stays selected after a visit to one of its books or to another genre', async ({ page }) => {
  await openApp(page);
  await scrollTo(page, KEYWORDS);
  await expect(tab(page, '#성장물')).toHaveAttribute('aria-selected', 'true');
  await tab(page, '#유쾌한').click();
  await expect(tab(page, '#유쾌한')).toHaveAttribute('aria-selected', 'true');
  // The selected tab is centred, although bold text makes it wider.
  const offCentre = async () => {
    // A tab 80 wide at x 155 has its centre at 155 + 40 = 195, which gives 0.
    const { width, x } = (await tab(page, '#유쾌한').boundingBox())!;
    return Math.abs(x + width / 2 - 195);
  };
  await expect.poll(offCentre).toBeLessThan(1.5);

  const book = page.getByText(KEYWORDS).locator('xpath=following::*[@role="tablist"][1]/following::*[@role="button"][1]');
  await book.click();
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page']);
  await back(page);
  await expect(tab(page, '#유쾌한')).toBeInViewport();
  // The keyword was pressed once, yet the last two reports must both name it; slice ignores what
  // was reported earlier.
  await expect.poll(async () => (await chosen(page)).slice(-2)).toEqual(['#유쾌한', '#유쾌한']);
  expect((await storeRequests(page, '/v2/slots')).every(({ status }) => status === 200)).toBe(true);

  await pressInStoreHome(page, '도서');
  await pressInStoreHome(page, '웹툰');
  await scrollTo(page, KEYWORDS);
  await expect(tab(page, '#유쾌한')).toHaveAttribute('aria-selected', 'true');
});

test('pressing the selected keyword scrolls its books back to the start, but opening one of them does not', async ({ page }) => {
  await openApp(page);
  await scrollTo(page, KEYWORDS);
  // Searches only this section: until its books load, the next button is another section's.
  const section = tab(page, '#성장물').locator(`xpath=ancestor::*[contains(., "${KEYWORDS}")][1]`);
  const books = section.locator('xpath=.//*[@role="button"][preceding::*[@role="tab"][1][starts-with(., "#")]]');
  // Climbs from the first book to the nearest ancestor that scrolls sideways. The handle stays
  // bound to that element, so later reads concern the list that was scrolled here.
  const list = await books.first().evaluateHandle(element => {
    while (getComputedStyle(element).overflowX !== 'auto') element = element.parentElement!;
    return element;
  });
  const offset = () => list.evaluate(({ scrollLeft }) => scrollLeft);
  await list.evaluate(element => (element.scrollLeft = 138));
  await books.nth(2).click();
  await expectBookPage(page);
  await back(page);
  await expect.poll(() => screens(page)).toEqual(['genre_home', 'contents_page', 'genre_home']);
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
  // Compares with 0 and not with 138, since the click may itself have scrolled the third book into
  // view.
  expect(await offset()).toBeGreaterThan(0);
  await pressAgain(tab(page, '#성장물'));
  await expect.poll(offset).toBe(0);
});
