/*
 * Checks that only a string naming an own property of the initial slices passes.
 */
import { expect, test } from 'vitest';
import { isSliceKey } from './slices';

test('distinguishes the keys of slices from those of server data', () => {
  expect([['Account'], ['Me'], [{ scope: 'cart' }], ['toString']].map(isSliceKey)).toEqual([true, false, false, false]);
});
