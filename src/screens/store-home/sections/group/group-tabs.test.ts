import { expect, test } from 'vitest';
import { canSpread, getCentredOffset, getSpreadTabs } from './group-tabs';

const WEEK = ['월', '화', '수', '목', '금', '토', '일'];

test.each([
  ['a week in a wide window', WEEK, 390, { gap: (390 - 32 - 7 * 32) / 6, isScrollable: false }],
  ['a week in a narrow window', WEEK, 300, { gap: 10.67, isScrollable: true }],
  ['fewer days in a narrow window', WEEK.slice(1), 300, { gap: 2.86, isScrollable: true }],
  ['one group', ['월'], 390, { gap: 0, isScrollable: false }],
])('spreads the tabs over the window: %s', (_, names, width, row) => {
  expect(getSpreadTabs(names, width)).toMatchObject(row);
});

test('longer names have wider tabs, which may not fit side by side', () => {
  expect(getSpreadTabs(['월', '신작', '완결작'], 390).widths).toEqual([32, 38, 44]);
  expect([WEEK, WEEK.map(name => `${name}요일 밤`), [...WEEK, ...WEEK]].map(names => canSpread(names, 390))).toEqual([true, false, false]);
});

test('centres the selected tab, as far as the row can scroll', () => {
  const widths = [80, 60, 70, 90, 80, 60];
  expect(widths.map((_, index) => getCentredOffset(widths, index, 300))).toEqual([0, 0, 41, 121, 172, 172]);
  expect(getCentredOffset([80, 60], 1, 300)).toBe(0);
});
