import { expect, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  answerPhone,
  back,
  bookRow,
  expectBookPage,
  nativeCalls,
  openApp,
  openBook,
  openLink,
  outlastHaste,
  pressBookRow,
  reader,
  screens,
  STORE,
  storeRequests,
  waitInVain,
  webPage,
} from './phone';

const FREE_FOR_ALL = '20020001';
const ADULTS_ONLY_EPISODE = '20080030';

test('signing in at an adults-only episode opens it for that account', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.mixedEpisodes);
  await pressBookRow(page, '3화');
  // The app asks for a login through a native dialog; the pattern picks the account to sign in
  // with.
  await answerPhone(page, '로그인', /책갈피/);
  await expect(reader(page)).toBeVisible();
  // The `false` after the book id means that the account owns the book.
  expect(await nativeCalls(page, 'RNLibraryManager', 'downloadBook')).toEqual([['26460003', false, true, expect.anything()]]);
  // One recorded login shows that opening the episode did not ask for the account a second time.
  expect(await nativeCalls(page, 'RNAccountManager', 'tryLogin')).toHaveLength(1);
});

test('a user who signs in at an adults-only book can verify their age, and sees nothing of the book before', async ({ page }) => {
  await openApp(page);
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.adultsOnly}`);
  await answerPhone(page, '로그인', /새벽달/);
  await expect(page.getByText('성인 인증 안내')).toBeVisible();
  // The app switches accounts during this wait.
  await waitInVain(page);
  // Checked only after the wait, because the title could also appear late, once the account has
  // changed but the age is still unverified.
  await expect(page.getByText('712호의 목격자')).toHaveCount(0);
  await page.getByText('성인 인증', { exact: true }).click();
  await expect.poll(() => nativeCalls(page, 'Linking', 'openURL')).toEqual([[expect.stringContaining('verify-adult')]]);
});

test('a push notification about an adults-only book opens the book after the login', async ({ page }) => {
  await openApp(page);
  // The address is that of the episode's viewer, yet the test expects the book's page, followed by
  // exactly one attempt to get the book.
  await page.evaluate(url => window.host.push({ category: 'notice', url }), `${STORE}/books/${ADULTS_ONLY_EPISODE}/view`);
  await answerPhone(page, '로그인', /책갈피/);
  await expectBookPage(page);
  await expect.poll(() => nativeCalls(page, 'RNLibraryManager', 'tryPurchaseBook')).toHaveLength(1);
});

test('pressing a free book again does not cancel its download', async ({ page }) => {
  await openBook(page, FREE_FOR_ALL);
  // Stretches the download to 60 seconds, so that it is still running when the row is pressed the
  // second time.
  await page.evaluate(() => window.host.downloads({ seconds: 60 }));
  await pressBookRow(page, '1화');
  await expect(bookRow(page, '1화').getByRole('button', { name: '다운로드 취소' })).toBeVisible();
  await outlastHaste(page);
  await pressBookRow(page, '1화');
  await waitInVain(page);
  // Both counts matter: the second press must neither start another download nor cancel the first.
  expect(await nativeCalls(page, 'RNLibraryManager', 'downloadBook')).toHaveLength(1);
  expect(await nativeCalls(page, 'RNLibraryManager', 'cancelDownloadBook')).toEqual([]);
});

test('a double tap on a link in a web page opens only one screen', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://EventWebView/first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  const book = await webPage(page).locator('.grid a').first().getAttribute('href');
  // Counts the screens of one name in the stack, so a check can compare with the number before the
  // tap.
  const openings = async (name: string) => (await screens(page)).filter(screen => screen === name).length;
  const links = [
    [`__navigate('${book}')`, 'contents_page'],
    [`__navigate('quvo://ContentsHome/${FREE_FOR_ALL}')`, 'contents_page'],
    [`app.send('openCart')`, 'cart_webview'],
    // This link comes last, since it also opens the e-book viewer later.
    [`__navigate('${book}/view')`, 'contents_page'],
  ] as const;
  for (const [tap, screen] of links) {
    // Waits until a previously opened cart has closed.
    await expect(page.locator('iframe')).toHaveCount(1);
    const before = await openings(screen);
    // Runs the link's script twice, 150 ms apart, inside the web page. The timers get the script
    // as text, which the page evaluates in its own global scope.
    await webPage(page)
      .locator('body')
      .evaluate((_, script) => [0, 150].forEach(delay => setTimeout(script, delay)), tap);
    // The poll passes as soon as the first tap has opened its screen. The same check after the
    // wait catches a second screen that opens late.
    await expect.poll(() => openings(screen), tap).toBe(before + 1);
    await waitInVain(page);
    expect(await openings(screen), tap).toBe(before + 1);
    await back(page);
  }
});

test('signing in on the cart page also signs in the wish list beside it and the page below', async ({ page }) => {
  await openApp(page);
  await openLink(page, 'quvo://EventWebView/first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  await openLink(page, `quvo://CartWebView/${encodeURIComponent(`${STORE}/wishlist`)}`);
  // The locators are resolved anew at each use, so this one still finds the wish list after the
  // cart's frame has been inserted before it.
  const wishes = page.locator('iframe').last().contentFrame();
  await expect(wishes.getByRole('link', { name: '로그인' })).toBeVisible();
  await page.getByRole('tab', { name: '카트', exact: true }).click();
  // Order of the web views: event, cart, wish list.
  await expect(page.locator('iframe')).toHaveCount(3);
  const cart = page.locator('iframe').nth(1).contentFrame();
  await cart.getByRole('link', { name: '로그인' }).click();
  await answerPhone(page, '로그인', /책갈피/);
  await expect(cart.getByRole('heading', { name: '카트' })).toBeVisible();
  // The login took place in the cart's frame alone; the wish list must show its signed-in content
  // without a login of its own.
  await page.getByRole('tab', { name: '위시리스트', exact: true }).click();
  await expect(wishes.getByRole('heading', { name: '위시리스트' })).toBeInViewport();
  await expect(wishes.getByRole('link', { name: '로그인' })).toHaveCount(0);

  // Counts loads of the event page, which lies below the cart. Closing the cart must load it
  // exactly once more, since it was first loaded without the account.
  const loads = async () => (await storeRequests(page, '/event/first-snow')).length;
  const before = await loads();
  await page.getByRole('button', { name: '닫기' }).click();
  await expect.poll(loads).toBe(before + 1);
});
