import { expect, test } from 'vitest';
import { EmailMaskingOptions, IdMaskingOptions, masking } from './masking';

test.each([
  ['a', IdMaskingOptions, '*'],
  ['ab', IdMaskingOptions, 'a*'],
  ['abc', IdMaskingOptions, 'a**'],
  ['abcdefgh', IdMaskingOptions, 'abc*****'],
  ['abcdef@mail.example', EmailMaskingOptions, 'abc***@mail.example'],
  ['ab@mail.example@more', EmailMaskingOptions, 'a*@mail.example'],
  ['abcdef@', EmailMaskingOptions, 'abc****'],
  ['secret', undefined, '******'],
])('%s with %o shows as %s', (text, options, shown) => {
  expect(masking(text, options)).toBe(shown);
});
