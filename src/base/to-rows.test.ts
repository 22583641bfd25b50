/*
 * Checks that a list is cut into rows of the given size, with a shorter last row, and that an
 * empty list gives no rows.
 */
import { checkCases } from '#host/testing/check-cases';
import { toRows } from './to-rows';

checkCases('rows', [
  [toRows([1, 2, 3], 2), [[1, 2], [3]]],
  [toRows([], 2), []],
]);
