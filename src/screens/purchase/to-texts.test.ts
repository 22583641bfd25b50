import { checkCases } from '#host/testing/check-cases';
import { toTexts } from './to-texts';

const record = { a: 1, b: null, c: undefined, d: {}, e: [true, undefined], f: 'say "\\"' };

checkCases('texts', [[Object.entries(toTexts(record)), Object.entries({ a: '1', b: '', d: {}, e: ['true'], f: 'say "\\"' })]]);
