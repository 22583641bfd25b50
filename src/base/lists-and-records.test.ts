import { checkCases } from '#host/testing/check-cases';
import { arrayToDoubleArray, convertValueAsString, isContentsHomeStackScreen } from './lists-and-records';

const record = { a: 1, b: null, c: undefined, d: {}, e: [true, undefined], f: 'say "\\"' };

checkCases('lists and records', [
  [arrayToDoubleArray([1, 2, 3], 2), [[1, 2], [3]]],
  [arrayToDoubleArray([], 2), []],
  [Object.entries(convertValueAsString(record)), Object.entries({ a: '1', b: '', d: {}, e: ['true'], f: 'say "\\"' })],
  [convertValueAsString(record, true), { a: '1', b: '', c: '', d: {}, e: ['true', ''], f: 'say "\\"' }],
  [isContentsHomeStackScreen([{ key: 'Root-1' }, { key: 'ContentsHomeStack-42' }]), true],
  [isContentsHomeStackScreen([{ key: 'Root-1' }]), false],
]);
