/*
 * Pins the range of rendered rows and the point of loading to worked numbers.
 */
import { expect, test } from 'vitest';
import { getNotificationWindow, isNearEnd } from './notification-window';

// At 5400 the first index is 5400 / 135 - 40 = 0, and the last is 6100 / 92, rounded to 66, plus
// 40.
test('forty notifications on either side of the visible ones are rendered', () => {
  expect(getNotificationWindow(0, 700)).toEqual({ first: -40, last: 48 });
  expect(getNotificationWindow(5400, 700)).toEqual({ first: 0, last: 106 });
});

// The last case is just past the limit: 1621 + 700 = 2321, against 6000 - 3680 = 2320.
test.each([
  ['not yet laid out', 10, 0, false],
  ['at the top, or pulled below it', 0, 3000, false],
  ['far from the end', 1000, 6000, false],
  ['on the way to the end', 1621, 6000, true],
])('whether the next page is requested: %s', (_, offset, contentHeight, expected) => {
  expect(isNearEnd(offset, 700, contentHeight)).toBe(expected);
});
