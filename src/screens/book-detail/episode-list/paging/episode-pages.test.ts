/*
 * Tests the paging functions on their own, with episodes that consist of little more than an id.
 * The cases cover the row at which a list opens, the end at which a page is due, and the joining
 * of pages that overlap.
 */
import { expect, test } from 'vitest';
import type { MagicBook } from '#/models/book/magic-book';
import { addPage, emptyPages, getDueSide, getStartRow, openPages, setLoading } from './episode-pages';

const range = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => ({ bookId: String(from + index) }) as MagicBook);
const both = { nextPage: 'next', prevPage: 'prev' };
/**
 * The tests can share this object because the paging functions return new ones and leave it as it
 * is.
 */
const pages = openPages(range(50, 100), both, 0);
const ids = (items: readonly MagicBook[]) => items.map(({ bookId }) => Number(bookId));
/**
 * Exactly seven rows, so that the limits below fall on whole rows.
 */
const VIEW = 7 * 103;

// Row 4 has too few rows before it and gives 0, while row 5 is kept. Row 57 of 60 is moved back to
// 60 - 7 = 53. A list of 6 would give -1, which is raised to 0.
test.each([
  ['in the middle', 20, 60, 20],
  ['among the first', 4, 60, 0],
  ['the sixth', 5, 60, 5],
  ['so late that the last rows fill the view', 57, 60, 53],
  ['in a list shorter than the view', 5, 6, 0],
  ['not listed', 99, 60, 0],
])('the list opens at the episode read last: %s', (_, lastRead, length, start) => {
  expect(getStartRow(range(0, length), String(lastRead), VIEW)).toBe(start);
});

test('the list opens at an episode read in another edition too, and at the top if nothing was read', () => {
  const items = [...range(0, 20), { bookId: 'x', ownership: { bookId: 'y' } } as MagicBook, ...range(21, 60)];
  expect([getStartRow(items, 'y', VIEW), getStartRow(items, undefined, VIEW)]).toEqual([20, 0]);
});

// Two views are 14 rows. At row 36 of 50 exactly 14 remain, which is not yet near the end, but one
// point further is. The list of 9 rows is near its end even at offset 0.
test.each([
  ['at the top', pages, 0, 'prevPage'],
  ['a point below it', pages, 1, null],
  ['at the top, which loads', setLoading(pages, 'prevPage', true), -3, null],
  ['at the top of the series', { ...pages, pagination: { nextPage: 'next' } }, 0, null],
  ['two views before the end', pages, 36 * 103, null],
  ['nearer to the end', pages, 36 * 103 + 1, 'nextPage'],
  ['near the end, which loads', setLoading(pages, 'nextPage', true), 40 * 103, null],
  ['at both ends, the first of which loads', setLoading({ ...pages, items: range(0, 9) }, 'prevPage', true), 0, 'nextPage'],
  ['while another order loads', emptyPages(pages), 0, null],
])('the scroll offset decides at which end of the list a page loads: %s', (_, scrolled, offset, side) => {
  expect(getDueSide(scrolled, offset, VIEW)).toBe(side);
});

test('a page is added at its end, replaces episodes that it repeats, and keeps the address of the other end', () => {
  // Episodes 98 and 99 are in both lists. They are dropped from the old rows and come back with
  // the new page, so 48 + 52 rows make 100.
  const after = addPage(setLoading(pages, 'nextPage', true), 'nextPage', range(98, 150), null);
  expect(ids(after.items)).toEqual(ids(range(50, 150)));
  expect([after.pagination, after.loading.nextPage]).toEqual([{ nextPage: null, prevPage: 'prev' }, false]);
  const before = addPage(after, 'prevPage', range(0, 52), 'first');
  expect(ids(before.items)).toEqual(ids(range(0, 150)));
  expect(before.pagination).toEqual({ nextPage: null, prevPage: 'first' });
});
