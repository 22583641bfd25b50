/*
 * Gives the app records with null, missing or empty fields, and checks that it copes with them and
 * still shows the valid ones. `spoil` lets the store answer, changes the parsed response in place
 * and passes it on, so the damage sits among ordinary data. It has to be installed before the app
 * requests that data, which is why the tests call it ahead of the step that opens the screen. The
 * last tests use it to control when the store home has covers, on which the look of its header
 * depends.
 */
import { expect, type Page, test } from '@playwright/test';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books.ts';
import {
  bookPage,
  bookRow,
  events,
  expectBookPage,
  nativeCalls,
  nextAnswer,
  openApp,
  openBook,
  openLink,
  openTab,
  pressAgain,
  pressInStoreHome,
  screens,
  storeHomeHeader,
  waitInVain,
} from './phone';

/** Any part of a response. */
type Part = any;

/** Changes the responses for a path, or those to one GraphQL operation. */
const spoil = (page: Page, path: string, change: (answer: Part) => void, operation = '') =>
  page.route(`**${path}*`, async route => {
    // GraphQL operations share one path, so the text of the request body tells them apart.
    // `fallback` hands other requests to the handlers registered earlier. This matters where one
    // test spoils two operations, such as `Notifications` and `RecentRead`.
    if (!(route.request().postData() ?? '').includes(operation)) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    // What the callback returns is ignored. It has to modify the object it is given, and may
    // therefore be a bare `Object.assign`.
    change(answer);
    // Passing `response` along keeps the original status and headers, while `json` replaces the
    // body.
    await route.fulfill({ json: answer, response });
  });

const failure = (page: Page) => page.getByText('오류가 발생했습니다.');

test('the store home leaves out broken records and shows the others', async ({ page }) => {
  await spoil(page, '/v2/navigation/**', ({ data: { navigation } }) => {
    const [first] = navigation.children;
    // The second addition copies a valid entry and removes its address, so the address is the one
    // thing that can cause it to be left out.
    first.children[0].children.push(null, { ...first.children[0].children[0], id: 999, resourceUrl: null, title: '주소 없음' });
    navigation.children.push(null, { id: 998, title: '빈 장르', children: null });
  });
  await spoil(page, '/v2/views/webtoon*', ({ data: { view } }) => {
    view.resources[0].items[0].contents.title = null;
    // Inserts a null and a copy without a layout at index 1. The intact section moves to index 3
    // and should still be displayed.
    view.resources.splice(1, 0, null, { ...view.resources[1], layout: null });
  });
  await spoil(page, '/v2/slots*', ({ data: { items } }) => {
    const [first, second, third] = items;
    // The first two slots lose details but keep their titles, which the test looks for below. The
    // third loses its whole content.
    Object.assign(first.slot, { authors: null, cover: null, ratings: null });
    second.extras = { badges: [{ badgeType: 'a', badgeBackground: null, badgeUrls: null }] };
    third.slot = null;
  });
  // Starts listening before the app opens, because a response that arrived earlier would be
  // missed.
  const answer = page.waitForResponse(/v2\/slots/);
  await openApp(page, { user: 'reader' });
  await expect(page.getByText('오늘은 무슨 요일 웹툰?')).toBeVisible();
  await expect(storeHomeHeader(page).getByText(/주소 없음|빈 장르/)).toHaveCount(0);
  await page.getByText('오늘은 무슨 요일 웹툰?').scrollIntoViewIfNeeded();
  const { data } = await (await answer).json();
  await expect(page.getByRole('button', { name: data.items[0].slot.title }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: data.items[1].slot.title }).first()).toBeVisible();
  await expect(failure(page)).toHaveCount(0);
});

test('the notifications, the library and the search skip empty records and show the others', async ({ page }) => {
  // Filled by the callbacks below as the responses come in. The loop at the end reads the titles
  // by index, so its tabs must be opened in the same order.
  const titles: string[] = [];
  const breakFirst = (list: Part[], title: string) => {
    // The title was read by the caller before this insertion, when index 0 still held a valid
    // record.
    list.unshift(null, {});
    titles.push(title);
  };
  await spoil(
    page,
    '/graphql',
    ({ data: { notifications } }) => breakFirst(notifications.items, notifications.items[0].title),
    'query Notifications(',
  );
  await spoil(
    page,
    '/graphql',
    ({ data: { recentRead } }) => {
      const { bookShell } = recentRead.items[0];
      bookShell.recentReadBookCover = null;
      // A book that belongs to a series is looked up by the series title, any other by its own.
      breakFirst(recentRead.items, bookShell.book.series?.title ?? bookShell.book.title.main);
    },
    'query RecentRead(',
  );
  await spoil(page, '/search/frequently-searched-books', ({ data }) => {
    const { book_items: books } = data[0].category_items[0];
    breakFirst(books, books[0].book.serial?.title ?? books[0].book.title);
  });
  await openApp(page, { tab: 'NotificationCenter', user: 'reader' });
  for (const [index, tab] of ['알림', '내 서재', '검색'].entries()) {
    await openTab(page, tab);
    // The title is known once the response for this tab has passed through `spoil`, so the locator
    // can't be built earlier.
    await expect.poll(() => titles[index]).toBeTruthy();
    await expect(page.getByText(titles[index]!).filter({ visible: true }).first()).toBeVisible();
    await expect(failure(page)).toHaveCount(0);
  }
});

test('volumes without a list price are offered at their selling price', async ({ page }) => {
  await spoil(page, '/v1/products', ({ data }) => {
    // Replaces the whole purchase object, which leaves a selling price and no list price.
    for (const { book } of data.sellingBooks) Object.assign(book, { purchase: { salePrice: 2800 }, rental: null });
    delete data.purchase.maxFullPrice;
    delete data.purchaseAll.fullPrice;
    data.rental = null;
    // Describes a rental of the complete series although `rental` is null. No button for it may
    // appear.
    data.rentalAll = { discountRate: 20, fullPrice: 5000 };
  });
  // The total equals four volumes at 2,800 won each.
  await spoil(page, '/v1/checkout/**', ({ data }) => Object.assign(data, { total_full_price: null, total_sale_price: 11_200 }));
  await openBook(page, EXAMPLE_BOOKS.romanceSeries, { user: 'newcomer' });
  await expect(bookRow(page, '2권').getByText(/^소장 /)).toHaveText('소장 2,800원');
  await expect(bookPage(page).getByRole('button', { name: /전권 소장/ })).toHaveText(/^전권 소장[\d,]+원$/);
  await expect(bookPage(page).getByText('전권 대여')).toHaveCount(0);

  await page.getByText('선택 구매', { exact: true }).last().click();
  // The position is measured in pixels from the corner of the strip. A different row height can
  // make the click hit another volume.
  const tickSecond = () => page.getByTestId('dragStrip').click({ position: { x: 27, y: 150 } });
  const order = page.getByTestId('selectionBar').getByTestId('button');
  await tickSecond();
  await expect(order).toHaveText('총 1권 소장2,800원');
  await page.getByText(/^전체 선택/).click();
  await expect(order).toHaveText(/^전권 할인 소장[\d,]+원$/);
  await tickSecond();
  // Unticking one of four volumes leaves 3 × 2,800 = 8,400 won. The order bar must go back from
  // the offer for the complete series to the sum of the single prices.
  await expect(order).toHaveText('총 3권 소장8,400원');
});

test("an unknown state of the age verification is explained with the store's own message", async ({ page }) => {
  const adultVerification = { message: '인증 기관이 점검 중입니다.', status: 'ON_HOLD' };
  // The space at the end keeps operations whose names merely begin with `Me` from matching.
  await spoil(page, '/graphql', ({ data: { me } }) => Object.assign(me, { adultVerification }), 'query Me ');
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.adultsOnly}`);
  await expect(page.getByText(adultVerification.message)).toBeVisible();
});

test('a notification tab without an id lists all notifications', async ({ page }) => {
  await spoil(
    page,
    '/graphql',
    ({ data }) => Object.assign(data.notificationTabs[0], { id: null, name: '모두' }),
    'query NotificationTabs',
  );
  const answer = nextAnswer(page, 'query Notifications');
  await openApp(page, { tab: 'NotificationCenter', user: 'reader' });
  await expect(page.getByRole('tab', { name: '모두' })).toHaveAttribute('aria-selected', 'true');
  // `toMatchObject` requires the variable to be present with the value null. Leaving it out of the
  // request would fail the test.
  expect((await answer).request().postDataJSON()).toMatchObject({ variables: { notificationTabId: null } });
});

test('tabs of the store home without ids can be selected one by one, and are reported as errors', async ({ page }) => {
  let titles: string[] = [];
  await spoil(page, '/v2/navigation/**', ({ data: { navigation } }) => {
    const [first] = navigation.children;
    const [tab] = first.children;
    first.id = null;
    // Keeps the titles, as they are what distinguishes the sub-tabs once their ids are equal. Both
    // tabs created below share these sub-tabs.
    titles = tab.children.map(({ title }: Part) => title);
    for (const subTab of tab.children) subTab.id = 0;
    first.children = [
      { ...tab, id: '', title: '하나' },
      { ...tab, id: 0, title: '둘' },
    ];
  });
  await openApp(page);
  const selected = storeHomeHeader(page).getByRole('tab', { selected: true });
  await pressInStoreHome(page, '둘');
  // One tab is selected on each of three levels. Pressing '둘' also selects its first sub-tab, and
  // the next press must move the selection on the lowest level alone.
  await expect(selected).toHaveText([/웹툰/, /둘/, new RegExp(titles[0]!)]);
  await pressInStoreHome(page, titles[1]!);
  await expect(selected).toHaveText([/웹툰/, /둘/, new RegExp(titles[1]!)]);
  // The optional chaining lets reports without an exception pass as undefined, so they don't break
  // the search for the message.
  const reports = () => page.evaluate(() => window.host.vendors('sentry').map(({ args }) => (args[0] as Part)?.exception?.message));
  await expect.poll(reports).toContain(`onSubTabViewChanged 오류 (${titles[1]})`);
});

test('an event without an address on the store home is shown, and opens nothing when pressed', async ({ page }) => {
  await spoil(page, '/v2/views/webtoon*', ({ data: { view } }) => {
    const pick = view.resources.find(({ layout }: Part) => layout === 'OnePick');
    pick.items[0].contents.event = { title: '주소 없는 행사' };
    // Reduces the page to the section under test.
    view.resources = [pick];
  });
  await openApp(page);
  await page.getByText('주소 없는 행사').click();
  // The reported event proves that the press was received. Without it, a click that missed would
  // also leave the screen unchanged.
  await expect.poll(async () => (await events(page)).at(-1)?.[1].event_title).toBe('주소 없는 행사');
  await waitInVain(page);
  expect(await screens(page)).toEqual(['genre_home']);
});

test('keywords, goods and banners without an address are shown, and open nothing when pressed', async ({ page }) => {
  await spoil(page, `/v1/books/${EXAMPLE_BOOKS.webtoon}`, ({ data }) => {
    data.keywordInfo.tags = [{ name: '주소없음', resourceUrl: '/keyword-finder?all' }];
    data.preExclusiveInfo = { title: '장르 없는 독점' };
  });
  await spoil(
    page,
    '/graphql',
    ({ data }) => (data.ipGoodsSection = { products: [{ name: '머그', thumbnail: '/cup' }], seller: { name: '가게' } }),
    'query Goods',
  );
  await spoil(page, '/banners/search-landing-page', answer => (answer.banner = { title: '주소 없는 배너' }));
  await openApp(page, { tab: 'ContentsSearch' });
  await page.getByText('주소 없는 배너').click();
  await openLink(page, `quvo://ContentsHome/${EXAMPLE_BOOKS.webtoon}`);
  await expectBookPage(page);
  for (const name of [/주소없음/, /장르 없는 독점/, /굿즈샵 바로가기/, /머그/])
    await pressAgain(bookPage(page).getByRole('button', { name }));
  await waitInVain(page);
  // Skips the screen on which the app started. The book page opened by the link must be the last
  // one, so none of the four presses added another.
  expect((await screens(page)).slice(1)).toEqual(['contents_page']);
});

/** Colour of the status bar's text, and opacity of the header's background. */
const headerLook = async (page: Page) => [
  (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1)?.[0],
  await storeHomeHeader(page).evaluate(header => getComputedStyle(header.firstElementChild!).opacity),
];
/**
 * Both pairs follow the order of `headerLook`. The opacity is a string because computed styles are
 * text.
 */
const OPAQUE = ['dark', '1'];
const OVER_COVER = ['light', '0'];

// Makes one test for a section without a layout and one for a section without items. In both there
// is no cover that the header could lie over.
for (const [gap, fields] of Object.entries({ 'are dropped': { layout: null }, 'are missing': { items: [] } })) {
  test(`the store home's header is opaque when the covers at the top ${gap}`, async ({ page }) => {
    await spoil(page, '/v2/views/webtoon*', ({ data: { view } }) => Object.assign(view.resources[0], fields));
    await openApp(page);
    await expect(page.getByText('오늘은 무슨 요일 웹툰?')).toBeAttached();
    await expect.poll(() => headerLook(page)).toEqual(OPAQUE);
    // Visiting another genre and coming back checks that the header's look is worked out again
    // correctly, and not just on the first load.
    await pressInStoreHome(page, '도서');
    await expect(page.getByText('첫 장이 좋은 소설')).toBeAttached();
    await pressInStoreHome(page, '웹툰');
    await expect(page.getByText('오늘은 무슨 요일 웹툰?')).toBeAttached();
    await expect.poll(() => headerLook(page)).toEqual(OPAQUE);
  });
}

test("the store home's header turns transparent over covers that load late, and opaque when the page scrolls", async ({ page }) => {
  let sectionItems: Part[] = [];
  let release = () => {};
  // The callback of a promise runs at once, so `release` already resolves `released` when the
  // routes below are set up.
  const released = new Promise<void>(resolve => (release = resolve));
  await spoil(page, '/v2/views/webtoon*', ({ data: { view } }) => {
    // Saves the covers before the next statement empties the section. The route for the late
    // covers reads them when it answers, and by then they are filled in.
    sectionItems = view.resources[0].items;
    Object.assign(view.resources[0], { items: [], itemsAsync: { resourceUrl: '/late-covers' } });
  });
  await page.route('**/late-covers*', async route => {
    await released;
    await route.fulfill({ json: { data: { sectionItems }, success: true } });
  });
  await openApp(page);
  await expect(page.getByTestId('topCarouselCover')).toBeVisible();
  // The cover element is already visible, but its items are still held back. The header must stay
  // opaque until they arrive.
  await expect.poll(() => headerLook(page)).toEqual(OPAQUE);
  release();
  await expect.poll(() => headerLook(page)).toEqual(OVER_COVER);
  // Places the pointer over the page, so that the wheel scrolls it.
  await page.getByTestId('topCarouselCover').hover();
  await page.mouse.wheel(0, 200);
  await expect.poll(() => headerLook(page)).toEqual(OPAQUE);
});
