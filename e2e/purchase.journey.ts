import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  answerPhone,
  back,
  bookRow,
  closeReader,
  doubleTap,
  events,
  expectBookPage,
  expectHeld,
  holdAnswers,
  holdStore,
  inWebPage,
  lastScreen,
  nativeCalls,
  openBook,
  openLink,
  outlastHaste,
  pressAgain,
  pressBookRow,
  pressInCheckout,
  reader,
  storeRequests,
  waitInVain,
  webPage,
} from './phone';

const EBOOK = EXAMPLE_BOOKS.eBook;
const WEBTOON = '20020001';

const press = (page: Page, name: string) => pressAgain(page.getByText(name, { exact: true }).last());
const inBar = (page: Page, name: string) => page.getByTestId('purchaseBar').last().getByText(name, { exact: true });
const expectNoCheckout = (page: Page) => expect(page.locator('iframe')).toHaveCount(0);

const downloads = async (page: Page) =>
  (await nativeCalls(page, 'RNLibraryManager', 'downloadBook')).map(([id, isFree, opensAfter]) => ({ id, isFree, opensAfter }));

const payments = async (page: Page) => (await storeRequests(page, '/inapp/checkout/pay')).length;

const countEvents = async (page: Page, part: string) => (await events(page)).filter(([name]) => name.includes(part)).length;

test('a user buys and reads an episode, and opens it again without paying twice', async ({ page }) => {
  await openBook(page, WEBTOON, { user: 'reader' });
  await pressBookRow(page, '5화');
  await pressInCheckout(page, '결제하기');
  await expect(reader(page)).toBeVisible();
  await expectNoCheckout(page);
  expect(await downloads(page)).toEqual([{ id: '20020005', isFree: false, opensAfter: true }]);
  expect(await countEvents(page, 'purchase_success')).toBe(1);

  await closeReader(page);
  await expect(bookRow(page, '5화')).toContainText('남음');
  await pressBookRow(page, '5화');
  await expect(reader(page)).toBeVisible();
  expect(await payments(page)).toBe(1);
});

test('a signed-out user who buys a book signs in first, and does not pay again for a book already owned', async ({ page }) => {
  await openBook(page, EBOOK);
  await press(page, '소장');
  await answerPhone(page, '로그인', '취소');
  await expectNoCheckout(page);

  await press(page, '소장');
  await answerPhone(page, '로그인', /책갈피/);
  await expect(webPage(page).getByText('결제하기')).toBeVisible();

  // Without a session the checkout asks for a login, and continues with the same order.
  await back(page);
  await expectNoCheckout(page);
  await page.context().clearCookies();
  await press(page, '소장');
  await pressInCheckout(page, '로그인');
  await answerPhone(page, '로그인', /책갈피/);
  await pressInCheckout(page, '결제하기');
  await expect(page.getByText('구매가 완료되었습니다.')).toBeVisible();
  await expectNoCheckout(page);
  // The book's page is notified too, although its callback for the first checkout is gone.
  await press(page, '바로 보기');
  await expect(reader(page)).toBeVisible();
  await closeReader(page);

  // Signing in to buy a book that the account owns opens the book.
  await page.evaluate(() => window.host.user(null));
  await press(page, '소장');
  await answerPhone(page, '로그인', /책갈피/);
  await expect(reader(page)).toBeVisible();
  await expectNoCheckout(page);
  expect(await payments(page)).toBe(1);
});

test('signing in at an adults-only episode opens it if the account owns it', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.mixedEpisodes, { user: 'newcomer' });
  await pressBookRow(page, '5화');
  await webPage(page).getByText('소장', { exact: true }).click();
  await pressInCheckout(page, '카드로 결제');
  await closeReader(page);
  await back(page);
  await page.evaluate(() => window.host.user(null));
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.mixedEpisodes}`);
  await expectBookPage(page);
  await expect(bookRow(page, '5화')).not.toContainText('소장');

  await pressBookRow(page, '5화');
  await answerPhone(page, '로그인', /첫눈/);
  await expect(reader(page)).toBeVisible();
  await expectNoCheckout(page);
  expect(await payments(page)).toBe(1);
});

test('after a failed payment or a broken checkout nothing is bought, and the user can try again', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'reader' });
  await page.evaluate(() => {
    const refusal = ['purchaseFailure', '한도를 초과했습니다.', { code: 'limit' }];
    return window.host.store.answer({ service: 'web', path: '/inapp/checkout/pay' }, { body: [refusal], times: 1 });
  });
  await press(page, '소장');
  await pressInCheckout(page, '결제하기');
  await expect(page.getByText('한도를 초과했습니다.')).toBeVisible();
  await expectNoCheckout(page);

  for (const fault of ['ended process', 'server error', 'lost connection']) {
    if (fault === 'server error') {
      await page.evaluate(() => window.host.store.answer({ service: 'web', path: '/inapp/checkout' }, { status: 503, times: 1 }));
    }
    await page.evaluate(isOnline => window.host.online(isOnline), fault !== 'lost connection');
    await press(page, '소장');
    if (fault === 'ended process') {
      await expect(webPage(page).getByText('결제하기')).toBeVisible();
      await page.evaluate(() => window.host.endPages());
    }
    await expect(page.getByText('네트워크 연결 상태를 확인 후 다시 시도해주세요.')).toBeVisible();
    await expectNoCheckout(page);
    await press(page, '확인');
  }
  expect(await downloads(page)).toEqual([]);
  expect(await countEvents(page, 'purchase_success')).toBe(0);

  await page.evaluate(() => {
    window.host.online(true);
    return window.host.store.reset();
  });
  // The book's page shows that the phone is offline until a refresh.
  await press(page, '새로고침');
  await expect(inBar(page, '소장')).toBeVisible();
  await press(page, '소장');
  await pressInCheckout(page, '결제하기');
  await expect(inBar(page, '바로 보기')).toBeVisible();
});

test('the back key returns from a link to the open checkout, where the order can still be paid', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'reader' });
  await press(page, '소장');
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  await openLink(page, 'quvo://CustomerCenter');
  await expect.poll(() => lastScreen(page)).toBe('customer_center');
  await back(page);
  await expect.poll(() => lastScreen(page)).toBe('purchase_webview');
  await pressInCheckout(page, '결제하기');
  await expect(inBar(page, '바로 보기')).toBeVisible();
  await expectNoCheckout(page);
});

test('pressing both rent and buy opens only one checkout', async ({ page }) => {
  await openBook(page, EBOOK);
  const release = await holdAnswers(page, 'RNAccountManager', 'tryLogin', true);
  await press(page, '대여');
  await press(page, '소장');
  await page.evaluate(() => window.host.user('reader'));
  await release();
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(1);
  await back(page);
  await expectNoCheckout(page);

  // Presses both buttons at once, as with two fingers.
  await outlastHaste(page);
  const [rent, buy] = await Promise.all(['대여', '소장'].map(name => page.getByText(name, { exact: true }).last().elementHandle()));
  await page.evaluate(buttons => buttons.forEach(button => (button as HTMLElement).click()), [rent!, buy!]);
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(1);
});

test("pressing the back key twice closes the checkout, but not the book's page", async ({ page }) => {
  await openBook(page, EBOOK, { user: 'reader' });
  for (const pause of [0, 60]) {
    await press(page, '소장');
    await expect(webPage(page).getByText('결제하기')).toBeVisible();
    await page.evaluate(wait => {
      window.host.back();
      setTimeout(() => document.querySelector('iframe') && window.host.back(), wait);
    }, pause);
    await expectNoCheckout(page);
    await waitInVain(page);
    await expect(inBar(page, '소장')).toBeVisible();
  }
});

test('a page outside of the store that loads in the checkout can neither report a purchase nor close it', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'reader' });
  await press(page, '소장');
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  const hasStoreToken = () => inWebPage(page, `'AirbridgeNative' in window`);
  await expect.poll(hasStoreToken).toBe(true);
  await inWebPage(page, `__navigate('https://evil.example/')`);
  // Once this text shows, the page has reported a purchase and asked to close.
  await expect(webPage(page).getByText('당첨을 축하합니다').first()).toBeVisible();
  await waitInVain(page);
  await expect(webPage(page).getByText('당첨을 축하합니다').first()).toBeVisible();
  expect(await downloads(page)).toEqual([]);
  expect(await countEvents(page, 'steal')).toBe(0);
  expect(await hasStoreToken()).toBe(false);
  await back(page);
  await expect(inBar(page, '소장')).toBeVisible();
});

for (const os of ['android', 'ios']) {
  test(`a user without enough cash can charge it inside the checkout on ${os}`, async ({ page }) => {
    await openBook(page, EBOOK, { user: 'newcomer', os });
    await press(page, '소장');
    await pressInCheckout(page, '충전하고 결제');
    await answerPhone(page, '캐시 충전', /30,000원/);
    await pressInCheckout(page, '결제하기');
    await expect(page.getByText('구매가 완료되었습니다.')).toBeVisible();
    await expect(inBar(page, '바로 보기')).toBeVisible();
  });
}

test('a free episode can be read without an account', async ({ page }) => {
  await openBook(page, WEBTOON);
  await pressBookRow(page, '1화');
  await expect(reader(page)).toBeVisible();
  expect(await downloads(page)).toEqual([{ id: WEBTOON, isFree: true, opensAfter: true }]);
  expect(await nativeCalls(page, 'RNAccountManager', 'tryLogin')).toEqual([]);
});

test('a cancelled download of a free episode does not start again', async ({ page }) => {
  await openBook(page, WEBTOON);
  await page.evaluate(() => window.host.downloads({ seconds: 60 }));
  const button = (name: string) => bookRow(page, '1화').getByRole('button', { name, exact: true });
  await button('다운로드').click();
  await pressAgain(button('다운로드 취소'));
  await expect.poll(() => nativeCalls(page, 'RNLibraryManager', 'cancelDownloadBook')).toEqual([[WEBTOON]]);
  await expect(button('다운로드')).toBeVisible();
  expect(await downloads(page)).toHaveLength(1);
});

test('the checkout can send an unverified user to the age verification', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'reader' });
  await press(page, '소장');
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  await inWebPage(page, `setTimeout(() => { app.send('openAdultVerify'); app.send('close'); })`);
  await expect.poll(() => nativeCalls(page, 'Linking', 'openURL')).toEqual([[expect.stringContaining('verify-adult')]]);
  await expect(inBar(page, '소장')).toBeVisible();
});

test('buying a whole series at once gives the user all its volumes', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  await press(page, '전권 소장');
  await expect(webPage(page).getByText('4권')).toBeVisible();
  await pressInCheckout(page, '카드로 결제');
  await expectNoCheckout(page);
  for (const volume of ['1권', '4권']) await expect(bookRow(page, volume)).toContainText('소장');
});

test('a user adds a book to the cart and to the wish list, and removes it again', async ({ page }) => {
  await openBook(page, EBOOK, { tab: 'GenreHome', user: 'newcomer' });
  const toggle = (name: string) => page.getByRole('button', { name, exact: true });
  for (const [name, put, taken] of [
    ['카트', '카트에 담았습니다.', '카트에서 삭제했습니다.'],
    ['위시', '위시리스트에 추가했습니다.', '위시리스트에서 삭제했습니다.'],
  ] as const) {
    await toggle(name).click();
    await expect(page.getByText(put)).toBeVisible();
    await expect(toggle(name)).toHaveAttribute('aria-selected', 'true');
    await toggle(name).click();
    await expect(page.getByText(taken)).toBeVisible();
    await expect(toggle(name)).toHaveAttribute('aria-selected', 'false');
  }
  await page.evaluate(() =>
    window.host.store.answer({ method: 'POST', path: '/v2/cart' }, { status: 503, body: { error: { message: 'Bad gateway' } } }),
  );
  await toggle('카트').click();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await expect(page.getByText('보기', { exact: true })).toHaveCount(0);

  // A double press sends only one request.
  await page.evaluate(async () => {
    await window.host.store.reset();
    await window.host.store.clearRequests();
  });
  let release = await holdStore(page, { method: 'POST', path: '/v2/cart' });
  await toggle('카트').dblclick();
  await release();
  await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  await expect(toggle('카트')).toHaveAttribute('aria-selected', 'true');
  expect((await storeRequests(page, '/v2/cart')).map(({ method }) => method)).toEqual(['POST']);

  // A response to the last user doesn't change the next user's cart.
  await toggle('카트').click();
  await expect(toggle('카트')).toHaveAttribute('aria-selected', 'false');
  await page.evaluate(() => window.host.store.clearRequests());
  release = await holdStore(page, { method: 'POST', path: '/v2/cart' });
  await toggle('카트').click();
  await expectHeld(page);
  await page.evaluate(() => window.host.user('reader'));
  await release();
  await expect.poll(() => storeRequests(page, '/v2/cart')).toHaveLength(1);
  await back(page);
  await expect(toggle('카트 5')).toBeVisible();
});

test('a double tap on the price opens the checkout, and presses nothing in it', async ({ page }) => {
  await openBook(page, EBOOK, { user: 'newcomer' });
  await doubleTap(inBar(page, '소장'));
  const pay = webPage(page).getByRole('button', { name: '카드로 결제' });
  await expect(pay).toBeVisible();
  await waitInVain(page);
  await expect(pay).toBeVisible();
  expect(await storeRequests(page, '/inapp/checkout/pay')).toEqual([]);
});
