/*
 * Checks that progress is rounded down and kept between 0 and 100, and that only a series with an
 * episode title shows that title.
 */
import { expect, test } from 'vitest';
import { getProgressText, getReadRatio } from './items';

test('shows the reading progress in percent, or the episode title for a series', () => {
  // 3 of 7 pages is 42.86 percent, which becomes 42.
  expect(
    [
      [3, 7],
      [8, 7],
      [0, 7],
      [7, null],
    ].map(([currentPage, totalPage]) => getReadRatio({ currentPage: currentPage!, totalPage: totalPage! })),
  ).toEqual([42, 100, 0, 0]);
  expect([getProgressText('SERIES', '', 42), getProgressText('SERIES', '3화', 42), getProgressText('SINGLE_BOOK', '3화', 42)]).toEqual([
    '42%',
    '3화',
    '42%',
  ]);
});
