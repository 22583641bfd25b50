/*
 * Checks where links, push notifications, requests from the host's own screens and the back key
 * lead. Tables pair an input with the screen or host call it must cause, and loops turn them into
 * tests. A typical step clears what the host has recorded, sends the input, polls until the
 * expected screen is the last one, and goes back so that the next input starts from the home tab.
 * Where nothing may happen, a test looks at the recorded screens, calls or requests instead.
 */
import { expect, type Page, test } from '@playwright/test';
import type { Host } from '../host/host';
import type { Push } from '../host/modules/app-push-manager';
import {
  answerPhone,
  back,
  events,
  holdAnswers,
  holdSignedInAddresses,
  lastScreen,
  nativeCalls,
  openApp,
  openLink,
  openTab,
  screens,
  selectedTab,
  steerBeforeStart,
  STORE,
  storeRequests,
  verifyAge,
  waitInVain,
} from './phone';

/**
 * A value with slashes has to be encoded to remain one segment of a link: "/views/1" becomes
 * "%2Fviews%2F1".
 */
const encode = encodeURIComponent;

/**
 * A call that the host is expected to record, with its arguments in order.
 */
type Call = [module: string, method: string, args: unknown[]];

/** Opens the link in the running app (`warm`), or starts the app with it (`cold`). */
async function follow(page: Page, url: string, how: 'warm' | 'cold') {
  if (how === 'warm') {
    // Clearing comes before the link, so that calls counted afterwards belong to this link and not
    // to an earlier one.
    await page.evaluate(link => {
      window.host.clear();
      window.host.link(link);
    }, url);
    return;
  }
  // The link has to be stored before the reload, because the new start of the app is what picks it
  // up.
  await page.evaluate(link => window.host.link(link, 'launch'), url);
  await page.reload();
  // Returns only when the app has hidden its launch screen, exactly once, so callers do not look
  // at a page that is still starting.
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'hideLaunchScreen')).toHaveLength(1);
}

/** Every path of the linking table, with the screen that it opens. */
const SCREENS: [path: string, screen: string][] = [
  ['CustomerCenter', 'customer_center'],
  ['EventWebView/spring-sale', 'event_page'],
  ['SerialBookComments/1', 'all_comments'],
  ['SerialEpisodeComments/1', 'episode_comments'],
  ['CommentReplies/20010001/20010100', 'comment_replies'],
  ['ContentsHome/1/push/episode', 'contents_page'],
  [`GenreHomeVerticalBookList/Selection/${encode('추천')}/${encode('/v2/x?a=1')}`, 'genre_home_vertical_list'],
  [`GenreHomeRankingList/Bestseller/${encode('순위')}/${encode('/v2/x')}`, 'ranking_list'],
  [`ViewHome/${encode('/views/1')}/${encode('기획전')}`, 'view_home'],
  ['NotificationSettings', 'noti_settings'],
  ['Settings', 'settings'],
  ['EventNotificationSettings', 'event_noti_settings'],
  [`WebView/${encode(`${STORE}/order/history_point`)}`, 'webview'],
  [`KeywordFinder/${encode(`${STORE}/keyword-finder/romance`)}/${encode('키워드')}`, 'keyword_finder'],
  [`CartWebView/${encode(`${STORE}/cart`)}`, 'cart_webview'],
  ['QuvoOnly/comic', 'quvo_only'],
];

/**
 * These paths lead to one of the app's tabs, not to a screen above them, and are therefore tested
 * apart from SCREENS.
 */
const TABS: [path: string, screen: string][] = [
  ['NotificationCenter/2', 'notification'],
  ['Library/Shelf', 'library'],
  ['ZeDare', 'zedare'],
  [`GenreHome/${encode('웹소설')}/${encode('로맨스')}`, 'genre_home'],
];

/** Links that call the host and open no screen. */
const ACTIONS: [link: string, call: Call][] = [
  ['SignUp', ['RNAccountManager', 'trySignUp', []]],
  ['SignIn', ['RNAccountManager', 'tryLogin', [false]]],
  ['CashCharge', ['RNScreenManager', 'tryCashCharge', []]],
  ['AutoCharge/period', ['RNScreenManager', 'tryAutoCharge', ['period', {}]]],
  ['AutoCharge', ['RNScreenManager', 'tryAutoCharge', [undefined, {}]]],
  ['FreeChargingStation/romance/5678', ['RNScreenManager', 'tryOpenFreeChargingStation', [{ tabSlug: 'romance', adId: 5678 }]]],
  ['TryPurchase?bookId=123&needsOpenBook=false&from=banner', ['RNLibraryManager', 'tryPurchaseBook', ['123', false, 'banner', null]]],
  [`WebView/${encode('https://goods.example/partner-shop')}`, ['Linking', 'openURL', ['https://goods.example/partner-shop']]],
];

// Links that start the app are handled like the others, so a few are enough.
for (const [how, screenLinks, actions] of [
  ['warm', SCREENS, ACTIONS],
  ['cold', SCREENS.filter(([path]) => /^(?:Settings|ContentsHome|WebView)/.test(path)), ACTIONS.slice(-2)],
] as const) {
  // The cold run takes three entries of SCREENS: ContentsHome, Settings and WebView. The pattern
  // is tied to the start of the path, which keeps out EventWebView and CartWebView.
  test(`on a ${how} start, each link to a screen opens it once, above the tabs`, async ({ page }) => {
    await openApp(page, { user: 'reader' });
    for (const [path, screen] of screenLinks) {
      await follow(page, `quvo://${path}`, how);
      // The path serves as the message of the assertion, so that a failure inside the loop names
      // its link.
      await expect.poll(() => lastScreen(page), path).toBe(screen);
      await back(page);
      // A single step back must reach the home tab. A link that opened its screen twice would
      // still show that screen here.
      await expect.poll(() => lastScreen(page), path).toBe('genre_home');
    }
  });

  test(`on a ${how} start, links to actions call the host and open no screen`, async ({ page }) => {
    await openApp(page);
    for (const [link, [module, method, args]] of actions) {
      await follow(page, `quvo://${link}`, how);
      // Comparing with a list of one call checks the arguments and also that the host was called
      // no more than once.
      await expect.poll(() => nativeCalls(page, module, method), link).toEqual([args]);
      // The home tab is filtered out because it may be recorded as a screen when the app starts.
      expect((await screens(page)).filter(name => name !== 'genre_home')).toEqual([]);
    }
  });
}

test('a link to a tab opens it from any screen', async ({ page }) => {
  await openApp(page);
  for (const [path, screen] of TABS) {
    // Opens a screen above the tabs first, so that the link to the tab has something to leave.
    await follow(page, 'quvo://CustomerCenter', 'warm');
    await expect.poll(() => lastScreen(page)).toBe('customer_center');
    await follow(page, `quvoplaystore://${path}`, 'warm');
    await expect.poll(() => lastScreen(page)).toBe(screen);
  }
  // The same path must also work as a web address, here as the link that starts the app.
  await follow(page, 'https://go.localhost/Library/Shelf', 'cold');
  await expect.poll(() => lastScreen(page)).toBe('library');
});

test('a link to a series opens its page, also when the link starts the app', async ({ page }) => {
  await openApp(page);
  for (const how of ['warm', 'cold'] as const) {
    await follow(page, 'quvo://SerialHome/1/banner', how);
    await expect.poll(() => lastScreen(page)).toBe('contents_page');
    await back(page);
    await expect.poll(() => lastScreen(page)).toBe('genre_home');
  }
});

test('a link to the account settings opens them only after the password', async ({ page }) => {
  // Reads the password requests afresh at each call; a warm link clears the earlier ones.
  const asked = () => nativeCalls(page, 'RNScreenManager', 'tryConfirmPassword');
  await openApp(page, { user: 'reader' });
  for (const how of ['warm', 'cold'] as const) {
    // The same destination in another spelling: %41 is an encoded "A", and a third slash and a
    // query are added. It must meet the same password prompt as the plain link below.
    await follow(page, 'quvo:///%41ccountSettings?x=1', how);
    await answerPhone(page, '비밀번호 확인', '취소');
    expect((await screens(page)).filter(name => name !== 'genre_home')).toEqual([]);
    await follow(page, 'quvo://AccountSettings', how);
    await answerPhone(page, '비밀번호 확인', '확인');
    await expect.poll(() => lastScreen(page)).toBe('account_settings');
    await back(page);
  }
  // With the store's answers failing, the app has to show an error in place of the settings.
  await page.evaluate(() => window.host.store.answer({ service: 'graphql' }, { status: 500 }));
  await follow(page, 'quvo://AccountSettings', 'warm');
  await expect(page.getByText('일시적 오류 안내')).toBeVisible();
  // Normal answers must be back before the users below are tried.
  await page.evaluate(() => window.host.store.reset());
  // Users without a password, or signed out, are not asked for one.
  for (const user of ['unverified', null]) {
    // A null name signs the user out.
    await page.evaluate(name => window.host.user(name), user);
    await follow(page, 'quvo://AccountSettings', 'warm');
    await expect.poll(() => lastScreen(page)).toBe('account_settings');
    expect(await asked()).toEqual([]);
    await back(page);
  }
});

test('a link to a page outside of the store opens the browser, and one with an unsafe address opens nothing', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // The host of this address is foreign although its query contains the address of the store, so
  // finding the store's address somewhere in the text must not count as a match.
  const foreign = `https://evil.example/?return_url=${STORE}/cart`;
  const opened = () => nativeCalls(page, 'Linking', 'openURL');
  for (const screen of ['WebView', 'KeywordFinder', 'CartWebView']) {
    await follow(page, `quvo://${screen}/${encode(foreign)}/${encode('카트')}`, 'warm');
    await expect.poll(opened, screen).toEqual([[foreign]]);
  }
  await page.evaluate(() => window.host.clear());
  // eslint-disable-next-line no-script-url
  for (const address of ['file:///partner-shop', 'tel:1?partner-shop', 'javascript:alert("partner-shop")']) {
    await follow(page, `quvo://WebView/${encode(address)}`, 'warm');
  }
  // The dots climb out of the folder for views; if they were resolved, the app would request the
  // cart from the store.
  await follow(page, `quvo://ViewHome/${encode('../../v2/cart')}/x`, 'warm');
  // Nothing visible marks the end of a link that does nothing, so the test waits before it looks.
  await waitInVain(page);
  expect(await opened()).toEqual([]);
  expect(await storeRequests(page, '/v2/cart')).toEqual([]);
});

test('a link to the passcode settings opens them only after the passcode', async ({ page }) => {
  for (const [isPassed, shown] of [
    [false, []],
    [true, ['lock_settings']],
  ] as const) {
    // The host's answer to the passcode prompt has to be set before the app starts, and differs
    // between the two rounds.
    await steerBeforeStart(page, isPassed ? passLock : refuseLock);
    await openApp(page);
    for (const [how, link] of [
      ['warm', 'quvo://PasscodeLockSettings'],
      ['warm', 'quvo:///%50asscodeLockSettings?x=1'],
      ['cold', 'quvo://PasscodeLockSettings'],
    ] as const) {
      await follow(page, link, how);
      // Exactly one prompt is expected for every link, even right after an earlier one was passed;
      // one success does not unlock the next visit.
      await expect.poll(() => nativeCalls(page, 'RNSettingsManager', 'tryVerifyOrSetupPasscode')).toHaveLength(1);
      await expect.poll(async () => (await screens(page)).filter(name => name !== 'genre_home')).toEqual(shown);
      // After a refusal no screen has opened, so a step back would act on the home tab instead.
      if (isPassed) await back(page);
    }
  }
});

/**
 * The test above can use these constants although they are declared below it, because its body
 * runs after the whole module has been evaluated.
 */
const passLock = (host: Host) => host.answer('RNSettingsManager', 'tryVerifyOrSetupPasscode', true);
const refuseLock = (host: Host) => host.answer('RNSettingsManager', 'tryVerifyOrSetupPasscode', false);

test('malformed, foreign and attribution links open nothing', async ({ page }) => {
  const errors: Error[] = [];
  // Collects uncaught errors from the page during the whole test; the list is compared at the very
  // end, so a link that opens nothing but throws still fails.
  page.on('pageerror', error => errors.push(error));
  await openApp(page);
  // Three signs that a link had no effect: the home tab is still selected, no other screen was
  // recorded, and no purchase was started.
  const nothingOpens = async () => {
    await expect(selectedTab(page)).toHaveText('홈');
    expect((await screens(page)).filter(name => name !== 'genre_home')).toEqual([]);
    expect(await nativeCalls(page, 'RNLibraryManager', 'tryPurchaseBook')).toEqual([]);
  };
  // The escape %E0%A4%A breaks off in its last byte, and decodeURIComponent throws a URIError on
  // it. The other entries have an unknown path, a missing parameter, a foreign scheme, an
  // attribution parameter or no valid address at all.
  const links = [
    'quvo://Nowhere/1',
    'quvo://ContentsHome',
    'vorpa://ContentsHome/1',
    'quvo://ContentsHome/1?deep_link_value=x',
    'not a link',
    'quvo://[',
    'quvo://WebView/%E0%A4%A-partner-shop',
    'quvo://SerialHome/%E0%A4%A/banner',
    'quvo://TryPurchase?bookId=%E0%A4%A',
    'quvo://WebView/%E0%A4%A',
  ];
  for (const link of links) {
    await follow(page, link, 'warm');
    await nothingOpens();
  }
  // Takes the purchase link and the web link with the broken escape, and starts the app with each.
  for (const link of links.slice(-2)) {
    await follow(page, link, 'cold');
    await nothingOpens();
  }
  expect(errors).toEqual([]);
});

/** Push notifications and their screens. Only the store's own messages have a category. */
const PUSHES: [push: Push, screen: string][] = [
  [{ url: '/books/1' }, 'contents_page'],
  [{ url: `${STORE}/notification/new-release/verify/1`, category: 'notice' }, 'contents_page'],
  [{ url: 'quvo://CustomerCenter' }, 'customer_center'],
  [{ url: 'quvo://CustomerCenter', category: 'notice' }, 'customer_center'],
  // `event` has a meaning in store addresses, but not in a deep link.
  [{ url: 'quvo://SerialHome/1/event' }, 'contents_page'],
  [{ url: `quvo://WebView/${encode(`${STORE}/cart`)}` }, 'webview'],
  [{ url: '/event/spring-sale', category: 'event' }, 'event_page'],
  [{ url: `${STORE}/event/spring-sale` }, 'event_page'],
  [{ url: `${STORE}/cart`, category: 'notice' }, 'cart_webview'],
  [{ url: `${STORE}/account/zedare`, category: 'notice' }, 'zedare'],
];

/**
 * The two touched groups split PUSHES by whether a category is present, so together they cover the
 * whole table.
 */
const WAYS: [what: string, way: 'touched' | 'launch', pushes: typeof PUSHES][] = [
  ['a touched push', 'touched', PUSHES.filter(([push]) => !push.category)],
  ['a touched push with a category', 'touched', PUSHES.filter(([push]) => push.category)],
  // The app reads a push that starts it like any other, so one with and one without a category are enough.
  ['a push that starts the app', 'launch', PUSHES.slice(0, 2)],
];

for (const [what, way, pushes] of WAYS) {
  test(`${what} opens its screen once, and is reported to the store`, async ({ page }) => {
    await openApp(page, { user: 'reader' });
    // Lists the identifiers of the pushes reported to the store; a second report of the same push
    // would add a second entry.
    const landings = async () => (await storeRequests(page, '/log/apppush')).map(({ query }) => query.push_id);
    for (const [push, screen] of pushes) {
      await page.evaluate(
        async ([sent, way]) => {
          // Old requests and calls are dropped before the push is sent, otherwise the report of
          // the previous push would be counted as well.
          await window.host.store.clearRequests();
          window.host.clear();
          window.host.push({ ...sent, pushId: '77' }, way);
        },
        [push, way] as const,
      );
      // A push meant to start the app takes effect at the next start, which the reload brings
      // about.
      if (way === 'launch') await page.reload();
      await expect.poll(() => lastScreen(page), JSON.stringify(push)).toBe(screen);
      await expect.poll(landings).toEqual(['77']);
      // The whole list is compared, not only its last entry, so a screen opened twice or a detour
      // through another one fails.
      expect((await screens(page)).filter(name => name !== 'genre_home')).toEqual([screen]);
      // Another login must not open the screen again.
      await back(page);
      await page.evaluate(() => window.host.user('newcomer'));
      // Ends with the user that the test began with, so the next push meets the same conditions.
      await page.evaluate(() => window.host.user('reader'));
      await expect.poll(() => lastScreen(page)).toBe('genre_home');
    }
  });
}

test("a push notification to a page outside of the store opens the browser, without the user's session", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  // The store's name appears in the query of the first address and at the beginning of the second
  // one's host. Neither makes the page a part of the store.
  for (const url of ['https://evil.example/?next=quvo.com', 'https://quvo.com.evil.example/cart-x']) {
    await page.evaluate(link => {
      window.host.clear();
      window.host.push({ url: link, category: 'notice' });
    }, url);
    await expect.poll(() => nativeCalls(page, 'Linking', 'openURL')).toHaveLength(1);
    // This is the call through which the app gets an address that signs the user in, so its
    // absence shows that no session was handed over.
    expect(await nativeCalls(page, 'RNAccountManager', 'getSsoProxy')).toEqual([]);
    // The browser has taken the user out of the app; this brings the app back before the next
    // push.
    await page.evaluate(() => window.host.foreground());
  }
});

test('a push notification pressed in the browser opens its page, while the page that led to the browser closes', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://WebView/${encode(`${STORE}/order/checkout/cash`)}`);
  await expect(page.getByRole('button', { name: '앱으로 돌아가기' })).toBeVisible();
  // From here on the event page cannot get its address, which keeps it from opening until release
  // is called.
  const release = await holdSignedInAddresses(page);
  await page.evaluate(url => {
    // The return to the app and the push happen in one step, so the closing of the old page and
    // the opening of the new one overlap.
    window.host.foreground();
    window.host.push({ url, category: 'notice' });
  }, `${STORE}/event/spring-sale`);
  // The old page must have closed while the new one is still waiting. Only then is the address
  // released, and the event page must open and stay.
  await expect.poll(() => lastScreen(page)).toBe('genre_home');
  await release();
  await expect.poll(() => lastScreen(page)).toBe('event_page');
});

/** Requests from the host's own screens, with the app's screens that they open. */
const REQUESTS: [event: string, payload: unknown, screen: string][] = [
  ['contentsHomeRequest', { bookId: '42' }, 'contents_page'],
  ['eventPageRequest', { id: 'spring-sale' }, 'event_page'],
  ['viewerBannerLandingRequest', { landingUrl: '/event/spring-sale' }, 'event_page'],
  ['viewerBannerLandingRequest', { landingUrl: 'quvo://CustomerCenter' }, 'customer_center'],
  ['viewerBannerLandingRequest', { landingUrl: 'quvo://SerialHome/1/event' }, 'contents_page'],
  ['tabBarChangeRequest', 'NotificationCenter', 'notification'],
  ['selectHomeRequest', { bookId: '77' }, 'genre_home'],
];

test("the host's own screens can open screens of the app", async ({ page }) => {
  await openApp(page);
  // There is no step back between the requests, so each arrives while the screen of the one before
  // is open. The last two must lead from there to a tab.
  for (const [event, payload, screen] of REQUESTS) {
    await page.evaluate(
      ([name, sent]) => {
        window.host.clear();
        window.host.emit('RNScreenManager', name, sent);
      },
      [event, payload] as const,
    );
    await expect.poll(() => lastScreen(page), event).toBe(screen);
  }
  // The stored value is JSON text, so the quotation marks belong to it. It shows that the last
  // request also changed the selected part of the home.
  await expect.poll(() => page.evaluate(() => window.host.storage())).toMatchObject({ GENRE_HOME_TAB_BAR: '"셀렉트"' });
});

test("the host can open the list of an author's other works, if there are any", async ({ page }) => {
  await openApp(page);
  const book = {
    adultsOnly: false,
    authors: [],
    bookId: '5',
    categories: [{ categoryId: 1, genre: 'comic', name: '만화' }],
    davavezizi: false,
    file: {},
    style: { layout: 'default-ebook' },
    title: '다른 작품',
    trial: false,
  };
  const request = { authors: [{ authorId: 9, name: '김작가', role: 'author' }] };
  // An empty list of works must open nothing, and a list with one work must open the screen.
  for (const [books, shown] of [
    [[], []],
    [[book], ['author_list']],
  ] as const) {
    await page.evaluate(
      async ([authorBooks, sent]) => {
        // The answer is set before the request is emitted, since the app asks the store for the
        // works as soon as it handles the request.
        await window.host.store.answer({ path: '/v1/authors' }, { body: { success: true, data: { authorBooks } } });
        await window.host.store.clearRequests();
        window.host.clear();
        window.host.emit('RNScreenManager', 'authorsOtherContentsRequest', sent);
      },
      [books, request] as const,
    );
    // Waiting for the store request matters most for the empty list: without it, the absence of a
    // screen could be seen before the app has even asked.
    await expect.poll(() => storeRequests(page, '/v1/authors')).toHaveLength(1);
    await expect.poll(() => screens(page)).toEqual(shown);
    // The app treats requests in the same second as one.
    await page.waitForTimeout(1000);
  }
});

test('a push notification about an adults-only book opens it after the user has verified their age', async ({ page }) => {
  await openApp(page, { user: 'unverified' });
  const purchases = () => nativeCalls(page, 'RNLibraryManager', 'tryPurchaseBook');
  // Each touch sets the book's answer again and clears the record, so the checks after the second
  // touch include nothing from the cancelled first one.
  const touch = () =>
    page.evaluate(async link => {
      const body = { success: true, data: { book: { adultsOnly: true, bookId: '123', open: true } } };
      await window.host.store.answer({ path: '/v1/books/123' }, { body });
      window.host.clear();
      window.host.push({ url: link, category: 'notice' });
    }, `${STORE}/books/123/view`);

  await touch();
  await page.getByText('취소').click();
  await expect(page.getByText('성인 인증 안내')).toHaveCount(0);
  // Cancelling leaves the record entirely empty: neither the book nor any other screen has been
  // shown since the touch.
  expect(await screens(page)).toEqual([]);

  await touch();
  await page.getByText('성인 인증', { exact: true }).click();
  // The return address begins with the app's own scheme, through which the page for the age check
  // can lead back into the app.
  await expect
    .poll(() => nativeCalls(page, 'RNAccountManager', 'getSsoProxy'))
    .toEqual([[expect.stringContaining(`${STORE}/account/verify-adult?return_url=quvoplaystore`)]]);
  // The user returns with a verified age.
  await verifyAge(page);
  // A link without a path names no screen, so the book that opens next comes from the push that
  // was waiting.
  await openLink(page, 'quvo://');
  await expect.poll(() => lastScreen(page)).toBe('contents_page');
  // The purchase must start once, and the third argument tells that a push led to it.
  await expect.poll(purchases).toEqual([['123', true, 'app_push', null]]);
});

test('a push notification whose book loads slowly does not take the user away from a tab opened meanwhile', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  let release = () => {};
  // A promise runs its function at once, so release already is the real resolver when the route
  // below is set up.
  const released = new Promise<void>(resolve => (release = resolve));
  // Holds the request for the book until release is called, then lets it go on to the store.
  await page.route(/\/v1\/books\/123/, route => released.then(() => route.continue()));
  await page.evaluate(async link => {
    const body = { success: true, data: { book: { bookId: '123', open: true } } };
    await window.host.store.answer({ path: '/v1/books/123' }, { body });
    window.host.push({ url: link, category: 'notice' });
  }, `${STORE}/books/123/view`);
  // The user changes tabs while the book is still held back, so its answer comes too late to be
  // wanted.
  await openTab(page, 'MY');
  await expect.poll(() => lastScreen(page)).toBe('zedare');
  release();
  // Makes sure that the held request did reach the store; otherwise the unchanged tab would prove
  // nothing.
  await expect.poll(() => storeRequests(page, '/v1/books/123')).toHaveLength(1);
  await waitInVain(page);
  expect(await lastScreen(page)).toBe('zedare');
});

test('the back key leads through the visited tabs, and then out of the app', async ({ page }) => {
  await openApp(page);
  const tab = (name: string) => page.getByRole('tab', { name });
  const selected = selectedTab(page);

  await tab('내 서재').click();
  await expect(selected).toHaveText('내 서재');
  await tab('MY').click();
  await expect(selected).toHaveText('MY');
  await back(page);
  await expect(selected).toHaveText('내 서재');
  await back(page);
  await expect(selected).toHaveText('홈');
  // Going back between tabs must not ask the host to leave the app; that is due only at the next
  // press, on the home tab.
  expect(await nativeCalls(page, 'RNScreenManager', 'tryExitAppOnBackPressed')).toEqual([]);
  await back(page);
  await expect.poll(() => nativeCalls(page, 'RNScreenManager', 'tryExitAppOnBackPressed')).toHaveLength(1);
  // The visited tabs were the library, MY, the library and the home. Two calls are expected, so MY
  // causes none and the return to the library no second one.
  expect(await nativeCalls(page, 'RNScreenManager', 'updateLastTabBar')).toEqual([['Library'], ['GenreHome']]);

  await page.evaluate(() => {
    window.host.foreground();
    window.host.clear();
  });
  // Pressing the home tab after the app has come back must be reported as one tab event, with the
  // name of the home.
  await tab('홈').click();
  await expect
    .poll(async () => (await events(page)).filter(([name]) => name.includes('tab_bar')))
    .toEqual([[expect.any(String), expect.objectContaining({ name: 'genre_home' })]]);
});

test('the back key does not leave the app when a link opens a screen at the same moment', async ({ page }) => {
  await openApp(page);
  // Holds back the host's answer "false", so the back key stays undecided while the link opens a
  // screen.
  const release = await holdAnswers(page, 'RNScreenManager', 'canGoBack', false);
  const exits = () => nativeCalls(page, 'RNScreenManager', 'tryExitAppOnBackPressed');
  await back(page);
  await openLink(page, 'quvo://CustomerCenter');
  await expect.poll(() => lastScreen(page)).toBe('customer_center');
  // The late answer was true only of the home tab. Acting on it now would leave the app although a
  // screen is open.
  await release();
  await back(page);
  await expect.poll(() => lastScreen(page)).toBe('genre_home');
  // Checked after the step back from the screen, so it covers both the late answer and that step.
  // The next press, on the home tab, must leave the app.
  expect(await exits()).toEqual([]);
  await back(page);
  await expect.poll(exits).toHaveLength(1);
});

test('a link to replies opens them above the open screens, which stay open', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const seen = ['all_comments', 'contents_page', 'comment_replies'];
  // The index pairs each path with its entry in seen. Links are sent without clearing or going
  // back, so the screens pile up.
  for (const [index, path] of ['SerialBookComments/20010001', 'ContentsHome/20030001', 'CommentReplies/20010001/20010100'].entries()) {
    await page.evaluate(link => window.host.link(link), `quvo://${path}`);
    await expect.poll(() => lastScreen(page)).toBe(seen[index]);
  }
  // The way back is the reverse of the way in, which shows that the replies replaced none of the
  // screens below them.
  for (const screen of ['contents_page', 'all_comments', 'genre_home']) {
    await back(page);
    await expect.poll(() => lastScreen(page)).toBe(screen);
  }
});

test('an open dialog closes when a link or a push notification opens another screen', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await page.evaluate(() => window.host.link('quvo://Library'));
  await page.getByText('편집', { exact: true }).click();
  // The book is chosen once, before the loop. The second round relies on the edit screen being as
  // it was after the first.
  await page.getByText('겨울 대공의 등대지기').last().click();
  for (const [way, screen] of [
    ['link', 'customer_center'],
    ['push', 'contents_page'],
  ] as const) {
    await page.getByText('삭제', { exact: true }).last().click();
    await expect(page.getByRole('dialog')).toContainText('삭제하시겠습니까?');
    // Both ways are tried on an open dialog, which must disappear together with the change of
    // screen and not remain above it.
    await page.evaluate(by => (by === 'link' ? window.host.link('quvo://CustomerCenter') : window.host.push({ url: '/books/1' })), way);
    await expect.poll(() => lastScreen(page)).toBe(screen);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await back(page);
    // Back on the edit screen, where the next round opens the dialog again.
    await expect.poll(() => lastScreen(page)).toBe('recent_read_edit');
  }
});
