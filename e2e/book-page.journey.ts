/*
 * Follows a reader through buying, renting, downloading and following on a book's page. Purchases
 * run through a checkout shown as a web page, after which the book's page has to load its products
 * again. Several tests hold or fail that reload to look at the time between the payment and the
 * store's confirmation. Others take the phone offline or report an account change, and check that
 * the page keeps what it had.
 */
import { expect, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  back,
  bookPage,
  bookRow,
  buyCart,
  closeReader,
  expectBookPage,
  holdStore,
  nativeCalls,
  openApp,
  openBook,
  openLink,
  pressAgain,
  pressBookRow,
  pressInCheckout,
  pressInStoreHome,
  reader,
  waitInVain,
  webPage,
} from './phone';

const WEBTOON = '20020001';
const TITLE = '모두가 잠든 사이에 조금씩 자라나는 나무에 대하여';

test('a user finds an e-book on the store home, buys it and reads it', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await pressInStoreHome(page, '도서');
  const shelf = page.getByText('첫 장이 좋은 소설');
  // Waits until the shelf has stopped at its left margin of 16, so that the scroll and the click
  // don't meet a moving page.
  await expect.poll(async () => (await shelf.boundingBox())?.x).toBe(16);
  await shelf.scrollIntoViewIfNeeded();
  // Takes the first element after the shelf's heading with exactly this title, which passes over
  // the same book higher up on the store home.
  await shelf.locator(`xpath=following::*[text()="${TITLE}"][1]`).click();
  await expectBookPage(page);

  await page.getByTestId('purchaseBar').getByText('소장', { exact: true }).click();
  await pressInCheckout(page, '카드로 결제');
  await page.getByText('바로 보기', { exact: true }).click();
  await expect(reader(page).getByRole('heading', { name: TITLE })).toBeVisible();
});

test('continuing a serial whose rental has expired rents the next episode and opens it', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.expiredRental, { user: 'reader' });
  await expect(bookRow(page, '27화')).toContainText('대여 만료');
  // The first press meets the expired rental of episode 27 and leads through a checkout to episode
  // 28. The same press at the end of the test opens episode 28 directly, because its rental is
  // running.
  await page.getByText('이어보기', { exact: true }).click();
  await expect(page.getByText(/^보던 편\(36% 읽음\)의 대여 기간이 만료되었습니다/)).toBeVisible();
  await page.getByText('다음편', { exact: true }).click();
  await pressInCheckout(page, '결제하기');
  await expect(reader(page).getByRole('heading', { name: / 28화$/ })).toBeVisible();
  await closeReader(page);

  await expect(bookRow(page, '28화')).toContainText('남음');
  await page.getByText('이어보기', { exact: true }).click();
  await expect(reader(page).getByRole('heading', { name: / 28화$/ })).toBeVisible();
});

test("a book's page shows everything else when its episodes fail to load, and a refresh loads them", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 }));
  await openLink(page, `quvo://ContentsHome/${WEBTOON}`);
  await expectBookPage(page);
  await expect(bookPage(page).getByText('작품 소개', { exact: true })).toBeVisible();
  // The failed products leave no rows at all, while the introduction above is shown as usual.
  await expect(page.getByTestId('product')).toHaveCount(0);

  await bookPage(page).getByRole('button', { name: '새로고침' }).click();
  await expect(bookRow(page, '1화')).toBeVisible();
});

test('buying an episode reloads only the topmost page, and a page of the series below it shows the purchase too', async ({ page }) => {
  // Two pages of one series are stacked here, opened by different episode ids, so a purchase
  // concerns both.
  await openBook(page, WEBTOON, { user: 'reader' });
  await openLink(page, 'quvo://ContentsHome/20020005');
  await expect(page.getByTestId('bookPageList')).toHaveCount(2);
  await expectBookPage(page);
  await expect(bookRow(page, '5화')).toBeVisible();

  await bookRow(page, '5화').getByRole('button', { name: '다운로드' }).click();
  await expect(webPage(page).getByText('결제하기')).toBeVisible();
  // Clears the list only once the checkout is open, so that it holds just what the purchase
  // causes.
  await page.evaluate(() => window.host.store.clearRequests());
  await pressInCheckout(page, '결제하기');
  await expect(bookRow(page, '5화')).toContainText('대여중');
  const asked = async () =>
    (await page.evaluate(async () => (await window.host.store.requests()).map(({ path }) => path)))
      .filter(path => /^\/v1\/(books|products)/.test(path))
      .toSorted();
  // The requests are sorted because their order may vary. One entry for the products shows that a
  // single page reloaded; two pages would have asked twice.
  await expect.poll(asked).toEqual(['/v1/books/20020005', '/v1/books/serials/current', '/v1/products']);

  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(1);
  // The lower page sent no request after the purchase, yet it shows the rental when it comes back
  // into view.
  await expect(bookRow(page, '5화')).toContainText('대여중');
});

test('a book bought in the cart is not offered again, even while the store is slow to confirm the purchase', async ({ page }) => {
  const PRODUCTS = { path: '/v1/products' };
  const bar = page.getByTestId('purchaseBar');
  await openBook(page, EXAMPLE_BOOKS.eBook, { user: 'newcomer' });
  await expect(bar).toContainText('10,080원');
  await bar.getByRole('button', { name: '카트' }).click();
  await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  // The value is assigned inside the callback below, which the type checker can't follow, hence
  // the `!`.
  let release!: () => Promise<unknown>;
  await buyCart(page, async () => (release = await holdStore(page, PRODUCTS, { status: 500 })));
  // While the store hasn't confirmed the purchase, the bar shows no price, since the user may
  // already own the book.
  await expect(bar).not.toContainText('원');
  await release();
  // A failed reload leaves ownership unknown, so the bar offers a refresh and not the old price.
  await expect(bar).toContainText('새로고침');
  // Holds the second attempt as well, but lets it succeed. This shows that neither the price nor
  // the refresh button returns while the bar is waiting.
  release = await holdStore(page, PRODUCTS);
  await bar.getByText('새로고침').click();
  await expect(bar).not.toContainText('새로고침');
  await expect(bar).not.toContainText('원');
  await release();
  await expect(bar).toContainText('바로 보기');
});

test('pressing a volume right after its purchase opens it, even before the store has confirmed it', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  await page.getByText('선택 구매', { exact: true }).click();
  // The position counts from the corner of the strip. The press selects the first volume, which is
  // the one bought below.
  await page
    .getByTestId('dragStrip')
    .first()
    .click({ position: { x: 27, y: 51 } });
  await page.getByTestId('selectionBar').last().getByTestId('button').click();
  await expect(webPage(page).getByText('카드로 결제')).toBeVisible();
  // The hold begins after the checkout has opened and before the payment, so it catches the reload
  // that follows the purchase.
  const release = await holdStore(page, { path: '/v1/products' });
  await pressInCheckout(page, '카드로 결제');
  await expect(page.locator('iframe')).toHaveCount(0);
  await expectBookPage(page);
  // The row still ends with the offer to buy, which proves that the page doesn't know about the
  // purchase yet.
  await expect(bookRow(page, '1권')).toHaveText(/구매$/);
  // The press comes while the products are held. The page has to wait for them and open the
  // volume, because treating the press as a new purchase would bring up the message that the title
  // is already bought.
  await pressBookRow(page, '1권');
  await release();
  await expect(reader(page)).toBeVisible();
  await expect(page.getByText('이미 구매한 작품입니다.')).toHaveCount(0);
});

test("a downloaded episode can be read offline, and then comes first on the book's page", async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.webtoon, { user: 'reader' });
  const row = bookRow(page, '29화');
  await expect(row).toContainText('대여중');
  await row.getByRole('button', { name: '다운로드', exact: true }).click();
  // Seeing the cancel button first proves that the download started, and the open button after it
  // that the download finished. The reader must not open by itself.
  await expect(row.getByRole('button', { name: '다운로드 취소' })).toBeVisible();
  await expect(row.getByRole('button', { name: '열기' })).toBeVisible();
  await expect(reader(page)).toHaveCount(0);

  await page.evaluate(() => window.host.online(false));
  await pressBookRow(page, '29화');
  await expect(reader(page)).toBeVisible();
  await closeReader(page);
  // The page keeps its episodes when a reload fails, since the next episode may be downloaded too.
  await waitInVain(page);
  // Opens the episode a second time while still offline, which works only if the rows have
  // survived the failed reload.
  await pressBookRow(page, '29화');
  await expect(reader(page)).toBeVisible();
  await page.evaluate(() => window.host.online(true));
  await closeReader(page);
  // Back online, the page sorts the episode just read to the top and shows the time left of its
  // rental.
  await expect(page.getByTestId('product').first()).toContainText(/ 29화.*남음/);
  // One download in the whole test means that both offline openings used the same file.
  expect(await nativeCalls(page, 'RNLibraryManager', 'downloadBook')).toHaveLength(1);
});

test('following a title adds one to its followers, and its notification bell stays off once switched off', async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const expectFollowed = async (isNotified: boolean) => {
    await expect(button('관심 작품')).toHaveAttribute('aria-selected', 'true');
    // The bell exists only for a followed title, so its state is part of being followed.
    await expect(button('새 회차 알림')).toHaveAttribute('aria-selected', String(isNotified));
  };
  const expectUnfollowed = async () => {
    await expect(button('관심 작품')).toHaveAttribute('aria-selected', 'false');
    await expect(button('새 회차 알림')).toHaveCount(0);
  };
  // Drops everything but the digits, so a text like "관심 1,234" becomes 1234.
  const followers = async () =>
    Number(
      (await bookPage(page)
        .getByText(/^관심 [\d,]+$/)
        .textContent())!.replace(/\D/g, ''),
    );

  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  await expectUnfollowed();
  // The count is read before the press, so the test needs no fixed number and compares with
  // `before + 1` and later with `before` again.
  const before = await followers();
  await button('관심 작품').click();
  await expectFollowed(true);
  await expect.poll(followers).toBe(before + 1);
  await pressAgain(button('새 회차 알림'));
  await expectFollowed(false);

  await back(page);
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.romanceSeries}`);
  await expectBookPage(page);
  // Checked on a newly opened page, so the switched-off bell can't just be left over on the old
  // one.
  await expectFollowed(false);
  await button('관심 작품').click();
  await expectUnfollowed();
  await expect.poll(followers).toBe(before);
});

// The second case sets `isUserChanged` although the reader is the same, so the page must not clear
// itself on that flag alone.
for (const [who, user, change] of [
  ['nobody', '', { user: null, isUserChanged: false }],
  ['the same reader', 'reader', { user: { id: 'bookmark_ham', idx: 1024071 }, isUserChanged: true }],
] as const) {
  test(`a book's page keeps its volumes and purchase bar when the phone reports again that ${who} is signed in`, async ({ page }) => {
    await openBook(page, EXAMPLE_BOOKS.set, user ? { user } : {});
    const volume = bookPage(page).getByText('담장의 긴 역사 1', { exact: true }).first();
    await expect(volume).toBeAttached();
    // After an account change, the app calls `getFeatureFlagId` last.
    const followed = async () => (await nativeCalls(page, 'RNAccountManager', 'getFeatureFlagId')).length;
    const before = await followed();
    await page.evaluate(told => window.host.emit('RNAccountManager', 'accountChanged', told), change);
    // One more call marks the end of the app's reaction to the report. Checking earlier would only
    // see the page before it reacts.
    await expect.poll(followed).toBe(before + 1);
    await waitInVain(page);
    await expect(page.getByTestId('purchaseBar')).toBeVisible();
    // The volume was there before the report too, so this check has a meaning only after the wait
    // above.
    await expect(volume).toBeAttached();
  });
}
