/*
 * Tests the page patterns against addresses that nearly match, and `isStoreAddress` against
 * foreign addresses that mention the store. The first group guards how links are sorted, the
 * second which addresses may get a session.
 */
import { expect, test } from 'vitest';
import * as patterns from './url-patterns';
import { CASH_CHARGE_URL, QUVO_SELECT_DOMAIN } from './web-urls';

const STORE = 'https://quvo.com.localhost';

test("page patterns don't match similar addresses", () => {
  const rows: [pattern: RegExp, match: string[], noMatch: string[]][] = [
    [patterns.MATCH_CART_PAGE, ['/cart', '/cart?tab=1', '/cart/'], ['/cartoon']],
    [patterns.MATCH_CHECKOUT_PAGE, ['/checkout', '/checkout/12', '/checkout/'], ['/order/checkout/auto-charge']],
    [patterns.MATCH_VIEWER_PAGE, ['/books/12/view?page=3'], ['/books/12/viewer', '/books/12/preview']],
    [patterns.MATCH_QUVO_DOMAIN, ['quvo.com/x', 'https://www.quvo.io', STORE], ['https://notquvo.com', 'quvo.kr']],
  ];
  for (const [pattern, match, noMatch] of rows) {
    // Collects the texts that break the rule instead of testing one by one, so a failure names
    // them.
    expect(match.filter(text => !pattern.test(text))).toEqual([]);
    expect(noMatch.filter(text => pattern.test(text))).toEqual([]);
  }
  // The id may contain letters, digits, "_" and "-", and ends before the slash.
  expect(patterns.MATCH_EVENT_PAGE.exec(`${STORE}/event/new_year-26/?a=1`)?.[1]).toBe('new_year-26');
});

test("only an https address on a store host counts as the store's", () => {
  const own = [STORE, `https://${QUVO_SELECT_DOMAIN}/book/1`, CASH_CHARGE_URL, 'https://www.quvo.me/'];
  // Most of these have the store's name in the path, user name, query or part of a longer host.
  // The last three fail for their scheme or for not being absolute.
  const others = [
    'https://evil.example/quvo.com',
    'https://quvo.com.evil.example/',
    'https://quvo.com@evil.example/',
    'https://evilquvo.com/',
    `https://evil.example/?to=${STORE}`,
    'http://quvo.com/',
    'quvo.com',
    '',
  ];
  expect(own.filter(address => !patterns.isStoreAddress(address))).toEqual([]);
  expect(others.filter(patterns.isStoreAddress)).toEqual([]);
});
