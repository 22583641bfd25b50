import { expect, test } from 'vitest';
import { toPublicDetails } from './public-details';

test.each([
  ['https://quvo.com/sso?token=abc', 'https://quvo.com/sso'],
  ['https://quvo.com/sso#token=abc', 'https://quvo.com/sso'],
  ['https://name:abc@quvo.com/cart', 'https://quvo.com/cart'],
  ['/sso?token=abc', '/sso'],
  [`quvo://WebView/${encodeURIComponent('https://quvo.com/sso?token=abc')}/x`, 'quvo://WebView/https%3A%2F%2Fquvo.com%2Fsso'],
  [`Bad "https://a.example/x?token=abc" and quvo://SignIn`, 'Bad "https://a.example/x" and quvo://SignIn'],
  ['Invalid URL: /keyword-finder/x?token=abc', 'Invalid URL: /keyword-finder/x'],
  ['No name:abc@quvo.com/sso#abc', 'No quvo.com/sso'],
  ['sso?token=abc', 'sso'],
  ['?abc', ''],
  ['https://quvo.com/search?q=two words&token=abc', 'https://quvo.com/search'],
  ['/keyword-finder/two words?token=abc', '/keyword-finder/two words'],
  ['/search?q=a\n&token="abc"x\nin Page', '/search\n\nin Page'],
  [encodeURIComponent('https://quvo.com/sso?token=abc'), 'https%3A%2F%2Fquvo.com%2Fsso'],
  ['Minified React error #185', 'Minified React error #185'],
  ['Is it there? 1/2', 'Is it there? 1/2'],
])('reports %s as %s', (text, told) => {
  expect(toPublicDetails({ list: [{ text }], count: 1, gap: null })).toEqual({ list: [{ text: told }], count: 1, gap: null });
});

test('a long text without an address is processed quickly', { timeout: 10_000 }, () => {
  const text = `'a:`.repeat(100_000);
  expect(toPublicDetails(text)).toBe(text);
});
