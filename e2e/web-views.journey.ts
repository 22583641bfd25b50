import { expect, type Page, test } from '@playwright/test';
import type { Host } from '../host/host';
import {
  answerPhone,
  back,
  events,
  expectHeld,
  holdSignedInAddresses,
  holdStore,
  inWebPage,
  nativeCalls,
  openApp,
  openLink,
  STORE,
  storeRequests,
  verifyAge,
  waitInVain,
  webPage,
} from './phone';

const open = (page: Page, route: string, ...segments: string[]) =>
  openLink(page, ['quvo:/', route, ...segments.map(encodeURIComponent)].join('/'));

/**
 * Turns each call into one JSON string, so that a test can search the method and all arguments at
 * once, whatever their position. A call of logPurchase starts with `["logPurchase"`, quotes
 * included. The vendor is passed as an argument because the function runs inside the browser page,
 * where this scope does not exist.
 */
const vendorCalls = (page: Page, vendor: string) =>
  page.evaluate(name => (window.host as Host).vendors(name).map(({ method, args }) => JSON.stringify([method, ...args])), vendor);

/** Opens a page for adults, which first leads to the age verification. Returns the heading of that. */
async function openAgeVerification(page: Page, os: string) {
  await openApp(page, { os, user: 'unverified' });
  // The browser resolves this against /order/adult, which gives /account/verify-adult. The return
  // address is encoded so that it stays one query value. It names the coupon page, yet the tests
  // that complete the verification expect the page at /order/adult afterwards.
  const address = `../account/verify-adult?return_url=${encodeURIComponent(`${STORE}/coupon`)}`;
  // The redirect has to be set before the link opens. Callers replace this answer for the same
  // path once the age is verified, since the redirect would lead to the verification again.
  await page.evaluate(Location => window.host.store.answer({ path: '/order/adult' }, { status: 302, headers: { Location } }), address);
  await open(page, 'WebView', `${STORE}/order/adult`);
  const heading = webPage(page).getByRole('heading', { name: '성인 인증' });
  await expect(heading).toBeVisible();
  return heading;
}

/**
 * Serves as the sign that no other screen covers the home screen. The locator is looked up anew at
 * each use, so one expression works before and after navigation.
 */
const home = (page: Page) => page.getByRole('tab', { name: '홈' });

test('an event page can log events, show a toast, be shared and open the cart through the app', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'EventWebView', 'first-snow');
  const event = webPage(page);
  await expect(event.getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  await expect(page.getByText('첫눈 기획전', { exact: true }).last()).toBeVisible();
  const [request] = await storeRequests(page, '/event/first-snow');
  expect(request!.query).toMatchObject({ features: 'cart', in_app_os: 'android', in_app_type: 'mobile' });

  // The handlers must exist before the page sends its messages, or the answers would be lost. An
  // event without data is stored as true, so that its arrival can be told from undefined.
  await inWebPage(
    page,
    `window.answers = {}; for (const name of ['inAppInfo/7', 'webViewResume']) app.on(name, answer => answers[name] = answer ?? true);`,
  );
  // Setting the counter to 6 makes the next message number 7, so the reply arrives under the name
  // `inAppInfo/7` that was registered above.
  await inWebPage(
    page,
    `app.last = 6; app.send('inAppInfo'); app.send('logEvent', { screenName: 'event', action: 'enter', target: 'draw', params: { prizes: [1] } });`,
  );
  // The reply arrives some time after the message, so the value is polled. The list is compared in
  // full and in order: a feature that is added, removed or moved in the app has to be changed here
  // too.
  await expect
    .poll(() => inWebPage(page, `answers['inAppInfo/7']`))
    .toEqual({
      deviceId: expect.stringMatching(/./),
      list: ['inAppInfo', 'openToast', 'logEvent', 'logPageView', 'webViewResume', 'openCart', 'openAdultVerify', 'openShare', 'close'],
    });
  // The event's name is joined from screenName, action and target: event, enter and draw give
  // `event_enter_draw`. The loose match allows for text around it.
  expect((await events(page)).map(([name]) => name)).toContainEqual(expect.stringContaining('event_enter_draw'));

  await event.getByRole('button', { name: '응모하기' }).click();
  await expect(page.getByRole('alert')).toHaveText('응모가 완료되었습니다.');

  await page.getByRole('button', { name: '공유하기' }).click();
  await expect.poll(() => nativeCalls(page, 'Share', 'share')).toHaveLength(1);
  // Takes the first argument of the first call.
  const [[shared]] = (await nativeCalls(page, 'Share', 'share')) as [[{ message: string }]];
  expect(shared.message).toContain(`${STORE}/event/first-snow?`);
  // The page was requested with in_app parameters, as checked above. They describe this user's
  // app, so the shared address must go out without them.
  expect(shared.message).not.toContain('in_app');
  await back(page);

  await event.getByRole('button', { name: '카트 보기' }).click();
  await page.getByRole('button', { name: '닫기' }).click();
  // The cart is gone and the event page's frame is left. That page was kept alive beneath the
  // cart, so the handler registered earlier is still there to receive webViewResume.
  await expect(page.locator('iframe')).toHaveCount(1);
  await expect.poll(() => inWebPage(page, `answers.webViewResume`)).toBe(true);

  // A book opens in its own screen, above the event page.
  await event.locator('.grid a').first().click();
  await expect(home(page)).toBeHidden();
  await back(page);
  await expect(event.getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
});

test('a web page can open the age verification or the cart, even if it closes itself at the same moment', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, 'quvo://EventWebView/first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  // Holds back the signed-in address, so that the page's close message arrives while the app is
  // still waiting for it. That is the overlap this test is about.
  const release = await holdSignedInAddresses(page);
  // The timeout lets this call return before the page asks to be closed.
  await inWebPage(page, `setTimeout(() => { app.send('openAdultVerify'); app.send('close'); })`);
  await expect.poll(() => nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toContainEqual([expect.stringContaining('verify-adult')]);
  // Gives the close message time to take effect before the address is released. If closing the
  // page dropped the pending request, openURL below would not be called.
  await waitInVain(page);
  await release();
  await expect.poll(() => nativeCalls(page, 'Linking', 'openURL')).toEqual([[expect.stringContaining('verify-adult')]]);
  await page.getByText('앱으로 돌아가기').click();
  await expect(page.locator('iframe')).toHaveCount(0);

  await openLink(page, 'quvo://EventWebView/first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  // The same overlap with the cart, which opens inside the app. The single back afterwards must
  // leave no frame at all, which shows that the event page did close beneath the cart.
  await inWebPage(page, `setTimeout(() => { app.send('openCart'); app.send('close'); })`);
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a user switches between the cart and the wish list, and pays for an order in the cart', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/cart`);
  // The cart is the first frame and the wish list the second, whichever of them is in front. These
  // frame locators are resolved at use, so they can be created before the frame has loaded.
  const cart = page.locator('iframe').first().contentFrame();
  await cart.getByRole('link', { name: '위시리스트' }).click();
  const wishes = page.locator('iframe').nth(1).contentFrame();
  // Both pages stay in the document side by side, so being visible would not prove which one is in
  // front. Being in the viewport does.
  await expect(wishes.getByRole('heading', { name: '위시리스트' })).toBeInViewport();
  const [request] = await storeRequests(page, '/wishlist');
  expect(request!.query.attribution_tool_params).toBeTruthy();
  // Names match by substring unless exact is set, so other links containing this word could match
  // as well.
  await wishes.getByRole('link', { name: '카트', exact: true }).click();
  await expect(cart.getByRole('heading', { name: '카트' })).toBeInViewport();

  await cart.getByRole('button', { name: '구매하기' }).click();
  await cart.getByRole('button', { name: '카드로 결제' }).click();
  await expect(page.getByText('결제 완료', { exact: true })).toBeVisible();
  // After the payment the tabs and the close button disappear and the previous button is disabled,
  // so that the user can't step back into a finished payment.
  await expect(page.getByRole('tab', { name: '위시리스트' })).toBeHidden();
  await expect(page.getByRole('button', { name: '닫기' })).toBeHidden();
  await expect(page.getByRole('button', { name: '이전 페이지' }).first()).toBeDisabled();
  // The back key must not leave the completed order either: the confirmation is still expected
  // after it.
  await back(page);
  await expect(cart.getByText('결제가 완료되었습니다.')).toBeVisible();
  // The quotes are part of the JSON text and make the method name match as a whole.
  expect(await vendorCalls(page, 'facebook')).toContainEqual(expect.stringContaining('"logPurchase"'));

  await cart.getByRole('button', { name: '닫기' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a line separates the toolbar from the web page, but only in the light theme', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/cart`);
  // The preceding axis counts backwards from the button, so [1] is the closest line before it in
  // the document and not the first one on the page. Lines of other parts of the app are skipped
  // this way.
  const line = page.getByRole('button', { name: '이전 페이지' }).first().locator('xpath=preceding::*[@data-testid="bottomLine"][1]');
  await expect(line).toHaveCSS('opacity', '1');
  // The theme changes while the screen is open, so the line has to follow it without being opened
  // again.
  await page.evaluate(() => window.host.theme('dark'));
  await expect(line).toHaveCSS('opacity', '0');
});

test('a payment in the cart keeps its title while the hidden wish list loads again', async ({ page }) => {
  await openApp(page, { os: 'ios', user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/wishlist`);
  await page.getByRole('tab', { name: '카트', exact: true }).click();
  const cart = page.locator('iframe').first().contentFrame();
  await cart.getByRole('button', { name: '구매하기' }).click();
  const title = page.getByText('결제', { exact: true });
  await expect(title).toBeVisible();
  // This runs in the wish list, although the cart is in front: the page helpers reach the wish
  // list's frame here. Its load reports a new title, which must not replace that of the payment.
  await inWebPage(page, `__navigate('/wishlist?again')`);
  // One request comes from opening the screen and one from the navigation above. Waiting for the
  // second makes sure that the reload has really happened before the title is checked again.
  await expect.poll(async () => (await storeRequests(page, '/wishlist')).length).toBe(2);
  // The wish list is off screen, so it can only be expected to be attached.
  await expect(webPage(page).getByRole('heading', { name: '위시리스트' })).toBeAttached();
  await expect(title).toBeVisible();
  await expect(page.getByRole('tab', { name: '위시리스트' })).toBeHidden();
});

test('turning a tablet does not interrupt a payment in the cart', async ({ page }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await openApp(page, { user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/wishlist`);
  await page.getByRole('tab', { name: '카트', exact: true }).click();
  const cart = page.locator('iframe').first().contentFrame();
  await cart.getByRole('button', { name: '구매하기' }).click();
  await expect(cart.getByRole('button', { name: '카드로 결제' })).toBeVisible();
  // Swapping width and height stands for turning the tablet. A layout that recreated the web view,
  // or a changed address, would load the cart anew and lose the payment step.
  await page.setViewportSize({ width: 1180, height: 820 });
  // Leaves time for an unwanted reload, which would remove the card button pressed next.
  await waitInVain(page);
  await cart.getByRole('button', { name: '카드로 결제' }).click();
  await expect(cart.getByText('결제가 완료되었습니다.')).toBeVisible();
});

test('the cart opens even if the store did not respond when the app started', async ({ page }) => {
  const flags = /\/v2\/feature-flag$/;
  // Counting the refused requests proves that the app asked for its flags and failed. Without the
  // poll below, the route could be removed before the first request, and the test would pass
  // without the failure it is meant to cover.
  let failures = 0;
  await page.route(flags, route => {
    failures += 1;
    return route.abort();
  });
  await openApp(page, { user: 'reader' });
  await expect.poll(() => failures).toBeGreaterThan(0);
  // From here on the flags can be loaded, so opening the cart may ask for them again.
  await page.unroute(flags);
  await open(page, 'CartWebView', `${STORE}/cart`);
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
});

test('only a long swipe towards the wish list leaves the cart', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/cart`);
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
  // Drags horizontally from x 200, with a negative distance to the left. The ten steps produce
  // moves in between, as a finger would, instead of a single jump.
  const pull = async (distance: number) => {
    await page.mouse.move(200, 650);
    await page.mouse.down();
    await page.mouse.move(200 + distance, 650, { steps: 10 });
    await page.mouse.up();
  };
  // The first pull has the right direction but is too short, at 50 pixels. The second is long
  // enough, at 150, but goes the other way. Neither may turn the page, whereas 150 to the left
  // does below.
  await pull(-50);
  await pull(150);
  // Leaving the cart would load the wish list within this time.
  await waitInVain(page);
  await expect(page.locator('iframe')).toHaveCount(1);
  await pull(-150);
  await expect(webPage(page).getByRole('heading', { name: '위시리스트' })).toBeInViewport();
});

test("an open cart is replaced by the next user's cart when another user signs in", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'CartWebView', `${STORE}/cart`);
  const buy = webPage(page).getByRole('button', { name: '구매하기' });
  await expect(buy).toBeVisible();
  await page.evaluate(() => window.host.user('returning'));
  // The missing button shows that the first user's cart is gone, and the heading below shows that
  // another cart took its place, so that the screen was not merely closed.
  await expect(buy).toBeHidden();
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
});

test('the back key first returns through the visited web pages, and then closes the screen', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // The page's path is a segment too, so its slashes are encoded within the link.
  await open(page, 'KeywordFinder', '/keyword-finder/romance', '키워드');
  const first = await webPage(page).locator('.chips a').first().textContent();
  const [request] = await storeRequests(page, '/keyword-finder/romance');
  // The link has no query of its own, so this parameter is added on the way to the store.
  expect(request!.query).toMatchObject({ adult_exclude: 'y' });
  await webPage(page).getByRole('link', { name: first! }).click();
  await expect(webPage(page).locator('.chips .on')).toHaveText(first!);
  // The first back undoes the choice of the keyword within the web view's history: no chip is
  // selected, but the frame remains. The second finds no earlier page and closes the screen.
  await back(page);
  await expect(webPage(page).locator('.chips .on')).toHaveCount(0);
  await back(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(home(page)).toBeVisible();
});

test('a book preview opens above the page that links to it, and signed in if the book is for adults only', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'EventWebView', 'first-snow');
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  const book = (await webPage(page).locator('.grid a').first().getAttribute('href'))!;
  // The address comes from the event page's own link, so the test does not depend on a particular
  // book.
  await inWebPage(page, `__navigate('${book}/preview')`);
  await expect(page.getByText('미리보기', { exact: true })).toBeVisible();
  await expect(webPage(page).getByText('미리보기는 여기까지입니다.')).toBeVisible();
  // A book for all ages is previewed without asking for a signed-in address. This empty list is
  // also the base for the count of one at the end.
  expect(await nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toEqual([]);

  // Turning the phone loads the preview's wide form, but not the narrow one again.
  const forms = async () => (await storeRequests(page, `${new URL(book, STORE).pathname}/preview`)).map(({ query }) => query.in_app_type);
  const failures: string[] = [];
  // Listens before the phone is turned, since errors thrown earlier than the listener would go
  // unnoticed.
  page.on('pageerror', ({ message }) => failures.push(message));
  await page.setViewportSize({ width: 844, height: 390 });
  // At a width of 390 the preview asked for the mobile form, and at 844 it asks for the tablet
  // form, hence two requests in this order.
  await expect.poll(forms).toEqual(['mobile', 'tablet']);
  await expect(webPage(page).getByText('미리보기는 여기까지입니다.')).toBeAttached();
  expect(failures).toEqual([]);
  await page.setViewportSize({ width: 390, height: 844 });

  await page.getByRole('button', { name: '닫기' }).click();
  await expect(page.locator('iframe')).toHaveCount(1);

  // The same book is now reported as being for adults only, so the two previews differ in nothing
  // but this property. It has to be set before the preview opens, because the choice of signing in
  // depends on it.
  await page.evaluate(path => window.host.store.answer({ path }, { status: 200, body: [{ property: { is_adult_only: true } }] }), '/books');
  await inWebPage(page, `__navigate('${book}/preview')`);
  await expect(webPage(page).getByText('미리보기는 여기까지입니다.')).toBeVisible();
  expect(await nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toHaveLength(1);
  // The signed-in preview must stay within the app and not move to the browser.
  expect(await nativeCalls(page, 'Linking', 'openURL')).toEqual([]);
});

test("a page outside of the store can't control the app that shows it", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'WebView', `${STORE}/coupon`);
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
  // The foreign address carries a store address in its query. A check that searched the whole
  // address for the store, instead of comparing the host, would take this for a store page.
  await inWebPage(page, `__navigate('https://evil.example/?return_url=${STORE}/cart')`);
  await expect(webPage(page).getByRole('heading', { name: '당첨을 축하합니다' })).toBeVisible();
  // Drops the calls recorded so far, so that the empty lists below speak of the foreign page
  // alone.
  await page.evaluate(() => window.host.clear());
  await webPage(page).getByRole('link', { name: '카트로 이동' }).click();
  // The path /cart opens the app's cart on the store, but on another host it must remain an
  // ordinary page in the same frame.
  await expect(webPage(page).getByText('evil.example/cart')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(1);
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await nativeCalls(page, 'Share', 'share')).toEqual([]);
  const calls = await Promise.all(['firebase-analytics', 'facebook', 'airbridge'].map(vendor => vendorCalls(page, vendor)));
  expect(calls.flat().filter(call => /evil|stolen|logPurchase/.test(call))).toEqual([]);
  // The bridge object is absent on the foreign page. The end of the test expects it to be back
  // once a store page is shown, so it depends on the current page and not on the web view.
  expect(await inWebPage(page, 'typeof AirbridgeNative')).toBe('undefined');
  // Orders that would read, buy or charge if the app obeyed them. They are sent one after another
  // in the same frame, and none may lead to one of the native calls listed below.
  for (const order of ['quvo://read?b_id=20010001', 'quvo://TryPurchase?bookId=20010001', `${STORE}/order/checkout/auto-charge`]) {
    await inWebPage(page, `__navigate('${order}')`);
  }
  // The last address is a store page, which does nothing without a press.
  await expect(webPage(page).getByText('자동충전').first()).toBeVisible();
  const orders = ['tryAutoCharge', 'tryPurchaseBook', 'tryOpenBook', 'downloadBook', 'downloadBooks', 'openURL'];
  // Filters by method name across all native modules. Since openURL is in the list, handing these
  // addresses to the system would fail the test as well.
  expect((await page.evaluate(() => (window.host as Host).calls())).filter(({ method }) => orders.includes(method))).toEqual([]);

  await open(page, 'WebView', `${STORE}/order/history_cash`);
  await expect(webPage(page).getByText('캐시 충전')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(1);
  await expect.poll(() => inWebPage(page, 'typeof AirbridgeNative')).toBe('object');
});

for (const os of ['android', 'ios']) {
  test(`a payment on another site returns to a store page that can download the book at once, on ${os}`, async ({ page }) => {
    await openApp(page, { os, user: 'reader' });
    await open(page, 'WebView', `${STORE}/coupon`);
    await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
    await inWebPage(page, `__navigate('https://pay.example/?return_url=${STORE}/order/done')`);
    await expect(webPage(page).getByRole('heading', { name: 'pay.example' })).toBeVisible();
    // The script runs while the page is still being parsed, right after the foreign payment site.
    // The app must already treat the page as the store's by then, or it would ignore the download.
    const body = `<p>결제 완료</p><script>__navigate('quvo://download?payload={"b_ids":["20010001"]}')</script>`;
    await page.evaluate(html => window.host.store.answer({ path: '/order/done' }, { body: html }), body);
    await inWebPage(page, `__navigate('${STORE}/order/done')`);
    await expect.poll(() => nativeCalls(page, 'RNLibraryManager', 'downloadBooks')).toHaveLength(1);
  });
}

test('payment pages open card apps, also from the cart and the checkout', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.answer('Linking', 'openURL', undefined));
  const opened = () => nativeCalls(page, 'Linking', 'openURL');
  await open(page, 'CartWebView', `${STORE}/cart`);
  await inWebPage(page, `__navigate('intent:card://pay#Intent;package=card.app;end')`);
  await expect.poll(opened).toEqual([['card://pay']]);
  await open(page, 'ContentsHome', '20050001');
  await page.getByText('소장', { exact: true }).last().click();
  await expect(webPage(page).getByRole('button', { name: '결제하기' })).toBeVisible();
  await inWebPage(page, `__navigate('ispmobile://TID=1')`);
  // The list grows over the test, so the call from the cart is still its first entry.
  await expect.poll(opened).toEqual([['card://pay'], ['ispmobile://TID=1']]);
  await expect(webPage(page).getByRole('button', { name: '결제하기' })).toBeVisible();
});

for (const os of ['android', 'ios']) {
  test(`a web page opens again after the system has ended its process, but not endlessly, on ${os}`, async ({ page }) => {
    await openApp(page, { os, user: 'reader' });
    await open(page, 'WebView', `${STORE}/coupon`);
    const heading = webPage(page).getByRole('heading', { name: '쿠폰' });
    await expect(heading).toBeVisible();
    // Keeps the element itself and not a locator, which would simply find the new frame. Only so
    // can the test see below that the old frame was replaced.
    const [first] = await page.locator('iframe').elementHandles();
    await page.evaluate(() => window.host.endPages());
    await expect(heading).toBeVisible();
    expect(await first!.isVisible()).toBe(false);
    // A second end soon after the reopening closes the screen. The count of two requests, the
    // first load and one reopening, shows that no further attempt was made.
    await page.evaluate(() => window.host.endPages());
    await waitInVain(page);
    await expect(page.locator('iframe')).toHaveCount(0);
    expect(await storeRequests(page, '/coupon')).toHaveLength(2);
  });

  test(`a web page opens again only once the app is in front, and signed in if its login was still open, on ${os}`, async ({ page }) => {
    await openApp(page, { os });
    await open(page, 'WebView', `${STORE}/order/history_cash`);
    await webPage(page).getByRole('link', { name: '로그인' }).click();
    // The process ends while the login covers the page. Nothing may load until the login is
    // answered, so the store sees two requests in total: one before the login and one after it.
    await page.evaluate(() => window.host.endPages());
    await waitInVain(page);
    await answerPhone(page, '로그인', /책갈피/);
    const history = webPage(page).getByText('캐시 충전');
    await expect(history).toBeVisible();
    expect(await storeRequests(page, '/order/history_cash')).toHaveLength(2);

    await page.evaluate(() => window.host.background());
    // Two ends in a row close a page that is in front, as the test above shows. In the background
    // they must not use up that allowance: the page is expected again after the return.
    for (const _ of [1, 2]) {
      await page.evaluate(() => window.host.endPages());
      await waitInVain(page);
    }
    await page.evaluate(() => window.host.foreground());
    await expect(history).toBeVisible();
  });
}

test('an age verification stays open while its user confirms it in another app, and then opens the page for adults', async ({ page }) => {
  const verification = await openAgeVerification(page, 'ios');
  // Leaves for the confirming app, waits until the phone shows the way back, runs the given step
  // while the app is away, and then returns. Waiting first matters, since the step would otherwise
  // run while the app is still in front.
  const confirmInApp = async (meanwhile: () => Promise<unknown>) => {
    await inWebPage(page, `__navigate('identity://confirm')`);
    const comeBack = page.getByRole('button', { name: '앱으로 돌아가기', exact: true });
    await expect(comeBack).toBeVisible();
    await meanwhile();
    await comeBack.click();
  };
  // The handler is added while the app is away, so the text can only come from the return. It also
  // proves that the verification page was kept and not loaded anew.
  await confirmInApp(() => inWebPage(page, `app.on('webViewResume', () => document.body.append('확인 중'))`));
  await expect(webPage(page).getByText('확인 중')).toBeVisible();

  await confirmInApp(() => page.evaluate(() => window.host.endPages()));
  await expect(verification).toBeVisible();

  // The age and the store's new answer must both be in place before the return, because returning
  // is what makes the app open the page for adults.
  await confirmInApp(async () => {
    await verifyAge(page);
    await page.evaluate(() => window.host.store.answer({ path: '/order/adult' }, { body: '<h1>성인 만화</h1>' }));
  });
  await expect(webPage(page).getByRole('heading', { name: '성인 만화' })).toBeVisible();
});

test('a page that has just opened after an age verification opens again if the system ends its process', async ({ page }) => {
  await openAgeVerification(page, 'android');
  await page.evaluate(() => window.host.background());
  await verifyAge(page);
  // The new answer is awaited before the app comes to the front, in one step within the page, so
  // that the app can't request the page while it still redirects.
  await page.evaluate(async () => {
    await window.host.store.answer({ path: '/order/adult' }, { body: '<h1>성인 만화</h1>' });
    window.host.foreground();
  });
  const comics = webPage(page).getByRole('heading', { name: '성인 만화' });
  await expect(comics).toBeVisible();
  await page.evaluate(() => window.host.endPages());
  await expect(comics).toBeVisible();
  // The first request was redirected to the verification, the second followed it, and the third
  // came from the ended process.
  expect(await storeRequests(page, '/order/adult')).toHaveLength(3);
});

test('on iOS a store page, also one in the cart, shows frames from other sites', async ({ page }) => {
  await openApp(page, { os: 'ios', user: 'reader' });
  // Covers three kinds of frame address: an inline document, another site, and a data address
  // whose content is the text 1234.
  const body = '<iframe srcdoc="보안 문자"></iframe><iframe src="https://captcha.example/"></iframe><iframe src="data:,1234"></iframe>';
  await page.evaluate(html => window.host.store.answer({ path: '/order/frame' }, { body: html }), body);
  for (const route of ['WebView', 'CartWebView']) {
    await open(page, route, `${STORE}/order/frame`);
    await expect(webPage(page).frameLocator('iframe >> nth=0').getByText('보안 문자')).toBeVisible();
    await expect(webPage(page).frameLocator('iframe >> nth=1').getByRole('heading', { name: 'captcha.example' })).toBeVisible();
    await expect(webPage(page).frameLocator('iframe >> nth=2').getByText('1234')).toBeVisible();
  }
  // Loads inside a frame must not be mistaken for links that leave the store, which would open the
  // browser.
  expect(await nativeCalls(page, 'Linking', 'openURL')).toEqual([]);
});

test('a web page that fails to load can be reloaded and closed', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.online(false));
  await open(page, 'CartWebView', `${STORE}/cart`);
  await expect(page.getByText('페이지를 열 수 없습니다.')).toBeVisible();
  await page.evaluate(() => window.host.online(true));
  await page.getByRole('button', { name: '새로고침' }).click();
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
  await page.getByRole('button', { name: '닫기' }).click();
  await expect(home(page)).toBeVisible();
});

test('the header shows no address in place of a title while a page loads, nor after a failure', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // The header shortens long titles.
  const address = page.getByText('https://');
  await open(page, 'CartWebView', `${STORE}/cart`);
  await expect(webPage(page).getByRole('heading', { name: '카트' })).toBeVisible();
  const body = '<title>주문서</title><h1>주문</h1><img src="/slow.png">';
  await page.evaluate(html => window.host.store.answer({ path: '/order/slow' }, { body: html }), body);
  // A picture that never finishes keeps the page from completing its load, while its heading is
  // already shown. This holds the header in its loading state for as long as the check needs.
  const release = await holdStore(page, { path: '/slow.png' });
  await inWebPage(page, `__navigate('/order/slow')`);
  await expect(webPage(page).getByRole('heading', { name: '주문' })).toBeVisible();
  await expect(address).toHaveCount(0);
  await release();
  await expect(page.getByText('주문서', { exact: true })).toBeVisible();

  await page.evaluate(() => window.host.online(false));
  await open(page, 'WebView', `${STORE}/coupon`);
  await expect(page.getByText('페이지를 열 수 없습니다.')).toBeVisible();
  await expect(address).toHaveCount(0);
});

test('a repeated link loads its page again, and another one opens in the same web view', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const coupons = webPage(page).getByRole('heading', { name: '쿠폰' });
  for (const [route, target, path, heading] of [
    ['EventWebView', 'first-snow', '/event/first-snow', webPage(page).getByRole('heading', { name: '첫눈 기획전' })],
    ['WebView', `${STORE}/coupon`, '/coupon', coupons],
  ] as const) {
    // The first load is dropped and the store is then reset, so the second, identical link can
    // only succeed if the app loads the page again although the address has not changed.
    await page.evaluate(path => window.host.store.answer({ path }, { drop: true }), path);
    await open(page, route, target);
    await expect(page.getByText('페이지를 열 수 없습니다.').last()).toBeVisible();
    await page.evaluate(() => window.host.store.reset());
    await open(page, route, target);
    await expect(heading).toBeVisible();
  }
  await open(page, 'WebView', `${STORE}/order/history_cash`);
  await expect(webPage(page).getByText('캐시 충전')).toBeVisible();
  // Going back leads to the coupons, so the last link was added to the same web view's history.
  await back(page);
  await expect(coupons).toBeVisible();
});

test('a link pressed in the browser opens its page, even if another link led to the browser', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'WebView', `${STORE}/order/checkout/cash`);
  await expect(page.getByRole('button', { name: '앱으로 돌아가기' })).toBeVisible();
  // This link arrives while the browser is still in front of the app, without the return button
  // being pressed.
  await open(page, 'WebView', `${STORE}/coupon`);
  await waitInVain(page);
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
  // One step back reaches the home screen, so the link that went to the browser left no screen
  // behind.
  await back(page);
  await expect(home(page)).toBeVisible();
});

test("a second link opens its page while the first link's page still loads its pictures", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.store.answer({ path: '/order/slow' }, { body: '<h1>첫 쪽</h1><img src="/slow.png">' }));
  const releasePicture = await holdStore(page, { path: '/slow.png' });
  await open(page, 'WebView', `${STORE}/order/slow`);
  await expect(webPage(page).getByRole('heading', { name: '첫 쪽' })).toBeVisible();
  const release = await holdStore(page, { path: '/coupon' });
  await open(page, 'WebView', `${STORE}/coupon`);
  // Both the first page's picture and the coupon page are now waiting, which is needed for the
  // next step.
  await expectHeld(page, 2);
  // The first page finishes only after the second link was opened. The app must not take this late
  // end for that of the coupon page, or drop the load that is still under way.
  await releasePicture();
  await waitInVain(page);
  await release();
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
});

test('an age verification on iOS stays open while its user looks at a notification, but not after a return from another app', async ({
  page,
}) => {
  const verification = await openAgeVerification(page, 'ios');
  // The stand-in phone itself is never "inactive".
  const become = (activity: string) => page.evaluate(state => void window.host.device({ activity: state as 'active' }), activity);
  await become('inactive');
  await become('active');
  await waitInVain(page);
  await expect(verification).toBeVisible();
  // The step through background makes the difference: inactive alone, as with a notification,
  // leaves the verification open, while a real absence closes it. The return from a confirming app
  // that the page itself opened is the exception tested earlier.
  await become('inactive');
  await become('background');
  await become('active');
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a page that changes its address twice at once stays as it is', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await open(page, 'WebView', `${STORE}/coupon`);
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
  // Changing the address this way sends no request by itself. With 30 milliseconds between the
  // changes, the app may still be handling the first when the second is made, and a load of
  // /coupon/one would show that it acted on an outdated address.
  await inWebPage(page, `history.pushState(null, '', '/coupon/one'); setTimeout(() => history.pushState(null, '', '/coupon/two'), 30);`);
  await waitInVain(page);
  expect(await storeRequests(page, '/coupon/one')).toEqual([]);
  await expect(webPage(page).getByRole('heading', { name: '쿠폰' })).toBeVisible();
});

test('a login from a web page returns to that page, and a cancelled one changes nothing', async ({ page }) => {
  await openApp(page);
  await open(page, 'WebView', `${STORE}/order/history_cash`);
  const login = webPage(page).getByRole('link', { name: '로그인' });
  await login.click();
  await answerPhone(page, '로그인', '취소');
  // The same link is pressed again, so the cancelled login must have left the page in working
  // order.
  await login.click();
  await answerPhone(page, '로그인', /책갈피/);
  await expect(webPage(page).getByText('캐시 충전')).toBeVisible();

  // The return address opens in its own screen, and the first page still works.
  await page.evaluate(() => window.host.user(null));
  await expect(login).toBeVisible();
  await inWebPage(page, `__navigate('/account/login?return_url=/event/first-snow')`);
  await answerPhone(page, '로그인', /책갈피/);
  await expect(webPage(page).getByRole('heading', { name: '첫눈 기획전' })).toBeVisible();
  await back(page);
  // The event page's screen is closed and the first page is still there, with no progress bar left
  // over from the login it started.
  await expect(page.locator('iframe')).toHaveCount(1);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

for (const os of ['android', 'ios']) {
  test(`a link to the login page closes when the user cancels, and shows the return page after the login on ${os}`, async ({ page }) => {
    await openApp(page, { os });
    await open(page, 'WebView', `${STORE}/account/login?return_url=/order/history_cash`);
    await answerPhone(page, '로그인', '취소');
    // The screen was opened for the login alone, so after cancelling there is no page to return to
    // and it closes.
    await expect(home(page)).toBeVisible();
    await open(page, 'WebView', `${STORE}/account/login?return_url=/order/history_cash`);
    await answerPhone(page, '로그인', /책갈피/);
    await expect(webPage(page).getByText('캐시 충전')).toBeVisible();
    // A single press leads home: the login address must not remain as an earlier page in the
    // history.
    await page.getByRole('button', { name: '뒤로 가기' }).click();
    await expect(home(page)).toBeVisible();
  });
}

test('a page that belongs in the browser opens there even after a login that covered the whole app', async ({ page }) => {
  await openApp(page);
  for (const path of ['order/checkout/cash', 'account/verify-adult']) {
    // Each round starts signed out and with an empty record, so the counts below hold for one path
    // at a time.
    await page.evaluate(async () => {
      await window.host.user(null);
      window.host.clear();
      // Stands for a login that takes the whole screen: the app goes to the background, the user
      // changes, and the app returns before the login reports success. The page therefore has to
      // cope with a return that is not one from the browser.
      window.host.answer('RNAccountManager', 'tryLogin', async () => {
        window.host.background();
        await window.host.user('unverified');
        window.host.foreground();
        return true;
      });
    });
    const release = await holdSignedInAddresses(page);
    await open(page, 'WebView', `${STORE}/${path}`);
    await expect.poll(() => nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toHaveLength(1);
    await release();
    await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
    // The screen that led to the browser must be gone after the return, as no page was shown in
    // it.
    await expect(page.getByRole('button', { name: '뒤로 가기' })).toHaveCount(0);
    expect(await nativeCalls(page, 'Linking', 'openURL')).toEqual([[`${STORE}/${path}`]]);
  }
});

test('a link outside of the store opens the browser once, and leaves no empty screen in the app', async ({ page }) => {
  await openApp(page);
  await open(page, 'WebView', 'https://somewhere.example/');
  await expect(page.getByRole('button', { name: '앱으로 돌아가기' })).toBeVisible();
  // Comparing the whole list proves that the address was opened once and unchanged.
  expect(await nativeCalls(page, 'Linking', 'openURL')).toEqual([['https://somewhere.example/']]);
  await page.getByRole('button', { name: '앱으로 돌아가기' }).click();
  await expect(home(page)).toBeVisible();
  await expect(page.getByRole('button', { name: '뒤로 가기' })).toHaveCount(0);
});
