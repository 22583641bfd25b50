import { afterEach, expect, test } from 'vitest';
import { host } from '#host';
import { getInitialAdultExclude, readAdultExclude, toggleAdultExclude } from './adult-exclude';
import { getSearchUrl } from './search-url';

afterEach(() => host.answer('RNConstants', 'isOneStore'));

test.each([
  [false, false, [undefined, true, undefined]],
  [true, false, [true, false, true]],
  [true, true, [false, true, false]],
])('one store %s, full edition %s: the adult switch goes through %j', (isOneStore, isZelkan, choices) => {
  host.answer('RNConstants', 'isOneStore', isOneStore);
  const first = getInitialAdultExclude(isZelkan);
  const second = toggleAdultExclude(first);
  expect([first, second, toggleAdultExclude(second)]).toEqual(choices);
});

test.each([
  [undefined, undefined, '?adult_option=app_all&q='],
  ['y', true, '?adult_exclude=y&adult_option=exclude_adult&q='],
  ['EXCLUDE_ADULT', true, '?adult_exclude=y&adult_option=exclude_adult&q='],
  ['n', false, '?adult_exclude=n&adult_option=none&q='],
  ['APP_ALL', false, '?adult_exclude=n&adult_option=none&q='],
  [null, false, '?adult_exclude=n&adult_option=none&q='],
])('a page message with %j means %j, which the next address repeats', (told, choice, query) => {
  const adultExclude = readAdultExclude(told);
  expect(adultExclude).toBe(choice);
  const url = getSearchUrl({ adultExclude, isCompactLayout: true, keyword: '겨울 & 100%' });
  expect(url).toContain(`${query}${new URLSearchParams({ '': '겨울 & 100%' }).toString().slice(1)}&serial=n&in_app_os=`);
});
