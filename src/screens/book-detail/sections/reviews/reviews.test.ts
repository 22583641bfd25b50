/*
 * Checks the snap points of the carousel and the rounding of scores to stars, without drawing
 * anything.
 */
import { expect, test } from 'vitest';
import { Images } from '#/ui/images';
import { getCarouselGeometry } from './carousel-geometry';
import { useReviewStarAssets } from './useReviewStarAssets';

const rounded = (count: number, width: number, isSplit = false) => {
  const { maxScrollIndex, maxScrollOffset, snapToOffsets } = getCarouselGeometry(count, width, isSplit);
  return { at: snapToOffsets.map(offset => Math.round(offset)), end: Math.round(maxScrollOffset), last: maxScrollIndex };
};

test('reviews snap to the centre of a phone and to the left of a wide column, the last one to the right edge', () => {
  // The cards are 308.7 wide here and shifted by about 17 to be centred. The last offset is
  // unshifted and marks the end of the content.
  expect(rounded(3, 375)).toEqual({ at: [194, 511, 827, 1161], end: 810, last: 3 });
  // A wide column shows two cards at once, so the end is reached at the second of three.
  expect(rounded(3, 704, true)).toEqual({ at: [211, 529, 847, 1165], end: 485, last: 2 });
  expect(rounded(1, 375)).toMatchObject({ end: 177, last: 1 });
  expect(rounded(0, 375)).toEqual({ at: [211, 528], end: 177, last: 1 });
  // Everything fits, so there is nothing to scroll, yet the index stays at 1.
  expect(rounded(0, 704, true)).toMatchObject({ end: 0, last: 1 });
  expect(rounded(10, 360)).toMatchObject({ end: 2907, last: 10 });
});

test.each([
  [0, '-----'],
  [4.3, '****-'],
  [4.4, '****/'],
  [4.8, '*****'],
  [5, '*****'],
])('a score of %d is shown as %s', (score, stars) => {
  const signs = new Map<object, string>([
    [Images.iconReviewStarOn, '*'],
    [Images.iconReviewHalfStar, '/'],
    [Images.iconReviewStarOff, '-'],
  ]);
  const drawn = useReviewStarAssets()(score).map(star => signs.get(star));
  expect(drawn.join('')).toBe(stars);
});
