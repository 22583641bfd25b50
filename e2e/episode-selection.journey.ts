/*
 * Drives the app in a browser through its lists for selecting volumes and episodes to rent or buy,
 * and checks what the purchase bar, the cart request and the book's page show afterwards. The
 * helpers act on the topmost list, since the pages and lists below an open one stay in the
 * document. Several tests make the test store fail, or hold its answers back, to fix the order in
 * which prices, totals and purchases arrive. Such an answer has to be set up before the step that
 * sends the request. Expected counts and amounts come from the example series, so a change to
 * those changes the numbers here.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  back,
  bookPage,
  bookRow,
  buyCart,
  expectBookPage,
  expectHeld,
  holdStore,
  openApp,
  openBook,
  openLink,
  pressInCheckout,
  reader,
  storeRequests,
  swipe,
  waitInVain,
} from './phone';

/**
 * Height of one row of the list in pixels. The click positions below are computed from it, so it
 * must follow a change of the row's layout.
 */
const ROW = 103;
/**
 * Position of each tab within one list. Subtracting 2 gives -2 for 대여 and -1 for 소장, and a
 * negative `nth` counts from the end, so the result is a tab of the list that was opened last.
 */
const TABS = { 대여: 0, 소장: 1 };
type Tab = keyof typeof TABS;

/** The check marks on a tab of the topmost selection list. */
const marks = (page: Page, tab: Tab) => page.getByTestId('dragStrip').nth(TABS[tab] - 2);

/**
 * Opens on 대여 and moves on to 소장 if asked. Each poll waits until the tab's strip of check marks
 * has reached the left edge of the window, because a click during the slide could land on the
 * wrong place.
 */
async function openList(page: Page, tab: Tab) {
  await page.getByText('선택 구매', { exact: true }).last().click();
  await expect.poll(async () => (await marks(page, '대여').boundingBox())?.x).toBe(0);
  if (tab === '소장') await page.getByText(tab, { exact: true }).last().click();
  await expect.poll(async () => (await marks(page, tab).boundingBox())?.x).toBe(0);
}

/**
 * Rows count from 1, and the click goes to the middle of the row: row 2 gives (2 - 0.5) * 103 =
 * 154.5 pixels below the top of the strip. A second tick on the same row takes the mark away
 * again.
 */
const tick = async (page: Page, tab: Tab, ...rows: number[]) => {
  for (const row of rows) await marks(page, tab).click({ position: { x: 27, y: (row - 0.5) * ROW } });
};
/**
 * The pattern has no end, as a number may follow the label.
 */
const allMark = (page: Page, tab: Tab) => page.getByText(/^전체 선택/).nth(TABS[tab] - 2);

/**
 * Opens a book above whatever is on the screen. The earlier pages stay in the document, so only a
 * count that has grown by one proves that the new page is there. Without that wait, the check
 * after it could pass on the old page.
 */
async function openNextBook(page: Page, id: string) {
  const count = await page.getByTestId('bookPageList').count();
  await openLink(page, `quvo://ContentsHome/${id}`);
  await expect(page.getByTestId('bookPageList')).toHaveCount(count + 1);
  await expectBookPage(page);
}

/**
 * The last bar in the document, which belongs to the topmost list that shows one.
 */
const bar = (page: Page) => page.getByTestId('selectionBar').last();
/**
 * Buys the current selection directly, without the cart. The wait for the iframe to go keeps later
 * steps from acting while the checkout is still open.
 */
const pay = async (page: Page) => {
  await bar(page).getByTestId('button').click();
  await pressInCheckout(page, '카드로 결제');
  await expect(page.locator('iframe')).toHaveCount(0);
};

test('a user selects all volumes but one, adds them to the cart, buys them and owns them', async ({ page }) => {
  const id = EXAMPLE_BOOKS.romanceSeries;
  await openBook(page, id, { user: 'newcomer' });
  await openList(page, '소장');
  // With all volumes marked, the bar offers the series as a whole, and its cart button asks for
  // confirmation first. Cancelling must keep the selection, because the next step removes one
  // volume from it.
  await allMark(page, '소장').click();
  await expect(bar(page)).toContainText('전권 할인 소장');
  await bar(page).getByRole('button', { name: '카트' }).click();
  await expect(page.getByText('전권 카트 담기')).toBeVisible();
  await page.getByText('취소', { exact: true }).click();
  await expect(page.getByText('전권 카트 담기')).toHaveCount(0);

  // A sideways swipe on a check mark doesn't switch the tab.
  await swipe(page, { x: 27, y: (await marks(page, '소장').boundingBox())!.y + 1.5 * ROW }, { x: 200 });
  // The swipe began 1.5 rows below the top of the strip, in the middle of row 2, so it unticked
  // volume 2 and left three of the four.
  await expect(bar(page)).toContainText('총 3권 소장');
  await bar(page).getByRole('button', { name: '카트' }).click();
  await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  // All but one is sent as the series with one exception, not as three book ids. Comparing the
  // whole array also proves that the cancelled dialog sent nothing to the cart.
  expect((await storeRequests(page, '/v2/cart')).map(({ body }) => body)).toEqual([
    { bookIds: [], excludedBookIds: ['20040002'], seriesIds: [id], type: 'purchase' },
  ]);

  await pay(page);
  await expectBookPage(page);
  // The end of the row's text tells the state: 소장 for an owned volume, 구매 for one still for sale.
  for (const volume of ['1권', '3권', '4권']) await expect(bookRow(page, volume)).toHaveText(/소장$/);
  await expect(bookRow(page, '2권')).toHaveText(/구매$/);
});

test('selecting volumes works before the totals have loaded, and ignores the totals of the previous series', async ({ page }) => {
  const next = EXAMPLE_BOOKS.comic;
  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  // Loads the totals of a series with four volumes first, so that there are old totals that the
  // next list could use by mistake.
  await openList(page, '소장');
  await allMark(page, '소장').click();
  await expect(bar(page)).toContainText('전권 할인 소장');
  await back(page);
  // Holds the totals of the next series for the rest of the test. This has to happen before its
  // list opens, or the answer could arrive first.
  await holdStore(page, { path: `/v1/checkout/serials/${next}/episodes` });

  await openNextBook(page, next);
  await openList(page, '소장');
  // Everything can't be selected while the number of volumes for sale is unknown, but single
  // volumes can.
  await expect(allMark(page, '소장')).toBeDisabled();
  // The previous series has four volumes in all.
  await tick(page, '소장', 1, 2, 3, 4);
  // Four is also the size of the previous series. Had its totals been used, the bar would offer
  // the whole series here, as it did above.
  await expect(bar(page)).toContainText('총 4권 소장');
  await pay(page);
  await expectBookPage(page);
  await expect(bookRow(page, '4권')).toHaveText(/소장$/);
  // The fifth volume is still for sale, so the purchase covered the four ticked volumes and not
  // the series.
  await expect(bookRow(page, '5권')).toHaveText(/구매$/);
});

test('a selection list keeps its check marks while the list of another series is open above it', async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.comic, { user: 'newcomer' });
  await openList(page, '소장');
  await tick(page, '소장', 3, 5);
  await openNextBook(page, EXAMPLE_BOOKS.romanceSeries);
  await openList(page, '대여');
  // The list below has two volumes ticked, but its bar must be gone from the document while
  // another list covers it.
  await expect(bar(page)).toHaveCount(0);
  await tick(page, '대여', 1);
  await expect(bar(page)).toContainText('총 1권 대여');
  // The first step back closes the upper list, the second the book's page under it. The lower list
  // then shows its two volumes again.
  await back(page);
  await back(page);
  await expect(bar(page)).toContainText('총 2권 소장');
});

test('after a purchase in the cart, the selection list neither selects nor counts the bought volumes', async ({ page }) => {
  const id = EXAMPLE_BOOKS.romanceSeries;
  await openBook(page, id, { user: 'newcomer' });
  // The totals of both tabs fail to load at first.
  await page.evaluate(path => window.host.store.answer({ path }, { status: 500, times: 2 }), `/v1/checkout/serials/${id}/episodes`);
  await openList(page, '소장');
  // Both failures are still in effect, so the list has to work without totals at this point.
  await expect(allMark(page, '소장')).toBeDisabled();
  await tick(page, '소장', 1);
  await bar(page).getByRole('button', { name: '카트' }).click();
  await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  // Volume 3 is ticked after volume 1 went into the cart. It is therefore selected but not part of
  // the purchase.
  await tick(page, '소장', 3);
  await buyCart(page);

  // Volumes 1 and 3 were ticked. The bought volume 1 drops out and volume 3 stays, which leaves
  // one.
  await expect(bar(page)).toContainText('총 1권 소장');
  // Ticking the bought volume must change nothing, so the count is still one.
  await tick(page, '소장', 1);
  await expect(bar(page)).toContainText('총 1권 소장');
  // Now all volumes still for sale are selected.
  await tick(page, '소장', 2, 4);
  await expect(bar(page)).toContainText('총 3권 소장');
  // Volumes 2, 3 and 4 are all that is left to buy, so the mark for everything is set although
  // volume 1 isn't selected. By now the totals must have loaded.
  await expect(page.getByRole('checkbox', { name: /^전체 선택/, checked: true })).toHaveCount(1);
});

test('after a purchase in the cart, no list offers the bought episodes or shows an old price', async ({ page }) => {
  const id = EXAMPLE_BOOKS.webtoon;
  // The path and the reply are passed as an argument, because the function runs in the page and
  // can't see variables of the test.
  const answer = (path: string, reply: object) =>
    page.evaluate(([path, reply]) => window.host.store.answer({ path }, reply), [path, reply] as const);
  const TOTALS = `/v1/checkout/serials/${id}/episodes`;
  // Puts the current selection into the cart. Episodes ticked later are not in it, which is how
  // the test buys only part of what is selected.
  const intoCart = async () => {
    await bar(page).getByRole('button', { name: '카트' }).click();
    await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  };
  await openBook(page, id, { user: 'newcomer' });
  await bookPage(page).getByText('총 120화', { exact: true }).click();
  await openList(page, '소장');

  // One of the two selected episodes is scrolled out of view.
  await tick(page, '소장', 6);
  await intoCart();
  await marks(page, '소장').hover();
  await page.mouse.wheel(0, 30 * ROW);
  await expect(page.getByTestId('selectableProduct').filter({ hasText: ' 33화' }).last()).toBeInViewport();
  await tick(page, '소장', 3);
  // Two episodes at 500원 each. Only the first of them, episode 6, is in the cart.
  await expect(bar(page)).toContainText('총 2화 소장1,000원');
  // The purchase succeeds while the products can't be loaded again. The bar must then offer a
  // refresh and show no amount, since the old one still includes the bought episode.
  await buyCart(page, () => answer('/v1/products', { status: 500 }));
  await expect(bar(page)).toContainText('새로고침');
  await expect(bar(page)).not.toContainText('원');
  // Removes the failure before the refresh is pressed. The bar then counts the one episode left,
  // for 500원.
  await page.evaluate(() => window.host.store.reset());
  await bar(page).getByText('새로고침').click();
  await expect(bar(page)).toContainText('총 1화 소장500원');

  await intoCart();
  await allMark(page, '소장').click();
  await tick(page, '소장', 4);
  // Of 120 episodes one is owned, which leaves 119, and row 4 is unticked again: 118. The single
  // episode that went into the cart just before is still among them.
  await expect(bar(page)).toContainText('총 118화 소장56,500원');
  // The callback below assigns this, which the compiler can't see, hence the exclamation mark.
  let release!: () => Promise<unknown>;
  await buyCart(page, async () => (release = await holdStore(page, { path: TOTALS })));
  // Until the new totals arrive, the list must show neither an amount nor a usable mark for
  // everything.
  await expect(allMark(page, '소장')).toBeDisabled();
  await expect(bar(page)).not.toContainText('원');
  await release();
  // The second purchase took one episode of 500원 out of the selection: 118 - 1 = 117, and 56,500 -
  // 500 = 56,000.
  await expect(bar(page)).toContainText('총 117화 소장56,000원');
  // From here on the totals fail. Coming back from another book must not bring back the bar with
  // its earlier amount.
  await answer(TOTALS, { status: 500 });
  await openNextBook(page, EXAMPLE_BOOKS.romanceSeries);
  await back(page);
  await expect(bar(page)).toHaveCount(0);
  await expect(allMark(page, '소장')).toBeDisabled();

  // The bought episode opens from the list below too, even before the store responds.
  release = await holdStore(page, { path: '/v1/products' });
  await back(page);
  const list = page.getByTestId('episodeRows').first();
  // Waits until the list of episodes has slid into place, as a press during the slide could miss
  // the row.
  await expect.poll(async () => (await list.boundingBox())?.x).toBe(0);
  // The space before the 6 keeps episodes 16, 26 and so on from matching. The products are still
  // held back at this moment, so the app has to know about the purchase without them.
  await list.getByText(/ 6화$/).dblclick();
  await release();
  await expect(reader(page)).toBeVisible();
  await expect(page.getByText('이미 구매한 작품입니다.')).toHaveCount(0);
});

test("a selection list loads its episodes when it opens, and so shows purchases that the book's page has missed", async ({ page }) => {
  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  await openList(page, '소장');
  await tick(page, '소장', 1);
  await bar(page).getByRole('button', { name: '카트' }).click();
  await expect(page.getByText('카트에 담았습니다.')).toBeVisible();
  // The selection list and the book's page both miss the purchase.
  await buyCart(page, () => page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500 })));
  await expect(bar(page)).toContainText('새로고침');
  // Forgets the earlier requests, so that the failure found below must come from a request made
  // after this point.
  await page.evaluate(() => window.host.store.clearRequests());
  await back(page);
  // Waits for the failed load before the store is reset. A reset that came too early would let the
  // page learn of the purchase.
  await expect.poll(async () => (await storeRequests(page, '/v1/products')).map(({ status }) => status)).toContain(500);
  await expectBookPage(page);
  await page.evaluate(() => window.host.store.reset());
  // Confirms the starting point: the page still offers the volume that has been bought.
  await expect(bookRow(page, '1권')).toHaveText(/구매$/);
  // Cleared again, so that the one request counted below is the one that the list makes as it
  // opens.
  await page.evaluate(() => window.host.store.clearRequests());
  await openList(page, '대여');
  // Only one list is open here, so the tabs are found by their plain positions 0 and 1. The space
  // before the 1 excludes volumes such as 11.
  const first = page.getByTestId('selectableProduct').filter({ hasText: ' 1권' });
  await expect(first.nth(TABS.대여)).toHaveText(/소장$/);
  // The other tab loads its episodes when it is shown.
  expect(await storeRequests(page, '/v1/products')).toHaveLength(1);
  await page.getByRole('tab', { name: '소장' }).last().click();
  await expect(first.nth(TABS.소장)).toHaveText(/소장$/);
});

test('selecting every volume counts as the whole series, even if the series reports one volume too many', async ({ page }) => {
  const id = EXAMPLE_BOOKS.romanceSeries;
  // Passes the store's real answer on with a total that is one too high, 5 in place of 4. It must
  // be in place before the book opens.
  await page.route(`**/v1/books/${id}?*`, async route => {
    const json = await (await route.fetch()).json();
    json.data.book.serial.total += 1;
    await route.fulfill({ json });
  });
  await openBook(page, id, { user: 'newcomer' });
  await openList(page, '소장');
  // Makes sure that the wrong total has reached the list, as the test would prove nothing without
  // it.
  await expect(page.getByText(/ 총 5권$/)).toBeVisible();
  await tick(page, '소장', 1, 2, 3, 4);
  // Four ticks cover everything that is for sale, so the bar must offer the whole series at its
  // reduced price, whatever total the series reports.
  await expect(bar(page)).toContainText(/전권 할인 소장.*7,840원/);
});

// Runs the same test twice. In the second run another list lies above the one whose prices arrive.
for (const [when, isCovered] of [
  ['while it is in front', false],
  ['under the list of another series', true],
] as const) {
  test(`a selection list whose prices load ${when} shows the purchase bar of its own open tab`, async ({ page }) => {
    // Leaves a list on 소장 with one volume ticked. The list under test stays on 대여, so a bar that
    // followed the wrong list would show the wrong word.
    const leaveOnPurchase = async () => {
      await openList(page, '소장');
      await tick(page, '소장', 1);
      await expect(bar(page)).toContainText('총 1권 소장');
    };
    await openBook(page, EXAMPLE_BOOKS.comic, { user: 'newcomer' });
    await leaveOnPurchase();

    // This single failure is for the book's page, which leaves the list to load the prices itself.
    // The next request is then held back.
    await page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 }));
    await openNextBook(page, EXAMPLE_BOOKS.webtoon);
    const release = await holdStore(page, { path: '/v1/products' }, { times: 1 });
    // Pressed directly, since `openList` waits for check marks, and the list is to stay without
    // prices for now.
    await page.getByText('선택 구매', { exact: true }).last().click();
    await expect(page.getByText(/. 총 120화$/)).toBeVisible();
    await expectHeld(page);
    if (isCovered) {
      await openNextBook(page, EXAMPLE_BOOKS.romanceSeries);
      await leaveOnPurchase();
    }
    await release();
    // Each list has two strips of check marks, one for each tab. Two lists make 4, and the
    // covering third one makes 6.
    await expect(page.getByTestId('dragStrip')).toHaveCount(isCovered ? 6 : 4);
    if (isCovered) {
      await expect(bar(page)).toContainText('총 1권 소장');
      // Closes the covering list and then its book's page, which leaves the list under test in
      // front.
      await back(page);
      await back(page);
      await expect(page.getByTestId('dragStrip')).toHaveCount(4);
    }
    await tick(page, '대여', 5);
    await expect(bar(page)).toContainText('총 1화 대여');
  });
}

test("a selection list loads prices that the book's page could not load, and offers a refresh if that fails too", async ({ page }) => {
  // Each call makes one request for products fail, so the test calls it once for the page and once
  // for the list.
  const failNext = () => page.evaluate(() => window.host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 }));
  await openApp(page, { user: 'newcomer' });
  // Set only after the app has opened, so that no request of the start can use up the failure.
  await failNext();
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.webtoon}`);
  await expectBookPage(page);
  await bookPage(page).getByText('총 120화', { exact: true }).click();
  const episodes = page.getByTestId('episodeRows');
  // The episodes are listed even though their prices are missing.
  await expect(episodes.getByText(/ 1화$/)).toBeVisible();

  await failNext();
  await page.getByText('선택 구매', { exact: true }).last().click();
  // The second failure is used up by the list's own load, so the refresh succeeds and brings the
  // two strips of check marks.
  await page.getByRole('button', { name: '새로고침' }).last().click();
  await expect(page.getByTestId('dragStrip')).toHaveCount(2);
  await tick(page, '대여', 5);
  await expect(bar(page)).toContainText('총 1화 대여');
});

test('on iOS a swipe from the edge closes one screen at a time, but never the selection list', async ({ page }) => {
  // Swipes on the title, since browsers pass gestures below it to the tabs.
  const swipeBack = () => swipe(page, { x: 10, y: 70 }, { x: 330 });
  await openBook(page, EXAMPLE_BOOKS.comic, { os: 'ios', user: 'newcomer' });
  await bookPage(page)
    .getByText(/^총 \d+권$/)
    .last()
    .click();
  await openList(page, '대여');
  await tick(page, '대여', 2);
  await swipeBack();
  // Nothing is supposed to happen, so there is no change to wait for. The pause gives a wrong
  // reaction time to show.
  await waitInVain(page);
  await expect(bar(page)).toContainText('총 1권 대여');

  await page.getByRole('button', { name: '뒤로' }).last().click();
  // Closing the selection list uncovers the list of volumes. The next swipe must close that one
  // alone, and the one after it the book's page.
  await expect(page.getByTestId('episodeRows')).toHaveCount(1);
  await swipeBack();
  await expect(page.getByTestId('episodeRows')).toHaveCount(0);
  await expectBookPage(page);
  await swipeBack();
  await expect(page.getByTestId('bookPageList')).toHaveCount(0);
});
