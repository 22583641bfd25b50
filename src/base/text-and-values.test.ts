/*
 * Checks the helpers that turn values into display text and the ones that convert names, colours,
 * lists and records. Most groups are tables of actual and expected values given to `check`, which
 * compares each table as a whole. The actual values are calculated while the module loads, before
 * a test runs, so a helper that throws stops the whole module instead of failing its own group.
 */
import { expect, test } from 'vitest';
import { colorToRgba, getRandomIconThemeColorKeys } from './colour';
import { arrayToDoubleArray, convertValueAsString, isContentsHomeStackScreen } from './lists-and-records';
import { convertSnakeToPascalCase, getSnakeCase } from './name-case';
import * as text from './price-and-count-text';
import { RouteName, TabBarRouteName } from './route-names';
import { isNumeric, isShallowEqual, isTrue } from './value-tests';

type Case = [actual: unknown, expected: unknown];

/**
 * Splits the pairs into two lists and compares them at once, so one failure shows every differing
 * value of the table.
 */
const check = (name: string, cases: Case[]) =>
  test(name, () => expect(cases.map(([actual]) => actual)).toEqual(cases.map(([, expected]) => expected)));

// Reversed bounds are put in order, and equal bounds become one value. The percentage is rounded
// down after floating-point arithmetic: 0.29 * 100 is 28.999999999999996, hence 28 for 710 of
// 1000. Counts choose their unit before rounding, so 9999 stays in thousands and becomes 10.0천.
check('numbers and prices', [
  [[1234567, 999, -1234, -123456].map(text.getNumberWithComma), ['1,234,567', '999', '-1,234', '-123,456']],
  [text.getPriceRangeText(), '무료'],
  [text.getPriceRangeText(1000, 1000), '1,000원'],
  [text.getPriceRangeText(0, 3000), '무료 ~ 3,000원'],
  [text.getPriceRangeText(12000, 500), '500 ~ 12,000원'],
  [text.getRentalDayRangeText(7, 3), '3~7일'],
  [text.getRentalDayRangeText(3, 3), '3일'],
  [text.getFloorPercent(700, 1000), 30],
  [text.getFloorPercent(710, 1000), 28],
  [text.getFloorPercent(0, 0), 0],
  [[999, 1000, 1250, 9999, 10000, 123456].map(text.getCharacterCount), ['999', '1.0천', '1.3천', '10.0천', '1.0만', '12.3만']],
]);

// Spaces don't count towards the limit: 'ab cdef' cut at 3 keeps a, b, c and the space between
// them. A limit of 0 leaves the text whole.
check('cut texts', [
  [text.ellipsis('abcdef', 3), 'abc...'],
  [text.ellipsis('ab cdef', 3), 'ab c...'],
  [text.ellipsis('a b c', 4), 'a b c'],
  [text.ellipsis('abc', 0), 'abc'],
  [text.formatHeaderTitle('a '.repeat(11)), `${'a '.repeat(10)}...`],
]);

// Ages above the fifties join that group. Age 0 or a missing gender gives the text for everybody.
check('ages', [
  [text.buildAgeFilter(20, 'MALE'), '20대 남성'],
  [text.buildAgeFilter(60, 'FEMALE'), '50대 여성'],
  [text.buildAgeFilter(0, 'MALE'), '전체'],
  [text.buildAgeFilter(30), '전체'],
  [text.buildAgeRange(2026, 2026), 0],
  [text.buildAgeRange(1997, 2026), 30],
]);

// `Number` trims text and reads hexadecimal, so ' 0x1F ' passes. The array [1] would convert to 1
// too, but its type excludes it.
check('value tests', [
  [['12', '', ' 0x1F ', -1.5].map(isNumeric), [true, true, true, true]],
  [['1,000', 'abc', 'Infinity', Number.NaN, true, null, undefined, [1]].some(isNumeric), false],
  [[true, 'true', 1, '1', 'on', 'yes'].every(isTrue), true],
  [['TRUE', 0, '', {}].some(isTrue), false],
  [isShallowEqual({}, { a: 1 }), true],
  [isShallowEqual({ a: {} }, { a: {} }), false],
]);

// Opacity is rounded to one of 255 steps: 0.5 * 255 = 127.5 becomes 128, and 128 / 255 is 0.50196.
// A given opacity replaces the one in the colour and is capped at 1. Unreadable colours become
// fully transparent, whatever the opacity.
check('colours', [
  [colorToRgba('#FF0000'), 'rgba(255, 0, 0, 1)'],
  [colorToRgba('#FF0000', 0.5), 'rgba(255, 0, 0, 0.5019607843137255)'],
  [colorToRgba('#01020380', 0.7), 'rgba(1, 2, 3, 0.7019607843137254)'],
  [colorToRgba('#fff', 7), 'rgba(255, 255, 255, 1)'],
  [colorToRgba('transparent', 0.5), 'rgba(0, 0, 0, 0.5019607843137255)'],
  [colorToRgba('no colour', 1), 'rgba(0, 0, 0, 0)'],
]);

test('icon colours repeat only after all five were used', () => {
  const keys = getRandomIconThemeColorKeys(12);
  expect(keys).toHaveLength(12);
  // Twelve keys make runs of 5, 5 and 2. A set smaller than its run means that a colour came back
  // too early, whatever the random order was.
  for (const run of arrayToDoubleArray(keys, 5)) expect(new Set(run).size).toBe(run.length);
});

// Each capital starts a new word, which is why 'userIDs' becomes 'user_i_ds'.
check('name case', [
  [['bookId', 'ContentsHome', 'userIDs', ''].map(getSnakeCase), ['book_id', 'contents_home', 'user_i_ds', '']],
  [convertSnakeToPascalCase('TOP_CAROUSEL'), 'TopCarousel'],
]);

const record = { a: 1, b: null, c: undefined, d: {}, e: [true, undefined], f: 'say "\\"' };

// `toEqual` ignores properties that are undefined, so the first record is compared by its entries,
// which also show that `c` is gone. With `true`, undefined values are kept as empty texts, in
// arrays too.
check('lists and records', [
  [arrayToDoubleArray([1, 2, 3], 2), [[1, 2], [3]]],
  [arrayToDoubleArray([], 2), []],
  [Object.entries(convertValueAsString(record)), Object.entries({ a: '1', b: '', d: {}, e: ['true'], f: 'say "\\"' })],
  [convertValueAsString(record, true), { a: '1', b: '', c: '', d: {}, e: ['true', ''], f: 'say "\\"' }],
  [isContentsHomeStackScreen([{ key: 'Root-1' }, { key: 'ContentsHomeStack-42' }]), true],
  [isContentsHomeStackScreen([{ key: 'Root-1' }]), false],
]);

test('no two groups of routes share a name', () => {
  // Object keys are unique, so a name used by two groups would lower this count. A new route
  // changes the number.
  expect(Object.keys(RouteName)).toHaveLength(49);
  expect(Object.values(TabBarRouteName).indexOf('GenreHome')).toBe(2);
});
