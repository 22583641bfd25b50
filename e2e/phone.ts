import { expect, type FrameLocator, type Locator, type Page } from '@playwright/test';
import type { Host } from '../host/host';
import type { Match, Reply } from '../store-server/control';

/** Starts the app without the phone's frame and the control panel. */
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

/** Runs `steer` on the stand-in phone before any code of the app. */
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

/** Opens a link from outside in the running app. */
export const openLink = (page: Page, url: string) => page.evaluate(link => window.host.link(link), url);

/**
 * Waits half a second, since the app ignores a second press within that time. Timers in the page end in order, even on
 * a busy machine.
 */
export const outlastHaste = (page: Page) => page.evaluate(() => new Promise(resolve => setTimeout(resolve, 500)));

/** Presses late enough after another press to count separately. */
export async function pressAgain(target: Locator) {
  await expect(target).toBeVisible();
  await outlastHaste(target.page());
  await target.click();
}

/** Taps twice, 200 ms apart even on a busy machine. */
export async function doubleTap(target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  const first = tap();
  await page.waitForTimeout(200);
  await Promise.all([first, tap()]);
}

/** Waits a second before a check that nothing has happened, since no state shows that. */
export const waitInVain = (page: Page) => page.waitForTimeout(1000);

/** Verifies the user's age at the store, as they would in the browser. */
export const verifyAge = (page: Page) =>
  page.evaluate(() => {
    const me = { adultVerification: { status: 'VERIFIED', message: null }, id: 'x', idx: 3150926 };
    return window.host.store.answer({ path: 'Me' }, { body: { data: { me } } });
  });

export const bookPage = (page: Page) => page.getByTestId('bookPageList').last();

/** Waits until a book's page has loaded and slid in. Moving buttons can't be pressed. */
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

export async function openAccountSettings(page: Page) {
  await openLink(page, 'quvo://AccountSettings');
  await answerPhone(page, '비밀번호 확인', '확인');
  await expect(page.getByText('내 정보 관리')).toBeVisible();
}

/** The row of an episode or a volume, such as "5화". */
export const bookRow = (page: Page, number: string) =>
  bookPage(page)
    .getByTestId('product')
    .filter({ has: page.getByText(new RegExp(` ${number}$`)) });

/** Opens an episode or a volume, or buys it first. */
export const pressBookRow = (page: Page, number: string) =>
  bookRow(page, number)
    .getByText(new RegExp(` ${number}$`))
    .click();

export const selectedTab = (phone: Page | FrameLocator) => phone.getByTestId('tabBar').getByRole('tab', { selected: true });

export const openTab = (page: Page, name: string) => page.getByTestId('tabBar').getByText(name, { exact: true }).click();

/** The e-book viewer, while a book is open. */
export const reader = (page: Page) => page.getByLabel('뷰어', { exact: true });
export const closeReader = (page: Page) => page.getByLabel('뷰어 닫기').click();

export const storeHomeHeader = (page: Page) => page.getByTestId('genreHomeHeader');

/** Presses a genre, tab or sub-tab with a click, since browsers ignore taps right after a swipe. */
export const pressInStoreHome = (page: Page, name: string) => storeHomeHeader(page).getByRole('tab', { name, exact: true }).click();

/** Presses the phone's back key. */
export const back = (page: Page) => page.evaluate(() => window.host.back());

/** Presses a button in a dialog of the phone itself. */
export const answerPhone = (page: Page, question: string, answer: RegExp | string) =>
  page.getByRole('dialog', { name: question }).getByRole('button', { name: answer }).first().click();

/** Swipes in steps, as a touch screen reports them. */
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

/** Presses a button of the cart or the checkout, late enough after the press that opened it. */
export const pressInCheckout = (page: Page, name: string) => pressAgain(webPage(page).getByRole('button', { name, exact: true }));

/** Opens the cart from the toast about an added book, pays, and returns. */
export async function buyCart(page: Page, meanwhile: () => Promise<unknown> = async () => {}) {
  await page.getByText('보기', { exact: true }).last().click();
  await pressInCheckout(page, '구매하기');
  await pressInCheckout(page, '카드로 결제');
  await expect(webPage(page).getByRole('button', { name: '닫기' })).toBeVisible();
  await meanwhile();
  await webPage(page).getByRole('button', { name: '닫기' }).click();
}

/** Runs a script in the topmost web page, whose `app` exchanges messages with the app. */
export const inWebPage = (page: Page, script: string) =>
  webPage(page)
    .locator('body')
    .evaluate((_, code) => window.eval(code), script);

/** Delays a native method's result until the returned function is called. `answer` defaults to the method's argument. */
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

/** Delays the addresses that sign the user in to store pages. */
export const holdSignedInAddresses = (page: Page) => holdAnswers(page, 'RNAccountManager', 'getSsoProxy');

/** Delays the store's responses to matching requests until the returned function is called. */
export async function holdStore(page: Page, match: Match, reply: Reply = {}) {
  const release = await page.evaluateHandle(([match, reply]) => window.host.store.hold(match, reply), [match, reply] as const);
  return () => release.evaluate(call => call());
}

export const expectHeld = (page: Page, count = 1) => expect.poll(() => page.evaluate(() => window.host.store.held())).toBe(count);

export const storeRequests = (page: Page, path: string) =>
  page.evaluate(async wanted => (await window.host.store.requests()).filter(request => request.path === wanted), path);

/** The next response to a GraphQL operation, such as "query Me". */
export const nextAnswer = (page: Page, operation: string) =>
  page.waitForResponse(response => new RegExp(`${operation}\\b`).test(response.request().postData() ?? ''));

/** Names and parameters of the analytics events so far; none while the page still loads. */
export const events = (page: Page) =>
  page.evaluate(() =>
    ((window.host as Host | undefined)?.vendors('firebase-analytics') ?? []).flatMap(({ method, args }) =>
      method === 'logEvent' ? [args as [name: string, params: Record<string, unknown>]] : [],
    ),
  );

/** Screen names that analytics has received. */
export const screens = async (page: Page) =>
  (await events(page)).flatMap(([name, params]) => (name === 'screen_view' ? [params.screen_name] : []));
export const lastScreen = async (page: Page) => (await screens(page)).at(-1);
