/*
 * Checks which values pass as numeric, true or equal: `isTrue` needs an exact match, and
 * `isShallowEqual` compares nested objects by identity.
 */
import { checkCases } from '#host/testing/check-cases';
import { isNumeric, isShallowEqual, isTrue } from './value-tests';

checkCases('value tests', [
  [['12', '', ' 0x1F ', -1.5].map(isNumeric), [true, true, true, true]],
  [['1,000', 'abc', 'Infinity', Number.NaN, true, null, undefined, [1]].some(isNumeric), false],
  [[true, 'true', 1, '1', 'on', 'yes'].every(isTrue), true],
  [['TRUE', 0, '', {}].some(isTrue), false],
  [isShallowEqual({}, { a: 1 }), true],
  [isShallowEqual({ a: {} }, { a: {} }), false],
]);
