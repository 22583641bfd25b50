import { host } from '#host';
import { expect, test } from 'vitest';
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
