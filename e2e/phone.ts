import { expect, type FrameLocator, type Locator, type Page } from '@playwright/test';
import type { host } from '../host/host';
import type { Match, Reply } from '../store-server/control';

export type Host = typeof host;

/** Starts the app on a phone of its own: no frame, no panel. */
export async function openApp(page: Page, parameters: Record<string, string> = {}) {
  await page.goto(`/?${new URLSearchParams({ app: 'bare', ...parameters })}`);
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'hideLaunchScreen'), { timeout: 20_000 }).toHaveLength(1);
}

/** The arguments of each call of a native method so far; none while the page still loads. */
export const nativeCalls = (page: Page, module: string, method: string) =>
  page.evaluate(
    ([module, method]) =>
      (window.host as Host | undefined)?.calls(module).flatMap(call => (call.method === method ? [call.args] : [])) ?? [],
    [module, method] as const,
  );

/** Steers the phone before the app's first line runs. */
export const steerBeforeStart = (page: Page, steer: (host: Host) => void) =>
  page.addInitScript(`{
    let host;
    Object.defineProperty(window, 'host', {
      configurable: true,
      get: () => host,
      set: value => { host = value; (${steer})(value); },
    });
  }`);

export const STORE = 'https://quvo.com.localhost';

/** A link that comes from outside while the app runs. */
export const openLink = (page: Page, url: string) => page.evaluate(link => window.host.link(link), url);

/**
 * A press that follows another within half a second is taken for its repetition. The page itself measures it: a busy one runs
 * late, but its timers end in their order.
 */
export const outlastHaste = (page: Page) => page.evaluate(() => new Promise(resolve => setTimeout(resolve, 500)));

/** Presses what was pressed just now, or what has come up since, so that it counts as a press of its own. */
export async function pressAgain(target: Locator) {
  await expect(target).toBeVisible();
  await outlastHaste(target.page());
  await target.click();
}

/** Both taps of a hasty finger, which come as soon after each other on a busy machine. */
export async function doubleTap(target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  const first = tap();
  await page.waitForTimeout(200);
  await Promise.all([first, tap()]);
}

/** As long as what must not happen would need: no state tells that nothing follows. */
export const waitInVain = (page: Page) => page.waitForTimeout(1000);

/** The page of a book in front. */
export const bookPage = (page: Page) => page.getByTestId('bookPageList').last();

/** Waits until a book's page has loaded and slid in: a button that moves away isn't pressed. */
export async function expectBookPage(page: Page) {
  await expect(bookPage(page).getByText('리뷰', { exact: true }).last()).toBeAttached({ timeout: 20_000 });
  await expect.poll(async () => (await bookPage(page).boundingBox())?.x).toBe(0);
}

/** Starts the app, on a tab that loads little, and opens the page of a book. */
export async function openBook(page: Page, id: string, parameters: Record<string, string> = {}) {
  await openApp(page, { tab: 'ZeDare', ...parameters });
  await openLink(page, `quvo://ContentsHome/${id}`);
  await expectBookPage(page);
}

/** The reader's, by their password. */
export async function openAccountSettings(page: Page) {
  await openLink(page, 'quvo://AccountSettings');
  await answerPhone(page, '비밀번호 확인', '확인');
  await expect(page.getByText('내 정보 관리')).toBeVisible();
}

/** The row of an episode or a volume, such as "5화". */
export const bookRow = (page: Page, number: string) =>
  bookPage(page)
    .getByTestId('product')
    .filter({ has: page.getByRole('button', { name: new RegExp(` ${number}$`) }) });

/** Opens it, or buys it first. */
export const pressBookRow = (page: Page, number: string) =>
  bookRow(page, number)
    .getByText(new RegExp(` ${number}$`))
    .click();

/** Which of the app's own tabs the user is in. */
export const selectedTab = (phone: Page | FrameLocator) => phone.getByTestId('tabBar').getByRole('tab', { selected: true });

/** Presses one of the app's own tabs. */
export const openTab = (page: Page, name: string) => page.getByTestId('tabBar').getByText(name, { exact: true }).click();

/** The phone's reader, while a book is open. */
export const reader = (page: Page) => page.getByLabel('뷰어', { exact: true });
export const closeReader = (page: Page) => page.getByLabel('뷰어 닫기').click();

/** Over the pages of the store home. */
export const storeHomeHeader = (page: Page) => page.getByTestId('genreHomeHeader');

/** A genre, tab or sub-tab of the store home. Right after a swipe a browser takes no taps. */
export const pressInStoreHome = (page: Page, name: string) => storeHomeHeader(page).getByRole('tab', { name, exact: true }).click();

/** Presses the phone's back key. */
export const back = (page: Page) => page.evaluate(() => window.host.back());

/** Answers where the phone itself asks something. */
export const answerPhone = (page: Page, question: string, answer: RegExp | string) =>
  page.getByRole('dialog', { name: question }).getByRole('button', { name: answer }).first().click();

/** Draws a line with a finger, in steps as a screen reports them. */
export async function swipe(page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints });
  const STEPS = 16;
  await send('touchStart', [from]);
  for (let step = 1; step <= STEPS; step += 1) {
    await send('touchMove', [{ x: from.x + ((by.x ?? 0) * step) / STEPS, y: from.y + ((by.y ?? 0) * step) / STEPS }]);
  }
  await send('touchEnd', []);
}

/** The page that the topmost web view shows. */
export const webPage = (page: Page) => page.locator('iframe').last().contentFrame();

/** Presses a button of the checkout, not as hastily as a second press on what has opened it. */
export const pressInCheckout = (page: Page, name: string) => pressAgain(webPage(page).getByRole('button', { name, exact: true }));

/** Pays for what is in the cart, from the toast that names it, and comes back to what was in front. */
export async function buyCart(page: Page, meanwhile: () => Promise<unknown> = async () => {}) {
  await page.getByText('보기', { exact: true }).last().click();
  await webPage(page).getByRole('button', { name: '구매하기' }).click();
  await pressInCheckout(page, '카드로 결제');
  await expect(webPage(page).getByRole('button', { name: '닫기' })).toBeVisible();
  await meanwhile();
  await webPage(page).getByRole('button', { name: '닫기' }).click();
}

/** Runs in that page, where `app` is what pages talk to the app with. */
export const inWebPage = (page: Page, script: string) =>
  webPage(page)
    .locator('body')
    .evaluate((_, code) => window.eval(code), script);

/** The phone keeps back what a method answers, which is its argument unless told otherwise, until the returned function is called. */
export async function holdAnswers(page: Page, module: string, method: string, answer?: unknown) {
  await page.evaluate(
    ([module, method, answer]) => {
      const release = new Promise<void>(resolve => Object.assign(window, { releaseAnswers: resolve }));
      window.host.answer(module, method, async (asked: unknown) => {
        await release;
        return answer ?? asked;
      });
    },
    [module, method, answer] as const,
  );
  return () => page.evaluate(() => (window as unknown as { releaseAnswers(): void }).releaseAnswers());
}

/** So it does with the addresses that sign the user in to a page of the store. */
export const holdSignedInAddresses = (page: Page) => holdAnswers(page, 'RNAccountManager', 'getSsoProxy');

/** The store keeps the requests waiting, until the returned function is called. */
export async function holdStore(page: Page, match: Match, reply: Reply = {}) {
  const release = await page.evaluateHandle(([match, reply]) => window.host.store.hold(match, reply), [match, reply] as const);
  return () => release.evaluate(call => call());
}

/** Waits until so many requests are kept waiting. */
export const expectHeld = (page: Page, count = 1) => expect.poll(() => page.evaluate(() => window.host.store.held())).toBe(count);

/** What the store was asked for at the path so far. */
export const storeRequests = (page: Page, path: string) =>
  page.evaluate(async wanted => (await window.host.store.requests()).filter(request => request.path === wanted), path);

/** The store's next answer to an operation, such as "query Me". */
export const nextAnswer = (page: Page, operation: string) =>
  page.waitForResponse(response => new RegExp(`${operation}\\b`).test(response.request().postData() ?? ''));

/** Names and parameters of the analytics events so far; none while the page still loads. */
export const events = (page: Page) =>
  page.evaluate(() =>
    ((window.host as Host | undefined)?.vendors('firebase-analytics') ?? []).flatMap(({ method, args }) =>
      method === 'logEvent' ? [args as [name: string, params: Record<string, unknown>]] : [],
    ),
  );

/** The names that analytics gave the screens shown so far. */
export const screens = async (page: Page) =>
  (await events(page)).flatMap(([name, params]) => (name === 'screen_view' ? [params.screen_name] : []));
export const lastScreen = async (page: Page) => (await screens(page)).at(-1);
