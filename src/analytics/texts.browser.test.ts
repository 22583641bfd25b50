/*
 * Checks the text rules of analytics together: parameter trimming, screen names, deep links and
 * store addresses. The device settings of the host double decide which app scheme counts as the
 * build's own, so it is reset before each test.
 */
import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { isCustomScheme, isDeeplink, resolveDeeplink } from './deeplinks';
import { routeNameEventScreenKeyGuard } from './names';
import { buildFirebaseEventParameter, convertLogParamsToFlat } from './parameters';
import { convertProtocolUrl, isCartUrl, isCheckoutUrl, parseUrl } from './urls';

const nonFatals = () => host.calls('RNAnalyticsManager').filter(call => call.method === 'recordCrashlytics').map(call => call.args);

beforeEach(() => {
  host.reset();
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
});

test('event parameters are trimmed to what Firebase takes', () => {
  const params = { itemID: '%EA%B0%80', long: '가'.repeat(150), rate: '100%', ['k'.repeat(50)]: null, list: [{ aB: true }] };
  expect(buildFirebaseEventParameter(params)).toEqual({
    item_i_d: '가',
    long: '가'.repeat(100),
    rate: '100%',
    ['k'.repeat(40)]: null,
    list: [{ a_b: true }],
  });
  // A record whose only key is empty stays as an empty record instead of disappearing from its
  // parent.
  expect(buildFirebaseEventParameter({ '': 1, inner: { '': 2 } })).toEqual({ inner: {} });
  expect(nonFatals()).toHaveLength(2);
});

test('events of web pages are flattened, an empty record is suspicious', () => {
  expect(convertLogParamsToFlat({ a: 1, b: [1, 2], c: { d: 1 }, e: null }, 'cart')).toEqual({ a: 1, b: '[1,2]', c: '{"d":1}', e: null });
  expect(nonFatals()).toEqual([]);
  expect(convertLogParamsToFlat({ a: {} }, 'cart')).toEqual({ a: '{}' });
  expect(nonFatals()).toEqual([[{ params: { a: {} } }, 'Invalid Params (cart.logEvent)']]);
});

test('only routes with a screen name are logged', () => {
  expect(['Root', 'ContentsHomeStack', 'toString'].map(routeNameEventScreenKeyGuard)).toEqual([true, false, false]);
});

// A screen name after the scheme must match whole and with its capitals, so one letter more or a
// small first letter fails. The bare scheme passes, with or without a query. Of the two store
// schemes, just the one of this build is accepted, while 'vorpa' takes any name.
test.each([
  ['quvo://', true],
  ['quvo://?a=1', true],
  ['quvo://ContentsHome/1', true],
  ['quvo://ContentsHomes', false],
  ['quvo://contentshome', false],
  ['quvoplaystore://CashCharge', true],
  ['quvoappstore://CashCharge', false],
  ['vorpa://anything', true],
  ['intent://x', false],
])('%s is a deep link: %s', (url, expected) => {
  expect(isDeeplink(url)).toBe(expected);
});

test('a deep link goes to the system on the scheme of this build', () => {
  expect(resolveDeeplink('quvo://ContentsHome/1')).toBe('quvoplaystore://ContentsHome/1');
  // Only a scheme at the start is replaced. One inside a query belongs to the other address and
  // stays.
  expect(resolveDeeplink('https://a.b/?next=quvo://x')).toBe('https://a.b/?next=quvo://x');
  // The same function now gives another scheme, so the channel has to be read on each call and not
  // once on loading.
  host.device({ channel: 'one' });
  expect(resolveDeeplink('quvo://ContentsHome/1')).toBe('quvoonestore://ContentsHome/1');
  // Capitals in the scheme make no difference here, unlike those in screen names.
  expect(isCustomScheme('INTENT://x')).toBe(true);
});

test('store pages are told by their address or by one that it carries', () => {
  const store = 'quvo.com.localhost';
  expect(convertProtocolUrl(`//${store}`)).toBe(`https://${store}`);
  // The address itself is the login page. Only the decoded `return_url` leads to the cart, and the
  // missing scheme is added before the query is split off.
  expect(isCartUrl(`${store}/account/login?return_url=${encodeURIComponent(`https://${store}/cart`)}`)).toBe(true);
  expect(isCartUrl('https://other.example/cart')).toBe(false);
  // The word 'checkout' in a path is not enough, as the last one shows.
  expect([`/checkout/1`, '/inapp/checkout', '/order/checkout/cash'].map(path => isCheckoutUrl(store + path))).toEqual([true, true, false]);
  // The host keeps its capitals, since only web schemes have theirs lowered. Of the repeated key
  // the last value counts.
  expect(parseUrl('quvo://ContentsHome/1?a=1&a=2')).toEqual({ host: 'ContentsHome', params: { a: '2' }, pathname: '/1', protocol: 'quvo:' });
  // A path alone is no absolute URL, so parsing throws instead of returning empty parts.
  expect(() => parseUrl('/cart')).toThrow();
});
