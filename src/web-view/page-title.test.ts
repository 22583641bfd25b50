import { expect, test } from 'vitest';
import { getPageTitle } from './page-title';

test.each([
  ['주문서', 'https://quvo.com.localhost/order', '주문서'],
  ['order', 'https://quvo.com.localhost/order', 'order'],
  ['https://quvo.com.localhost/order?title="주문"', 'https://quvo.com.localhost/order?title=%22%EC%A3%BC%EB%AC%B8%22', ''],
  ['quvo.com.localhost/order', 'http://quvo.com.localhost/order', ''],
  [null, 'https://quvo.com.localhost/order', ''],
])('the title "%s" of %s counts as "%s"', (title, url, expected) => {
  expect(getPageTitle({ title, url })).toBe(expected);
});
