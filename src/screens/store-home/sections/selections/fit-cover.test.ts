/*
 * Reaches each return of fitCover: too wide, 200 × 140 / 300 = 93.33, too high, 200 × 145 / 300 =
 * 96.67, and two unchanged.
 */
import { expect, test } from 'vitest';
import { fitCover } from './fit-cover';

test.each([
  [300, 200, 140, 93.33],
  [200, 300, 96.67, 145],
  [100, 120, 100, 120],
  [140, 130, 140, 130],
])('fits a picture of %d × %d to %d × %d', (width, height, fitWidth, fitHeight) => {
  const fit = fitCover({ height, width });
  expect(fit.width).toBeCloseTo(fitWidth, 1);
  expect(fit.height).toBeCloseTo(fitHeight, 1);
});
