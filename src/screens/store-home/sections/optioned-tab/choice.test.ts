/*
 * Checks the pure rules for choosing tabs, orders and filters, and the scroll offset that brings a
 * tab into view. The cases use plain option objects and fixed numbers, so no component or storage
 * is involved.
 */
import { expect, test } from 'vitest';
import { findFirstTab, keepOrder, revealTab, toggleFilter } from './choice';

const option = (displayName: string, isDefaultValue = false) => ({ displayName, isDefaultValue, param: 'p', value: displayName });

test('"only these" and "without these" exclude each other, and a second press clears the filter', () => {
  const press = (selected: string[], param: string, value: string) => toggleFilter(selected, { displayName: '', param, value });
  // The second press has another `param`, so it is added rather than replacing the first. The keys
  // stay in the order of the presses.
  const both = press(press([], 'rent', '1'), 'set', '0');
  expect(both).toEqual(['rent/1', 'set/0']);
  // Pressing value 0 drops `rent/1` and appends the new key at the end, which is why `set/0` now
  // comes first.
  expect(press(both, 'rent', '0')).toEqual(['set/0', 'rent/0']);
  expect(press(both, 'set', '1')).toEqual(['rent/1', 'set/1']);
  expect(press(both, 'set', '0')).toEqual(['rent/1']);
});

const TABS = [option('20대 여성'), option('전체', true), option('50대 남성')];

test.each([
  ['the one chosen last', { storedTab: '50대 남성', birthYear: 1998, gender: 'FEMALE' }, 2],
  ['the one for the age, if the last one is gone', { storedTab: '로맨스', birthYear: 1998, gender: 'FEMALE' }, 0],
  ['the one for the oldest age group', { birthYear: 1950, gender: 'MALE' }, 2],
  ['the one for everybody, without a gender', { birthYear: 1998, gender: null }, 1],
  ['the default, without a tab for the age', { birthYear: 1990, gender: 'MALE' }, 1],
])('the first tab is %s', (_, reader, index) => {
  // The year is fixed so that the expected age groups don't shift as time passes.
  expect(findFirstTab(TABS, { ...reader, currentYear: 2024 })).toBe(index);
});

test('starts with the first tab if none matches or is the default, and with -1 without tabs', () => {
  expect(findFirstTab([option('로맨스'), option('무협')], { currentYear: 2024 })).toBe(0);
  expect(findFirstTab([], { currentYear: 2024 })).toBe(-1);
});

test('keeps the chosen order on another tab, if that tab offers it', () => {
  const orders = [option('인기순'), option('최신순', true), option('별점순')];
  // "월간" isn't offered and `undefined` means no choice yet, so both fall back to the default in
  // the middle, not to the first option.
  expect(['별점순', '월간', undefined].map(chosen => keepOrder(orders, chosen)?.value)).toEqual(['별점순', '최신순', '최신순']);
});

test.each([
  ['in view with room beside it', 200, 100, undefined],
  ['too close to the end', 350, 100, 130],
  ['at the start of the row', 40, 100, 0],
  ['before the visible area', 500, 600, 460],
])('a tab is brought into view: %s', (_, x, offset, target) => {
  // For the tab at 350, half a width is added on both sides, giving 310 to 470, while 100 to 440
  // is visible. The end is nearer, by 30 against 210, so the target is 470 - 340 = 130.
  expect(revealTab({ width: 80, x }, offset, 340)).toBe(target);
});
