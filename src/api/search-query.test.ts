/*
 * Checks that terms keep their order and that empty texts, 0 and `undefined` vanish, even if
 * nothing else remains.
 */
import { expect, test } from 'vitest';
import { buildSearchQuery } from './search-query';

test('a search query contains one term for each value that is not empty', () => {
  const terms = { adult_option: ['all'], author: [123, '', 0, undefined, 4], order: ['rating'] };
  expect(buildSearchQuery(terms)).toBe('adult_option:all and author:123 and author:4 and order:rating');
  expect(buildSearchQuery({ author: [''] })).toBe('');
});
