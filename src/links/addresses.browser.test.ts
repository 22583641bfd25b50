/*
 * Runs tables of addresses through the helpers that rewrite, unpack and classify them, then covers
 * store sessions, screen links and push messages. Most checks compare plain input and output, but
 * the rewritten addresses also depend on the native answers set before each test. Some helpers
 * report a non-fatal error for an address they can't read instead of throwing, so the first two
 * tests compare these reports as well, in the order of the calls that caused them.
 */
import { host } from '#host';
import { findFocusedRoute } from '@react-navigation/native';
import '#/analytics/Crashlytics';
import { beforeEach, expect, test } from 'vitest';
import { AppPagePaths, WebViewPages } from '#/addresses/web-view-pages';
import { AOSAppPush, IOSAppPush } from '#/bridges/app-push';
import { generateEventUrl, getEventId, isEventUrl, normalizeEventUrl } from '#/addresses/event-urls';
import { parseParams } from '#/addresses/free-charging';
import { linking } from './linking';
import { getQueryString, getRedirectUriOrReturnUrl } from '#/addresses/nested-urls';
import { normalizeKeywordFinderUrl, normalizeShareUrl, normalizeUrl } from '#/addresses/normalize-url';
import { getUrlType } from '#/addresses/page-kinds';
import { generateReviewUrl, generateTuxeloUrl, generateVerifyAdultUrl, generateViewHomeResourceUrl } from '#/addresses/store-page-urls';
import { getSignedInUrl } from './store-session';

const STORE = 'https://quvo.com.localhost';
const encode = encodeURIComponent;

/**
 * Names of the errors recorded so far in the test: the second argument of each `recordCrashlytics`
 * call. The list grows during a test, so an earlier report stays in later comparisons.
 */
const nonFatals = () => host.calls('RNAnalyticsManager').flatMap(({ method, args }) => (method === 'recordCrashlytics' ? [args[1]] : []));

// The version and medium answered here come back in the expected addresses, as in_app_version=9.1,
// utm_term=9.1 and utm_medium=app.
beforeEach(() => {
  host.reset();
  host.answer('RNConstants', 'binaryVersion', '9.1');
  host.answer('RNConstants', 'utmMedium', 'app');
});

test('store pages learn who shows them', () => {
  // The rows are compared as strings, so the order of these keys counts.
  const inApp = (type: string, more = '') =>
    `in_app_os=android&in_app_theme=light&in_app_type=${type}&in_app_version=9.1&is_zelkan=false${more}`;
  // In-app keys already in an address are dropped even when no new ones are added, and so is the
  // fragment: `/a?in_app_os=x&b=1#c` keeps just b=1 before the tablet's keys follow.
  const rows: [actual: string, expected: string][] = [
    [normalizeUrl(`${STORE}/`, { forInApp: true }), `${STORE}?${inApp('mobile')}`],
    [normalizeUrl(`${STORE}/a?in_app_os=x&b=1#c`, { forInApp: { isCompactLayout: false } }), `${STORE}/a?b=1&${inApp('tablet')}`],
    [normalizeUrl(`${STORE}/a?in_app_os=x&is_zelkan=true&b=%20`), `${STORE}/a?b=+`],
    // A value that is there is replaced, an empty one is not, and other keys repeat.
    [
      normalizeUrl(`${STORE}?utm_source=x&utm_term=&a=1`, { query: { utmSource: 'y', utmTerm: 'z', a: [2, 3], b: undefined } }),
      `${STORE}?utm_term=&a=1&utm_source=y&utm_term=z&a=2%2C3`,
    ],
    [
      normalizeShareUrl(`${STORE}/event/1?in_app_os=x`),
      `${STORE}/event/1?utm_campaign=select_share_event&utm_medium=app&utm_source=dirazeruz_odo&utm_term=9.1`,
    ],
    [normalizeShareUrl(''), ''],
    [
      normalizeKeywordFinderUrl({ resourceUrl: '/keyword-finder/bl', params: {} }),
      `${STORE}/keyword-finder/bl?adult_exclude=y&${inApp('mobile')}`,
    ],
    [normalizeKeywordFinderUrl({ resourceUrl: '/k?adult_exclude=n', params: {} }), `${STORE}/k?adult_exclude=n&${inApp('mobile')}`],
    [
      normalizeEventUrl({ eventUrl: generateEventUrl({ eventId: '15' }), isCompactLayout: true, tab: 'b' }),
      `${STORE}/event/15?features=cart&tab=b&${inApp('mobile')}`,
    ],
    [
      generateTuxeloUrl(7, '만화'),
      `https://tuxelo.localhost/item/7?utm_campaign=${encode('만화')}&utm_medium=referral&utm_source=quvo_app`,
    ],
    [generateVerifyAdultUrl('quvo://'), `${STORE}/account/verify-adult?return_url=quvo://&return_url_at_cancel=quvoplaystore://`],
    [generateReviewUrl(3), `${STORE}/review/view?book_id=3&order=like&limit=20&focus_review_id=`],
    [generateViewHomeResourceUrl('/views/1', true), 'https://api.quvo.com.localhost/v2/views/1?platform=android'],
    [generateViewHomeResourceUrl('views/1', true), 'https://api.quvo.com.localhost/v2/views/1?platform=android'],
  ];
  expect(rows.map(([actual]) => actual)).toEqual(rows.map(([, expected]) => expected));
  expect(nonFatals()).toEqual([]);
  // A path without a host comes back unchanged and is reported, unlike the rows above, which must
  // leave no report.
  expect(normalizeUrl('/cart', { forInApp: true })).toBe('/cart');
  expect(nonFatals()).toEqual(['Normalized Url']);
});

test('addresses inside addresses are found', () => {
  // The event address sits two levels deep: in the login page's return_url, which is itself in
  // redirect_uri. Each level is encoded once more.
  const login = `${STORE}/account/login?return_url=${encode(`${STORE}/event/spring-sale?a=1`)}`;
  const nested = `${STORE}/auth?redirect_uri=${encode(login)}`;
  // The query found is that of the innermost address, a=1, not the one of the outer page.
  expect([getQueryString(nested), getQueryString(`${STORE}?a=%20`), getQueryString('')]).toEqual(['a=1', 'a=+', '']);
  // Reading the parameter turns the value into `a%20b%2Fc`. The second decoding resolves the space
  // but keeps the escaped slash.
  expect(getRedirectUriOrReturnUrl(`${STORE}?return_url=a%2520b%252Fc`)).toBe('a b%2Fc');
  expect([getEventId(login), getEventId('/event/3')]).toEqual(['spring-sale', '3']);
  expect(['', '/', '/detail'].map(end => isEventUrl(`${STORE}/event/3${end}`))).toEqual([true, false, false]);
  expect(nonFatals()).toEqual([]);
  // With a slash at its end the address is no event address, so it comes back whole and is
  // reported.
  expect(getEventId(`${STORE}/event/3/`)).toBe(`${STORE}/event/3/`);
  // The parameter reads as `%E0%A4%A`, a cut-off escape that can't be decoded, so the result is
  // empty.
  expect([getRedirectUriOrReturnUrl(`${STORE}?return_url=%25E0%25A4%25A`), getQueryString('x')]).toEqual(['', '']);
  expect(nonFatals()).toEqual(['getEventId: invalid url', 'getRedirectUrlOrReturnUrl: invalid url', 'getQueryString: invalid url']);
});

test.each([
  ['/books/1', 'ContentsHome', null],
  [`${STORE}/notification/new-release/verify/1`, 'ContentsHome', 'NewRelease'],
  [`${STORE}/category/1?genre=a`, 'CategoryList', null],
  [`${STORE}/event/1`, null, 'Event'],
  [`${STORE}/order/history_cash`, null, 'Order'],
  [`${STORE}/receipt`, null, 'receipt'],
  [`${STORE}/order/checkout/cash`, null, null],
  [`${STORE}/?page=event`, null, null],
  ['https://other.example/event/1', null, null],
  ['quvo://EventWebView/1', null, null],
])('%s stands for the app page %s, the web page %s', (url, appPage, webPage) => {
  // Each address is looked up in both tables, so a row also fixes which table must not match. The
  // same path `/event/1` is an event page on the store and nothing on another host.
  expect([getUrlType(AppPagePaths, url), getUrlType(WebViewPages, url)]).toEqual([appPage, webPage]);
});

test('only addresses on the store are opened with a session', async () => {
  // The prefix marks addresses that went through the session request, so an unchanged address
  // shows that none was used.
  host.answer('RNAccountManager', 'getSsoProxy', (url: string) => `signed:${url}`);
  const foreign = [
    'https://evil.example/quvo.com',
    'https://quvo.com.evil.example',
    'http://quvo.com',
    `https://evil.example/?u=${STORE}`,
    '/cart',
    '',
  ];
  // The store's name in a path, at the start of a longer host or in a query doesn't make an
  // address the store's. Paths and empty input come back as they are, too.
  expect(await Promise.all(foreign.map(getSignedInUrl))).toEqual(foreign);
  expect(await getSignedInUrl(`${STORE}/cart`)).toBe(`signed:${STORE}/cart`);
});

test('links give screens what their paths name, and nothing else', () => {
  // Gives the name and parameters of the screen that a path would focus, or undefined if the path
  // leads to none.
  const routeOf = (path: string) => {
    const state = linking.getStateFromPath!(path, linking.config as never);
    const route = state && findFocusedRoute(state);
    return route && [route.name, route.params];
  };
  const target = `${STORE}/account/login?return_url=${encode(`${STORE}/event/1`)}`;
  expect(routeOf('ContentsHome/123')).toEqual(['ContentsHome', { id: '123' }]);
  // Parameters come from the path alone: `id=9` in the query doesn't replace 123, and `activeKey`
  // doesn't reach the screen.
  expect(routeOf('ContentsHome/123/push/episode?activeKey=x&id=9')).toEqual([
    'ContentsHome',
    { id: '123', from: 'push', target: 'episode' },
  ]);
  // The address is decoded exactly once. A second decoding would also unpack its own return_url
  // and change the target.
  expect(routeOf(`WebView/${encode(target)}`)).toEqual(['WebView', { url: target }]);
  expect(routeOf('GenreHome/a%20b')).toEqual(['GenreHome', { genre: 'a b' }]);
  expect([routeOf('GenreHome'), routeOf('Library')]).toEqual([
    ['GenreHome', undefined],
    ['Library', undefined],
  ]);
  expect(routeOf('Library/Shelf')).toEqual(['Library', { tab: expect.stringMatching(/^Shelf\?t=\d{13}$/) }]);
  // A broken escape, an empty path, a book page without its id and a path such as `Preview/1` all
  // lead to no screen.
  expect([routeOf('WebView/%E0%A4%A'), routeOf(''), routeOf('ContentsHome'), routeOf('Preview/1')]).toEqual(Array(4).fill(undefined));
});

test.each([
  ['/romance/weekly', { tabSlug: 'romance', tagSlug: 'weekly' }],
  ['/romance/5678', { tabSlug: 'romance', adId: 5678 }],
  ['/5678', { adId: 5678 }],
  ['', {}],
  ['/', { adId: 0 }],
])('"%s" at the free charging station', (path, expected) => {
  // The slice drops the empty piece before the first slash: `/romance/5678` becomes 'romance' and
  // '5678', while an empty path leaves no pieces.
  expect(parseParams(path.split('/').slice(1))).toEqual(expected);
});

test('pushes of every sender and platform read alike', () => {
  const fcmInfo = { uri: 'U', url: 'V', t: 'T', message: 'M', tag: 'C', extra: '{"appboy_image_url":"I"}' };
  // With both addresses present, `uri` wins over `url`, hence 'U'. The image address comes from
  // the JSON text in `extra`.
  expect(new AOSAppPush({ id: 'local-1', data: { fcmInfo } })).toMatchObject({
    isLocalPush: true,
    isRemotePush: false,
    isBrazePush: true,
    pushUrl: 'U',
    title: 'T',
    body: 'M',
    pushCategory: 'C',
    imageUrl: 'I',
  });
  // Without `uri`, `url` is used. Unreadable JSON in `extra` costs just the image and must not
  // throw.
  expect(new AOSAppPush({ data: { fcmInfo: { url: 'V', extra: 'no JSON' } } })).toMatchObject({ pushUrl: 'V', imageUrl: undefined });
  expect(new AOSAppPush({})).toMatchObject({ isBrazePush: false, isLocalPush: false, pushUrl: undefined, title: undefined });
  const data = { pushId: '7', abUri: 'A', deeplinkUrl: 'D', aps: { alert: 'text' }, ab: { att: { url: 'I' } } };
  // `abUri` wins over `deeplinkUrl`, and an alert that is plain text becomes the body and leaves
  // the title undefined.
  expect(new IOSAppPush({ id: 'remote-1', data })).toMatchObject({
    isRemotePush: true,
    isBrazePush: true,
    pushId: '7',
    pushUrl: 'A',
    body: 'text',
    title: undefined,
    imageUrl: 'I',
  });
});
