/*
 * Checks `maskId` around its length limits of one and three characters.
 */
import { expect, test } from 'vitest';
import { maskId } from './masking';

test.each([
  ['a', '*'],
  ['ab', 'a*'],
  ['abc', 'a**'],
  ['abcdefgh', 'abc*****'],
])('the id %s is masked as %s', (id, shown) => {
  expect(maskId(id)).toBe(shown);
});
