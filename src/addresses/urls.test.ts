/*
 * Tests how addresses are completed, parsed and read, and which ones count as being on the store
 * server. The text checks and the real parsing differ on purpose: `isQuvoUrl` accepts a store name
 * anywhere, while `isOnStoreServer` demands it at the start.
 */
import { expect, test } from 'vitest';
import { convertProtocolUrl, convertQuvoUrl, isOnStoreServer, isQuvoUrl, normalizeImageUrl, parseUrl, readPageUrl } from './urls';

const HOST = 'quvo.com.localhost';
const STORE = `https://${HOST}`;

test("adds the store's host to an address without one", () => {
  const completed: [given: string, expected: string][] = [
    ['/books/1', `${STORE}/books/1`],
    ['event/1', `${STORE}/event/1`],
    [`//${HOST}/cart`, `${STORE}/cart`],
    [`${HOST}/cart`, `${STORE}/cart`],
    ['HTTPS://other.example', 'HTTPS://other.example'],
    // "account" is part of the path, not a host.
    [`/account/login?return_url=${STORE}/cart`, `${STORE}/account/login?return_url=${STORE}/cart`],
  ];
  expect(completed.map(([given]) => convertQuvoUrl(given))).toEqual(completed.map(([, expected]) => expected));
  expect(convertProtocolUrl('HTTP://x')).toBe('https://HTTP://x');
  expect(normalizeImageUrl(`active.${HOST}/a.png`)).toBe(`https://active.${HOST}/a.png@webp`);
  // The store's name in a foreign address's query is enough here, so this result must not decide
  // about trust.
  expect(isQuvoUrl(`https://other.example/?to=${STORE}`)).toBe(true);
  expect(parseUrl('quvo://ContentsHome/1?a=1&a=2')).toEqual({
    host: 'ContentsHome',
    params: { a: '2' },
    pathname: '/1',
    protocol: 'quvo:',
  });
  // A path has no scheme, and `parseUrl` gives the parser no base address to complete it.
  expect(() => parseUrl('/cart')).toThrow();
});

test('reads a page address that was encoded twice, but decodes no other', () => {
  const page = `${STORE}/event/1?title=${encodeURIComponent('봄 & 눈')}`;
  // The first text starts with "https%" and is decoded by one level: "%2526" becomes "%26", so the
  // "&" in the title doesn't split the query. In the third, "%EC" alone is no valid UTF-8 and must
  // stay as it is.
  const read = [encodeURIComponent(page), page, `${encodeURIComponent(STORE)}/%EC`].map(text => readPageUrl(text)?.href);
  expect(read).toEqual([page, page, `${STORE}/%EC`]);
});

test('accepts only paths and full addresses of the store server', () => {
  const api = `https://api.${HOST}`;
  expect([`${api}/v2/book-list?order=popular`, '/v2/book-list'].filter(isOnStoreServer)).toHaveLength(2);
  const others = [
    'https://evil.example/v2/book-list',
    '//evil.example/list',
    `${api}@evil.example/list`,
    `${api}.evil.example/list`,
    `${STORE}/list`,
    ` https://evil.example/${api}/`,
    'javascript:0',
    '',
  ];
  expect(others.filter(isOnStoreServer)).toEqual([]);
});
