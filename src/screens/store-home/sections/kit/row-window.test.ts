/*
 * Checks which rows getRowWindow picks, and that it keeps the known object.
 */
import { expect, test } from 'vitest';
import { getRowWindow } from './row-window';

// At 1000 the top row is 4 and the viewport takes 3 rows, so a margin of 2 gives 4 - 2 to 4 + 3 +
// 2.
test.each([
  ['at the top', 0, { first: 0, last: 5 }],
  ['above the grid', -700, { first: 0, last: 5 }],
  ['scrolled', 1000, { first: 2, last: 9 }],
])('renders the rows around the visible area: %s', (_, offset, rows) => {
  expect(getRowWindow(offset, 250, 600)).toEqual(rows);
});

test('returns the same rows while the grid scrolls within a row', () => {
  const rows = getRowWindow(1000, 250, 600);
  expect(getRowWindow(1249, 250, 600, rows)).toBe(rows);
  expect(getRowWindow(1250, 250, 600, rows)).toEqual({ first: 3, last: 10 });
});
