/*
 * Checks card and cover sizes, mostly at the window widths where the layout changes.
 */
import { expect, test } from 'vitest';
import { getCarouselLayout, getOnePickItemContainerSize, getOriginalCovers } from './carousel-sizes';

// Side spacing is 16 and a gap is 8, so 1023 points give (1023 - 32 - 8) / 2 = 491.5, rounded to
// 492.
test.each([
  [799, 1, 767],
  [800, 2, 380],
  [1023, 2, 492],
  [1024, 3, 325],
])('a window of %d points shows %d cards, each %d wide', (width, viewableItemCount, cardWidth) => {
  expect(getCarouselLayout(width, width >= 800)).toEqual({ viewableItemCount, width: cardWidth });
});

// The small layout ends at 319 + 16 + 6 = 341 points, where a card is 341 - 16 - 6 - 34 = 285
// wide.
test.each([
  [341, 3, 'small', 285],
  [342, 3, 'default', 319],
  [600, 2, 'large', 276],
  [390, 1, 'single', 358],
])('in a window of %d points, %d picks have the layout "%s" and are %d wide', (width, itemLength, layoutType, cardWidth) => {
  expect(getOnePickItemContainerSize(width, width < 600, { itemLength })).toMatchObject({ layoutType, width: cardWidth });
});

test('large covers share the width of their row', () => {
  const { coverSize, rowLength } = getOriginalCovers(700, { isCompactLayout: false, isRegularLayout: true });
  expect([rowLength, coverSize.width, Math.round(coverSize.height)]).toEqual([2, 326, 398]);
});
