/*
 * Checks that the height table covers exactly the known layouts, how layout names become its keys,
 * and which empty values a list loses.
 */
import { expect, it } from 'vitest';
import {
  GenreHomeSectionLayoutScheme,
  getSectionLayoutsKey,
  notEmptyFilter,
  SectionLayout,
  transformPascalToUpperCase,
} from './section-layouts';

it('has a height for every section layout, and no other heights', () => {
  expect(Object.values(SectionLayout).map(getSectionLayoutsKey).sort()).toEqual(Object.keys(GenreHomeSectionLayoutScheme).sort());
});

// A capital starts a new word but a digit doesn't, so `EndIn3Days` gets no underscore before its
// 3.
it.each([
  ['AiRecommendation', 'AI_RECOMMENDATION'],
  ['VerticalScrollWithOptionedTab', 'VERTICAL_SCROLL_WITH_OPTIONED_TAB'],
  ['EndIn3Days', 'END_IN3_DAYS'],
  ['UPNow', 'U_P_NOW'],
  ['', ''],
])('turns "%s" into "%s"', (name, key) => {
  expect(transformPascalToUpperCase(name)).toBe(key);
});

it('drops only `null` and `undefined` from a list', () => {
  expect([0, undefined, '', null, false].filter(notEmptyFilter)).toEqual([0, '', false]);
});
