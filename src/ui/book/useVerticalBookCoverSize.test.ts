import { expect, test } from 'vitest';
import { getVerticalBookCoverSize } from './useVerticalBookCoverSize';

test.each([
  [499, 3],
  [500, 5],
  [1023, 5],
  [1194, 7],
  [1195, 8],
])('a window %i points wide has %i books in a row', (width, count) => {
  const size = getVerticalBookCoverSize(width);
  expect([size.rowBookCount, size.width * count + 8 * (count - 1) + 32]).toEqual([count, width]);
});
