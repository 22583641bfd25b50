/*
 * Checks how covers are fitted into a frame of 110 by 160 points, with sizes close to the limits
 * between the ratio types.
 */
import { expect, test } from 'vitest';
import { getVidoDeviCoverSize, ThumbnailTypeSize } from './cover-sizes';

const frame = ThumbnailTypeSize.Vertical;
// Scaled to a width of 154, heights of 1533 and 1532 become 236.08 and 235.93, on either side of
// 236. A height of 1344 gives 206.98, below 207, but passes by its width of 165.92 at a height of
// 223.
test.each([
  [[1000, 1600], 'Long', 100, 160],
  [[1000, 1533], 'Long', 104.37, 160],
  [[1000, 1532], 'Basic', 110, 160],
  [[1000, 1344], 'Basic', 110, 160],
  [[1000, 1340], 'Short', 110, 147.4],
  [undefined, 'Basic', 110, 160],
] as const)('a cover of size %j gets the ratio type %s', (size, ratioType, width, height) => {
  const originalCoverSize = size && { width: size[0], height: size[1] };
  const fitted = getVidoDeviCoverSize({ maxCoverSize: frame, originalCoverSize });
  expect([fitted.ratioType, fitted.width.toFixed(2), fitted.height.toFixed(2)]).toEqual([ratioType, width.toFixed(2), height.toFixed(2)]);
});
