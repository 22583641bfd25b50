/*
 * Checks where a link opens from each tab. The same cart address stays in tab 0 but leaves tab 1,
 * even when it is wrapped as the `redirect_uri` of a login.
 */
import { expect, test } from 'vitest';
import { getLinkTarget } from './cart-and-wish-tabs';

const STORE = 'https://quvo.com.localhost';

test.each([
  [0, `${STORE}/wishlist?type=rental`, 'other tab'],
  [0, `${STORE}/cart`, 'page'],
  [1, `${STORE}/cart`, 'other tab'],
  [1, `${STORE}/auth/authorize?redirect_uri=${encodeURIComponent(`${STORE}/cart`)}`, 'other tab'],
  [1, `${STORE}/payment/request`, 'page'],
  [0, 'quvo://Library', 'page'],
  [0, 'https://somewhere.example/wishlist', 'nowhere'],
] as const)('a link in tab %i to %s opens: %s', (tab, url, target) => {
  expect(getLinkTarget(tab, url)).toBe(target);
});
