import { Image } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { host } from '#host';
import { outsideAddress } from './network';

const SHOP = 'https://quvo.com.localhost';

afterEach(async () => {
  // The store's reset is awaited, so that the requests counted in one test can't include those of
  // another.
  await host.store.reset();
  host.reset();
});

/** Sends a request through `XMLHttpRequest`, as HTTP clients do. */
const ask = (method: string, url: string, headers: Record<string, string>, body?: string) =>
  new Promise<XMLHttpRequest>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    // Headers can only be set after `open`, which is also where the request is marked as going
    // outside.
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.onload = () => resolve(request);
    request.onerror = () => reject(new Error('failed'));
    request.send(body);
  });

test('requests reach the stand-in store unchanged, and fail without a network', async () => {
  await host.store.answer({ path: '/v1/thing' }, { body: { ok: true } });
  // `%EC%B1%85` is the encoded form of "책", which the store's record shows decoded.
  const url = `${SHOP}/v1/thing?a=1&b=%EC%B1%85`;
  const headers = { 'User-Agent': 'books/1', 'Content-Type': 'application/json' };

  const answered = await ask('POST', url, headers, '{"id":1}');
  const fetched = await fetch(url, { method: 'PUT', headers, body: '{"id":2}' });
  // Both requests went to a local path, yet each response must report the outside address.
  expect([answered.responseURL, fetched.url]).toEqual([url, url]);
  expect(await fetched.json()).toEqual({ ok: true });
  const requests = await host.store.requests();
  expect(requests.map(({ method, path, query, body, headers: sent }) => [method, path, query, body, sent['user-agent']])).toEqual([
    ['POST', '/v1/thing', { a: '1', b: '책' }, { id: 1 }, 'books/1'],
    ['PUT', '/v1/thing', { a: '1', b: '책' }, { id: 2 }, 'books/1'],
  ]);

  host.online(false);
  await expect(ask('GET', url, {})).rejects.toThrow('failed');
  await expect(fetch(url)).rejects.toThrow(TypeError);
  await expect(Image.getSize(`${SHOP.replace('//', '//img.')}/cover/1/small`)).rejects.toThrow();
  host.online(true);
  // Still the two requests from before: the offline ones never reached the store.
  expect(await host.store.requests()).toHaveLength(2);
});

test.each([
  ['/cart', `${SHOP}/cart`],
  ['next?x=1', `${SHOP}/books/next?x=1`],
  ['https://select.quvo.com.localhost/book/1', 'https://select.quvo.com.localhost/book/1'],
  [`${location.origin}/~store/abc/help.quvo.com.localhost/a?b#c`, 'https://help.quvo.com.localhost/a?b#c'],
  [`${location.origin}/cart?x`, `${SHOP}/cart?x`],
  ['quvo://Home/path', 'quvo://Home/path'],
])('the address %s on a page resolves to %s', (address, meant) => {
  // Relative addresses resolve against this page, so "next?x=1" replaces the final "1" and gives
  // "/books/next?x=1".
  expect(outsideAddress(address, `${SHOP}/books/1`)).toBe(meant);
});
