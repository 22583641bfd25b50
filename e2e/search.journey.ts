/*
 * Drives the search tab from typing to results and back, in a browser that stands in for the
 * phone. The search field, the suggestions and the landing page are looked up in the app's own
 * page, while the results are looked up in the web page that the app embeds. Tests steer the store
 * by holding or replacing its answers, then compare what is on the screen with the requests and
 * analytics events that were recorded. A hold or replacement has to be in place before the step
 * that triggers the request.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  back,
  doubleTap,
  events,
  expectBookPage,
  expectHeld,
  holdStore,
  inWebPage,
  openApp,
  storeRequests,
  swipe,
  waitInVain,
  webPage,
} from './phone';

const field = (page: Page) => page.getByPlaceholder('제목, 작가, 출판사 검색');
const landing = (page: Page) => page.getByText('지금 많이 찾는 작품');
/**
 * The exact match matters: '겨울' is also part of the names "'겨울' 검색" and '겨울 삭제', which belong to
 * other buttons.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const results = (page: Page) => webPage(page).getByRole('heading', { name: /^작품/ });

async function openSearch(page: Page, parameters: Record<string, string> = {}) {
  await openApp(page, { user: 'reader', ...parameters });
  await page.getByRole('tab', { name: '검색' }).click();
  await expect(landing(page)).toBeVisible();
}

/**
 * Gives one value for each recorded request to the path, so a check on the list also proves how
 * many requests were sent.
 */
const keywords = async (page: Page, path: string, name: string) => (await storeRequests(page, path)).map(({ query }) => query[name]);

test('search suggests titles while typing, opens a book, and repeats a search from the history', async ({ page }) => {
  await openSearch(page);
  await field(page).click();
  // A Korean syllable grows while it is composed, which `fill` can't imitate, so the steps go to
  // the browser as input method events. Such a session exists only in Chromium browsers.
  const keyboard = await page.context().newCDPSession(page);
  // The letters come without a pause, which would end the word.
  await Promise.all(
    ['ㄱ', '겨', '경', '겨우', '겨울'].map(text =>
      keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length }),
    ),
  );
  await button(page, "'겨울' 검색").waitFor();
  // Five compositions lead to one request. Half-built syllables such as '겨' and '경' must not reach
  // the store.
  expect(await keywords(page, '/search', 'keyword')).toEqual(['겨울']);
  await page.getByRole('button', { name: /^겨울 대공의 늦가을/ }).click();
  await expectBookPage(page);
  await back(page);

  await field(page).click();
  await button(page, "'겨울' 검색").click();
  const book = webPage(page).getByRole('link', { name: /^유리공과 겨울 대공/ });
  await book.scrollIntoViewIfNeeded();
  // A late font would change the height of the titles.
  await inWebPage(page, 'document.fonts.ready.then(() => true)');
  // The position is relative to the viewport, so finding the same box after coming back proves
  // that the scroll position was kept. It has to be measured after the scrolling and the fonts.
  const place = await book.boundingBox();
  await book.click();
  await expectBookPage(page);
  await back(page);
  await expect.poll(() => book.boundingBox()).toEqual(place);

  await back(page);
  await expect(landing(page)).toBeVisible();
  await expect(field(page)).toHaveValue('');
  // This exact name belongs to the recent keyword, which the earlier search left on the landing
  // page.
  await button(page, '겨울').click();
  await expect(results(page)).toBeVisible();
  await expect(field(page)).toHaveValue('겨울');
  // One event for each way taken above, in order: the suggested title, the "'겨울' 검색" button, and
  // the recent keyword.
  expect((await events(page)).flatMap(([name]) => (name.startsWith('search_select') ? [name] : []))).toEqual([
    'search_select_instant_item',
    'search_select_result_shortcut',
    'search_select_recent_item',
  ]);
});

test('search sends special characters unchanged, and shows suggestions only for the last text', async ({ page }) => {
  await openSearch(page);
  // These characters have a meaning in a URL. Without encoding, '#' would cut the keyword down to
  // '50% ', and '+' could arrive as a space.
  const odd = '50% #A&B=c+d 😀';
  await field(page).fill(odd);
  await expect.poll(() => keywords(page, '/search', 'keyword')).toEqual([odd]);
  await field(page).press('Enter');
  await expect(webPage(page).getByText(`‘${odd}’에 대한 결과가 없습니다.`)).toBeVisible();
  expect(await keywords(page, '/inapp/search', 'q')).toEqual([odd]);

  // Holds one request only, the one for '장강', so the request for the next text can be answered
  // before it.
  const release = await holdStore(page, { path: '/search' }, { times: 1 });
  await field(page).fill('장강');
  await expectHeld(page);
  await field(page).fill('겨울 대공의');
  await expect(page.getByRole('button', { name: /^겨울 대공의 늦가을/ })).toBeVisible();
  await release();
  // The held keyword comes last here although it was typed second, because its answer went out
  // last. Waiting for it also makes sure that the late answer exists before the check that it
  // isn't shown.
  await expect.poll(() => keywords(page, '/search', 'keyword')).toEqual([odd, '겨울 대공의', '장강']);
  await expect(page.getByRole('button', { name: /^장강/ })).toBeHidden();
});

test('search results can be closed, and their filter for adults-only books also applies to the suggestions', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('겨울');
  await field(page).press('Enter');
  await webPage(page).getByText('성인 작품 제외').click();
  await expect(webPage(page).getByText('성인 작품 포함')).toBeVisible();
  // Back first undoes the step inside the web page, and the results stay open.
  await back(page);
  await expect(webPage(page).getByText('성인 작품 제외')).toBeVisible();
  await webPage(page).getByRole('button', { name: '검색 닫기' }).click();
  await expect(landing(page)).toBeVisible();
  await field(page).fill('겨울');
  const exclude = page.getByRole('switch', { name: '성인 제외' });
  // The switch beside the suggestions takes over the choice made in the results, even though back
  // has changed the label there.
  await expect(exclude).toBeChecked();

  // Only an adults-only book matches, so the switch for such books must stay.
  const forAdults = page.getByRole('button', { name: /^장마의 펭귄/ });
  await field(page).fill('장마의 펭');
  await expect(page.getByText('작품', { exact: true })).toBeHidden();
  await exclude.click();
  await expect(forAdults).toBeVisible();
});

test('a banner that loads late does not move the rest of the search page', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // Opening the tab requests the banner, so the hold must come first.
  const release = await holdStore(page, { path: '/api/banners/search-landing-page' });
  await page.getByRole('tab', { name: '검색' }).click();
  await expect(landing(page)).toBeVisible();
  const banner = page.getByRole('button', { name: /고백 대필소/ });
  // The position below must be measured without the banner, or the comparison would prove nothing.
  await expect(banner).toBeHidden();
  const place = await landing(page).boundingBox();
  await release();
  await expect(banner).toBeVisible();
  expect(await landing(page).boundingBox()).toEqual(place);
});

test('the search page works without its banner or its popular books, and again after the phone was offline', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => {
    window.host.store.answer({ path: '/api/banners/search-landing-page' }, { status: 404 });
    window.host.store.answer({ path: '/v2/search/frequently-searched-books' }, { status: 500 });
  });
  const tab = page.getByRole('tab', { name: '검색' });
  await tab.click();
  await expect(page.getByText('최근 검색어 내역이 없습니다.')).toBeVisible();
  await expect(landing(page)).toBeHidden();
  await page.evaluate(() => window.host.store.reset());
  // Retries, since the app ignores a quick second press, and may reuse the failed response.
  await expect(async () => {
    await tab.click();
    // The short timeout ends one attempt early, so that `toPass` can press the tab again.
    await expect(landing(page)).toBeVisible({ timeout: 2000 });
  }).toPass();

  // A swipe over the ranking scrolls the page or, sideways, opens the next genre.
  const top = (await landing(page).boundingBox())!.y;
  // The finger moves up by 100, which moves the content up and makes its y smaller.
  await swipe(page, { x: 300, y: 700 }, { y: -100 });
  await expect.poll(async () => (await landing(page).boundingBox())!.y).toBeLessThan(top);
  await swipe(page, { x: 300, y: 700 }, { x: -200 });
  const genres = async () => (await events(page)).flatMap(([name, { tab }]) => (name === 'search_select_popular_tab' ? [tab] : []));
  await expect.poll(genres).toEqual(['웹소설']);
  // This swipe is only just long enough.
  await swipe(page, { x: 100, y: 700 }, { x: 105 });
  await expect.poll(genres).toEqual(['웹소설', '웹툰']);

  await page.getByRole('tab', { name: '도서' }).click();
  await button(page, '분류 전체').click();
  await button(page, '소설').click();
  await expect(button(page, '분류 소설')).toBeVisible();

  await field(page).fill('겨울');
  await page.evaluate(() => window.host.online(false));
  await field(page).press('Enter');
  await expect(page.getByText('오프라인 상태입니다.')).toBeVisible();
  await field(page).fill('겨');
  await page.evaluate(() => window.host.online(true));
  await button(page, '새로고침').click();
  await expect(landing(page)).toBeVisible();
  // This adds to the text instead of replacing it: '겨' and '울' give '겨울' only if the field kept
  // its text through the refresh.
  await field(page).pressSequentially('울');
  await expect(button(page, "'겨울' 검색")).toBeVisible();
  await field(page).press('Enter');
  await expect(results(page)).toBeVisible();

  // Opens the app again to check that the chosen category and the recent keyword outlast a
  // restart.
  await openApp(page);
  await tab.click();
  await expect(button(page, '분류 소설')).toBeVisible();
  await expect(button(page, '겨울')).toBeVisible();
});

test('search results close when another user signs in, and the ranking is loaded for that user', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('겨울');
  await field(page).press('Enter');
  await expect(results(page)).toBeVisible();
  await page.evaluate(() => window.host.user(null));
  await expect(landing(page)).toBeVisible();
  await expect(field(page)).toHaveValue('');
  // Query values are strings, hence 'true' and 'false' in quotes. The last entry belongs to the
  // latest ranking request.
  const rankings = () => keywords(page, '/v2/search/frequently-searched-books', 'is_verified_adult');
  await expect.poll(async () => (await rankings()).at(-1)).toBe('false');

  // All users of a phone share the recent keywords.
  await page.evaluate(() => window.host.user('reader'));
  await expect.poll(async () => (await rankings()).at(-1)).toBe('true');
  await page.evaluate(() => window.host.user('unverified'));
  await expect(button(page, '겨울')).toBeVisible();
  await expect.poll(async () => (await rankings()).at(-1)).toBe('false');
});

test('a double tap on a recent keyword searches for it, and one on its delete button deletes only this keyword', async ({ page }) => {
  await openSearch(page);
  for (const keyword of ['가을', '여름', '겨울']) {
    await field(page).fill(keyword);
    await field(page).press('Enter');
    // Going back before the results are there could leave the search page instead of closing the
    // results.
    await expect(results(page)).toBeVisible();
    await back(page);
    await expect(landing(page)).toBeVisible();
  }
  await doubleTap(button(page, '겨울'));
  await expect(results(page)).toBeVisible();
  await waitInVain(page);
  // The first tap already opens the results, so the second one must not open a book that appears
  // under the finger.
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
  await back(page);

  await doubleTap(button(page, '겨울 삭제'));
  await expect(button(page, '겨울')).toHaveCount(0);
  await waitInVain(page);
  // The second tap must neither delete the next keyword nor search for it, which would fill the
  // field.
  await expect(button(page, '여름')).toBeVisible();
  await expect(field(page)).toHaveValue('');

  // Keywords can be deleted in quick succession.
  for (const name of ['여름', '가을']) {
    await button(page, `${name} 삭제`).tap();
    await expect(button(page, name)).toHaveCount(0);
    // After this pause a tap counts as a new one, unlike the second half of the double tap above.
    await page.waitForTimeout(300);
  }
});
