/*
 * Plays users through the subscription page that the store home shows in a web page inside the
 * app. The tests drive three sides at once: the app's own screen, the document within the web
 * page, and the simulated phone behind `window.host`, which can emit events, hold storage and make
 * the store fail. They then compare what is on screen with the native calls and the store requests
 * recorded so far. Those records grow during a test, so the expected lists depend on the order of
 * the steps. Most effects arrive asynchronously and are polled for.
 */
import { expect, type Page, test } from '@playwright/test';
import type { Host } from '../host/host';
import {
  answerPhone,
  holdStore,
  inWebPage,
  nativeCalls,
  openApp,
  openLink,
  pressInStoreHome,
  STORE,
  storeRequests,
  webPage,
} from './phone';

const SUBSCRIPTION_BOOK = '20050001';
const BOOK_TITLE = '여름의 발음';
/**
 * Storage entry in which a requested book waits until the subscription page has taken it. The
 * tests expect it to be gone afterwards, whether the book was shown or not.
 */
const LANDING_KEY = 'LANDING_DAVAVEZIZI_CONTENTS_HOME';

const openGenre = (page: Page, genre: string) => openLink(page, `quvo://GenreHome/${encodeURIComponent(genre)}`);

/** Requests a book's subscription page, as the e-book viewer does after the last page. */
const askForBook = (page: Page, bookId: string) =>
  page.evaluate(id => window.host.emit('RNScreenManager', 'selectHomeRequest', { bookId: id }), bookId);

/**
 * Gives undefined when no book waits. The key is passed as an argument because the callback runs
 * in the browser and can't see this module's constants.
 */
const waitingBook = (page: Page) => page.evaluate(key => window.host.storage()[key], LANDING_KEY);

/**
 * Gives the insertions, then the deletions. Both are lists of calls, a call is a list of
 * arguments, and the argument is a list of book ids: one borrowed book and no return reads
 * `[[[['20050001']]], []]`.
 */
const shelfCalls = async (page: Page) => [
  await nativeCalls(page, 'RNLibraryManager', 'mySelectBooksInserted'),
  await nativeCalls(page, 'RNLibraryManager', 'mySelectBooksDeleted'),
];

/**
 * The arguments of the latest call, style first and colour second, or undefined before the first
 * call.
 */
const statusBar = async (page: Page) => (await nativeCalls(page, 'RNScreenManager', 'setStatusBarStyle')).at(-1);
const BLACK = 0xff000000;
const WHITE = 0xffffffff;

test('a subscriber sees a requested book on the subscription page, once for each request', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await askForBook(page, SUBSCRIPTION_BOOK);
  const heading = webPage(page).getByRole('heading', { name: BOOK_TITLE });
  await expect(heading).toBeVisible();
  const path = `/book/${SUBSCRIPTION_BOOK}`;
  const [request] = await storeRequests(page, path);
  expect(request!.query).toMatchObject({ in_app_os: 'android', in_app_type: 'mobile', is_zelkan: 'false' });
  // The entry must be cleared once the book is shown, or one request could show the book again
  // later.
  await expect.poll(() => waitingBook(page)).toBeUndefined();
  await expect.poll(async () => (await statusBar(page))![0]).toBe('dark');

  await webPage(page).getByRole('button', { name: '마이 셀렉트에 담기' }).click();
  await webPage(page).getByRole('button', { name: '담기 취소' }).click();
  // The first label comes back only after the return is done, so both calls are due when they are
  // counted below.
  await expect(webPage(page).getByRole('button', { name: '마이 셀렉트에 담기' })).toBeVisible();
  await expect.poll(() => shelfCalls(page)).toEqual([[[[SUBSCRIPTION_BOOK]]], [[[SUBSCRIPTION_BOOK]]]]);

  // A set is borrowed as a whole, in one message.
  await inWebPage(page, `__navigate('/book/1112314')`);
  // The borrow button has the same label on both pages. Waiting for the old heading to go ensures
  // that the next press lands on the set.
  await expect(heading).toBeHidden();
  await webPage(page).getByRole('button', { name: '마이 셀렉트에 담기' }).click();
  await expect(webPage(page).getByRole('button', { name: '담기 취소' })).toBeVisible();
  // Index 0 picks the insertions and index 1 the second of them, as the first was the single book
  // above. Its one argument holds the ten ids 23140001 to 23140010.
  await expect
    .poll(async () => (await shelfCalls(page))[0]![1])
    .toEqual([Array.from({ length: 10 }, (_, index) => String(23140001 + index))]);

  // The open tab started with this book, and must show it again.
  await askForBook(page, SUBSCRIPTION_BOOK);
  await expect(heading).toBeVisible();
  await expect.poll(() => waitingBook(page)).toBeUndefined();

  // Names match by substring unless `exact` is set, and '마이 셀렉트에 담기' contains this one too.
  await webPage(page).getByRole('button', { name: '셀렉트', exact: true }).click();
  await expect(webPage(page).getByRole('heading', { name: /마이 셀렉트/ })).toBeVisible();
  await inWebPage(page, `__navigate('/shelf')`);
  await webPage(page).getByRole('button', { name: '도서', exact: true }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a guest signs in on the subscription page and sees its start page, even if a book was requested', async ({ page }) => {
  await openApp(page);
  await askForBook(page, SUBSCRIPTION_BOOK);
  const login = webPage(page).getByRole('button', { name: '로그인하고 시작하기' });
  await expect(login).toBeVisible();
  // The sign-in button is already visible here, so the page has been opened without asking the
  // store for the book.
  expect(await storeRequests(page, `/book/${SUBSCRIPTION_BOOK}`)).toEqual([]);
  // The request is dropped, not postponed: after signing in, the start page appears instead of the
  // book.
  await expect.poll(() => waitingBook(page)).toBeUndefined();
  await expect.poll(() => statusBar(page)).toEqual(['light', BLACK]);

  await login.click();
  await answerPhone(page, '로그인', /책갈피/);
  await expect(webPage(page).getByRole('heading', { name: /마이 셀렉트/ })).toBeVisible();
  await expect.poll(async () => (await statusBar(page))![0]).toBe('dark');
});

test("the subscription page can open the browser and change the genre, but other pages in its place can't", async ({ page }) => {
  await openApp(page, { user: 'newcomer' });
  await openGenre(page, '셀렉트');
  await webPage(page).getByRole('button', { name: '첫 달 무료로 시작하기' }).click();
  await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
  expect(await nativeCalls(page, 'Linking', 'openURL')).toEqual([[`${STORE.replace('//', '//select.')}/join`]]);

  // Posts messages in the given order from whichever document the web page shows at that moment,
  // so the same message can be tried from different pages. `evaluate` passes the body element
  // first, which isn't needed.
  const send = (...messages: object[]) =>
    webPage(page)
      .locator('body')
      .evaluate(
        (_, texts) => texts.forEach(text => window.ReactNativeWebView!.postMessage(text)),
        messages.map(message => JSON.stringify(message)),
      );
  const steal = { name: 'mySelectBookInserted', args: [SUBSCRIPTION_BOOK] };
  await expect(webPage(page).getByRole('heading', { name: '읽고 싶은 책을 한 달 내내' })).toBeVisible();
  // None of these may have an effect, even from the subscription page: the web page stays open,
  // the genre stays the same, and no shelf call is recorded.
  await send({ name: 'close', messageId: 1 }, { name: 'changeGenre', args: ['없는 장르'] }, { name: 'mySelectBooksInserted', args: ['{'] });
  await inWebPage(page, `__navigate('${STORE}/order/history_cash')`);
  await expect(webPage(page).getByText('아직 내역이 없습니다.')).toBeVisible();
  // Both messages would work from the subscription page. Here another page of the store has taken
  // its place in the same web page, so they must be ignored.
  await send(steal, { name: 'changeGenre', args: ['웹툰'] });
  await page.evaluate(() => window.host.back());
  await expect(webPage(page).getByRole('button', { name: '웹소설' })).toBeVisible();
  expect(await shelfCalls(page)).toEqual([[], []]);
  // The same message now gets through, which shows that it was ignored before because of its page
  // and not because of its form. The single id reaches the phone as a list of one.
  await send(steal);
  await expect.poll(() => shelfCalls(page)).toEqual([[[[SUBSCRIPTION_BOOK]]], []]);

  await webPage(page).getByRole('button', { name: '웹소설' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.getByText('웹소설', { exact: true }).first()).toBeVisible();
});

/**
 * Pairs the text that the user must see with the function that causes the fault. The functions are
 * sent to the browser as source text, so they can use nothing but their `host` argument.
 */
const FAULTS: Record<string, [message: string, fail: (host: Host) => unknown]> = {
  'no answer': ['일시적인 오류가 발생했습니다.', host => host.store.answer({ service: 'other', path: '/' }, { drop: true })],
  'a page that is missing': ['일시적인 오류가 발생했습니다.', host => host.store.answer({ service: 'other', path: '/' }, { status: 404 })],
  'an error of the server': ['일시적인 오류가 발생했습니다.', host => host.store.answer({ service: 'other', path: '/' }, { status: 503 })],
  'a lost connection': ['오프라인 상태입니다.', host => host.online(false)],
};
for (const [fault, [message, fail]] of Object.entries(FAULTS)) {
  test(`the subscription page can be reloaded after ${fault}`, async ({ page }) => {
    await openApp(page, { user: 'reader' });
    // The store home has to be loaded first, so that going offline affects only the subscription
    // page.
    await expect(page.getByText('웹소설', { exact: true }).first()).toBeVisible();
    await page.evaluate(`(${fail})(window.host)`);
    await openGenre(page, '셀렉트');
    await expect(page.getByText(message)).toBeVisible();
    // Undoes every kind of fault, whichever was set. The reset is returned so that `evaluate`
    // waits for it before the button is pressed.
    await page.evaluate(() => {
      window.host.online(true);
      return window.host.store.reset();
    });
    await page.getByRole('button', { name: '새로고침' }).click();
    await expect(webPage(page).getByRole('heading', { name: /마이 셀렉트/ })).toBeVisible();
    await expect.poll(async () => (await statusBar(page))![0]).toBe('dark');
  });
}

test('after the system has ended its process, the subscription page opens again, or can be reloaded', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openGenre(page, '셀렉트');
  const heading = webPage(page).getByRole('heading', { name: /마이 셀렉트/ });
  await expect(heading).toBeVisible();
  // The first time, the page comes back without any action by the user. After the second time
  // below, the user has to press the refresh button.
  await page.evaluate(() => window.host.endPages());
  await expect(page.getByTestId('genreHomeHeader')).toBeVisible();
  await expect(heading).toBeVisible();
  await page.evaluate(() => window.host.endPages());
  await page.getByRole('button', { name: '새로고침' }).click();
  await expect(heading).toBeVisible();
});

test('other genres can be opened while the subscription page is slow or stays empty', async ({ page }) => {
  const answer = (reply: object) => page.evaluate(to => window.host.store.answer({ service: 'other', path: '/' }, to), reply);
  const refresh = page.getByRole('button', { name: '새로고침' });
  await openApp(page, { user: 'reader' });
  await holdStore(page, { service: 'other', path: '/' });
  await pressInStoreHome(page, '셀렉트');
  // The sub-tabs disappear although the page's answer is still held, so the genre changes without
  // waiting for the store.
  await expect(page.getByText('요일별')).toHaveCount(0);
  await expect.poll(() => statusBar(page)).toEqual(['dark', WHITE]);
  await pressInStoreHome(page, '도서');
  await expect(page.getByText('첫 장이 좋은 소설')).toBeAttached();

  // This answer succeeds but shows nothing, so the app can't rely on a failed request to offer the
  // refresh button.
  await answer({ body: '<html><body></body></html>' });
  await pressInStoreHome(page, '셀렉트');
  await expect(refresh).toBeVisible();
  // The app restarts on the subscription page.
  await page.reload();
  // The app offers a refresh 10 s after an empty page has loaded.
  await expect(refresh).toBeVisible({ timeout: 60_000 });
  await pressInStoreHome(page, '도서');
  await expect(page.getByText('첫 장이 좋은 소설')).toBeAttached();
});
