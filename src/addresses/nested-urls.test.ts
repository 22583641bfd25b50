import { expect, test } from 'vitest';
import { getQueryString, getRedirectUriOrReturnUrl } from './nested-urls';
import { unreadableAddresses } from './unreadable';

const STORE = 'https://quvo.com.localhost';

test('addresses inside addresses are found', () => {
  const readers: string[] = [];
  const stop = unreadableAddresses.add((_, reader) => readers.push(reader));
  const login = `${STORE}/account/login?return_url=${encodeURIComponent(`${STORE}/event/spring-sale?a=1`)}`;
  const nested = `${STORE}/auth?redirect_uri=${encodeURIComponent(login)}`;
  expect([getQueryString(nested), getQueryString(`${STORE}?a=%20`), getQueryString('')]).toEqual(['a=1', 'a=+', '']);
  expect(getRedirectUriOrReturnUrl(`${STORE}?return_url=a%2520b%252Fc`)).toBe('a b%2Fc');
  expect(readers).toEqual([]);
  expect([getRedirectUriOrReturnUrl(`${STORE}?return_url=%25E0%25A4%25A`), getQueryString('x')]).toEqual(['', '']);
  expect(readers).toEqual(['getRedirectUrlOrReturnUrl: invalid url', 'getQueryString: invalid url']);
  stop();
});
