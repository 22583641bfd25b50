/*
 * Checks which parameters are sent for each order, with and without an offset.
 */
import { expect, test } from 'vitest';
import { buildProductRequestParams } from './product-list-params';

test('a product list starts at the last read episode and loads further pages by offset', () => {
  const page = { bookId: '1', limit: 50 };
  const checkpoint = 'last_read_with_padding';
  expect(buildProductRequestParams({ ...page, order: 'last_read' })).toEqual({ ...page, checkpoint });
  // Zero counts as an offset, so no checkpoint is sent.
  expect(buildProductRequestParams({ ...page, order: 'last_read', offset: 0 })).toEqual({
    ...page,
    offset: 0,
    order: 'sequential',
  });
  // The result also has `offset: undefined`, which `toEqual` ignores.
  expect(buildProductRequestParams({ ...page, order: 'latest' })).toEqual({ ...page, order: 'latest' });
});
