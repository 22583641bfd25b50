import { expect, test } from 'vitest';
import { host } from '#host';
import { getSignedInUrl } from './store-session';

const STORE = 'https://quvo.com.localhost';

test('only addresses on the store are opened with a session', async () => {
  host.answer('RNAccountManager', 'getSsoProxy', (url: string) => `signed:${url}`);
  const foreign = [
    'https://evil.example/quvo.com',
    'https://quvo.com.evil.example',
    'http://quvo.com',
    `https://evil.example/?u=${STORE}`,
    '/cart',
    '',
  ];
  expect(await Promise.all(foreign.map(getSignedInUrl))).toEqual(foreign);
  expect(await getSignedInUrl(`${STORE}/cart`)).toBe(`signed:${STORE}/cart`);
});

test('an address signed in as the previous user is requested again for the current user', async () => {
  host.reset();
  await host.user('reader');
  const proxies: ((address: string) => void)[] = [];
  host.answer('RNAccountManager', 'getSsoProxy', () => new Promise(resolve => proxies.push(resolve)));
  const address = getSignedInUrl(`${STORE}/cart`);
  await host.user('unverified');
  proxies[0]!("the reader's");
  await expect.poll(() => proxies).toHaveLength(2);
  proxies[1]!("the next one's");
  expect(await address).toBe("the next one's");
});
