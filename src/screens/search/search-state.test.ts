import { expect, test } from 'vitest';
import { LANDING, reduceSearch, type SearchAction, type SearchState } from './search-state';

const focus: SearchAction = { type: 'focus', isOnline: true };
const clear: SearchAction = { type: 'clear', isOnline: true };
const rest: SearchAction = { type: 'rest' };
const type = (keyword: string): SearchAction => ({ type: 'type', keyword });
const show = (keyword: string): SearchAction => ({ type: 'show', keyword, url: `/${keyword}` });

const landing = '';
const typing = (keyword: string, url = '') => ({ keyword, isTyping: true, url });
const results = (keyword: string, url = `/${keyword}`) => ({ keyword, isTyping: false, url });

test.each<[string, SearchAction[], SearchState | typeof landing]>([
  ['typing begins with the focus', [focus], typing('')],
  ['without a connection it does not', [{ type: 'focus', isOnline: false }], landing],
  ['letters are kept as they come', [focus, type('ㄱ'), type('겨'), type('경 ')], typing('경 ')],
  ['a search shows its results', [focus, type('겨울'), show('겨울')], results('겨울')],
  ['an answer that comes late brings its own keyword', [focus, type('겨울'), type('겨울ㅂ'), show('겨울')], results('겨울')],
  ['whoever types again keeps the results', [show('겨울'), focus, type('겨')], typing('겨', '/겨울')],
  ['a book opened while typing leads back to them', [show('겨울'), focus, type('겨'), { type: 'openBook' }], results('겨', '/겨울')],
  ['or to the landing page with its keyword', [focus, type('겨'), { type: 'openBook' }], results('겨', '')],
  ['the clear button keeps them as well', [show('겨울'), clear], typing('', '/겨울')],
  ['until the keyboard goes', [show('겨울'), clear, rest], landing],
  ['with a keyword the keyboard goes alone', [focus, type('겨'), rest], typing('겨')],
  ['and results stay without it', [show('겨울'), rest], results('겨울')],
  ['leaving forgets everything', [show('겨울'), focus, { type: 'leave' }], landing],
])('%s', (_, actions, expected) => {
  expect(actions.reduce(reduceSearch, LANDING)).toEqual(expected === landing ? LANDING : expected);
});
