import { checkCases } from '#host/testing/check-cases';
import { convertValueAsString } from './convert-value-as-string';

const record = { a: 1, b: null, c: undefined, d: {}, e: [true, undefined], f: 'say "\\"' };

checkCases('converts leaves to strings and drops undefined members', [
  [Object.entries(convertValueAsString(record)), Object.entries({ a: '1', b: '', d: {}, e: ['true'], f: 'say "\\"' })],
]);
