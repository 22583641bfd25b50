import { expect, test } from 'vitest';
import { getLinkTarget } from './cart/cart-and-wish-tabs';
import { getEventPageUrl } from './useEventWebView';

const STORE = 'https://quvo.com.localhost';

test.each([
  [{ id: 'spring' }, `${STORE}/event/spring`],
  [{ id: 'spring', initialUrl: `${STORE}/event/spring?a=1` }, `${STORE}/event/spring?a=1`],
  [{ initialUrl: `${STORE}/auth/authorize?return_url=${encodeURIComponent(`${STORE}/event/fall?b=2`)}` }, `${STORE}/event/fall?b=2`],
  // No event of its own: the page is shown as it is.
  [{ initialUrl: '/event/a/b' }, `${STORE}/event/a/b`],
  [{}, ''],
])('the event screen given %o shows %s', (page, url) => {
  expect(getEventPageUrl(page)).toBe(url);
});

test.each([
  [0, `${STORE}/wishlist?type=rental`, 'other tab'],
  [0, `${STORE}/cart`, 'page'],
  [1, `${STORE}/cart`, 'other tab'],
  [1, `${STORE}/auth/authorize?redirect_uri=${encodeURIComponent(`${STORE}/cart`)}`, 'other tab'],
  [1, `${STORE}/payment/request`, 'page'],
  [0, 'quvo://Library', 'page'],
  [0, 'https://somewhere.example/wishlist', 'nowhere'],
] as const)('tab %i, link %s: %s', (tab, url, target) => {
  expect(getLinkTarget(tab, url)).toBe(target);
});
