import { expect, test } from 'vitest';
import { isSliceKey } from './slices';

test('slices are told from server data', () => {
  expect([['Account'], ['Me'], [{ scope: 'cart' }], ['toString']].map(isSliceKey)).toEqual([true, false, false, false]);
});
