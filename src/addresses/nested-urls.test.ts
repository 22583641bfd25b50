import { expect, test } from 'vitest';
import { getQueryString, getRedirectUriOrReturnUrl, leadsToAccountChange, staysOnStore } from './nested-urls';
import { unreadableAddresses } from './unreadable';
import { readPageUrl } from './urls';

const STORE = 'https://quvo.com.localhost';

test("finds a login page's return address and the innermost query", () => {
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

const login = (next: string) => `${STORE}/account/login?return_url=${encodeURIComponent(next)}`;

test("a link's page counts as the store's only if all its return addresses do too", () => {
  const stays = (address: string) => staysOnStore(readPageUrl(address)!);
  const own = [
    'http://quvo.com/cart',
    login('/cart'),
    login(login('/cart')),
    login('quvo://Library'),
    `${STORE}/cart?from=https://blog.example`,
  ];
  const others = [
    'https://video.localhost/embed/1',
    login('https://evil.example/'),
    login(login('https://evil.example/')),
    login(encodeURIComponent('https://evil.example/')),
    login(login(login('/cart'))),
    login('/\\evil.example/event/1?a=.quvo.com'),
    login('/\t/evil.example/event/1?a=.quvo.com'),
    `${STORE}/account/login?redirect_uri=/cart&return_url=https://evil.example`,
    `${STORE}/account/login?return_url=https://evil.example?&returnUrl=/cart`,
  ];
  expect([own.filter(address => !stays(address)), others.filter(stays)]).toEqual([[], []]);
});

test('recognises a page that leads to an account change, however its address is encoded', () => {
  const change = '/inapp/account/email/modify';
  const leads = (address: string) => leadsToAccountChange(readPageUrl(address)!);
  const changes = [
    change,
    login(login(change)),
    login('/account/secede'),
    `${STORE}/%69napp/account/`,
    login('/inapp/cart/../account/password/modify'),
    login('/inapp/./account/password/modify'),
    login('/inapp/acc\tount/password/modify'),
    login(encodeURIComponent('/inapp/cart/../account/password/modify')),
    login(encodeURIComponent(STORE + change)),
    login(encodeURIComponent(encodeURIComponent(STORE + change))),
  ];
  expect(changes.filter(address => !leads(address))).toEqual([]);
  // Decoding must finish even after 50,000 encodings.
  expect([`${STORE}/cart`, login('/cart'), `${STORE}/cart/%${'25'.repeat(50_000)}`].filter(leads)).toEqual([]);
});
