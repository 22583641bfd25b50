import { checkCases } from '#host/testing/check-cases';
import { arrayToDoubleArray } from './array-to-double-array';

checkCases('rows', [
  [arrayToDoubleArray([1, 2, 3], 2), [[1, 2], [3]]],
  [arrayToDoubleArray([], 2), []],
]);
