/*
 * Checks the reducer of the search tab by playing lists of actions. Every row starts from
 * `LANDING`, runs its actions in order and compares only the final state. The small builders below
 * keep the rows short.
 */
import { expect, test } from 'vitest';
import { LANDING, reduceSearch, type SearchAction, type SearchState } from './search-state';

const focus: SearchAction = { type: 'focus', isOnline: true };
const clear: SearchAction = { type: 'clear', isOnline: true };
const rest: SearchAction = { type: 'rest' };
const type = (keyword: string): SearchAction => ({ type: 'type', keyword });
/**
 * The address is made from the keyword, so a row can tell which search the kept results belong to.
 */
const show = (keyword: string): SearchAction => ({ type: 'show', keyword, url: `/${keyword}` });

/**
 * Marks the rows that should end in `LANDING`; the assertion swaps it for the real state.
 */
const landing = '';
/**
 * By default there are no results behind the typing page. Rows where results stay pass their
 * address as well.
 */
const typing = (keyword: string, url = '') => ({ keyword, isTyping: true, url });
const results = (keyword: string, url = `/${keyword}`) => ({ keyword, isTyping: false, url });

// Each row has a name, the actions and the expected state. For 'typing again keeps the results',
// `show` sets the address '/겨울', `focus` sets `isTyping`, and `type` changes the keyword to '겨'
// but leaves the address alone.
test.each<[string, SearchAction[], SearchState | typeof landing]>([
  ['focusing the field starts typing', [focus], typing('')],
  ['focusing the field offline stays on the landing page', [{ type: 'focus', isOnline: false }], landing],
  ['the keyword is kept exactly as typed', [focus, type('ㄱ'), type('겨'), type('경 ')], typing('경 ')],
  ['a search shows its results', [focus, type('겨울'), show('겨울')], results('겨울')],
  ['late results restore the keyword that they were searched with', [focus, type('겨울'), type('겨울ㅂ'), show('겨울')], results('겨울')],
  ['typing again keeps the results', [show('겨울'), focus, type('겨')], typing('겨', '/겨울')],
  ['opening a book while typing returns to the results', [show('겨울'), focus, type('겨'), { type: 'openBook' }], results('겨', '/겨울')],
  ['opening a book while typing without results keeps the keyword', [focus, type('겨'), { type: 'openBook' }], results('겨', '')],
  ['the clear button keeps the results', [show('겨울'), clear], typing('', '/겨울')],
  ['hiding the keyboard after the clear button shows the landing page', [show('겨울'), clear, rest], landing],
  ['hiding the keyboard keeps a typed keyword', [focus, type('겨'), rest], typing('겨')],
  ['hiding the keyboard keeps the results', [show('겨울'), rest], results('겨울')],
  ['leaving the search resets it', [show('겨울'), focus, { type: 'leave' }], landing],
])('%s', (_, actions, expected) => {
  // `reduce` also passes an index and the array, which `reduceSearch` ignores.
  expect(actions.reduce(reduceSearch, LANDING)).toEqual(expected === landing ? LANDING : expected);
});
