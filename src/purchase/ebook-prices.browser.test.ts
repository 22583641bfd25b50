/*
 * Checks that a rental's price line names its period only when there are days to count.
 */
import { expect, test } from 'vitest';
import { rentalLine } from './ebook-prices';

test.each([
  [90, '4,200원 (90일)'],
  [0, '4,200원'],
  [undefined, '4,200원'],
])('a rental for %s days reads %s', (days, text) => {
  expect(rentalLine({ rental: { days, fullPrice: 4200, salePrice: 4200 } })).toBe(text);
});
