/*
 * Checks the limits of a drag and the blending of values between neighbouring pages.
 */
import { expect, test } from 'vitest';
import { blendPages, dragRow } from './page-row';

// Travel to the left is negative, so from page 1 a travel of -0.4 gives 1.4.
test.each([
  ['to the next page', 1, -0.4, 3, 1.4],
  ['to the page before', 1, 0.4, 3, 0.6],
  ['further than a page', 1, -1.7, 3, 2],
  ['before the first page', 0, 0.5, 3, 0],
  ['beyond the last page', 3, -0.5, 3, 3],
  ['on the only page', 0, -0.5, 0, 0],
])('the row follows a drag %s', (_, startPage, travel, lastPage, position) => {
  expect(dragRow(startPage, travel, lastPage)).toBeCloseTo(position);
});

// On the last page there is no right neighbour, so its own value stays.
test.each([
  ['on a page', 1, 0.5],
  ['on the last page', 2, 1],
  ['between two', 0.25, 0.125],
  ['almost on the next', 1.9, 0.95],
])('interpolates the header opacity when the row stands %s', (_, position, look) => {
  expect(blendPages([0, 0.5, 1], position)).toBeCloseTo(look);
});
