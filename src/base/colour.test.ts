import { expect, test } from 'vitest';
import { checkCases } from '#host/testing/check-cases';
import { arrayToDoubleArray } from './array-to-double-array';
import { colorToRgba, getRandomIconThemeColorKeys } from './colour';

checkCases('colours', [
  [colorToRgba('#FF0000'), 'rgba(255, 0, 0, 1)'],
  [colorToRgba('#FF0000', 0.5), 'rgba(255, 0, 0, 0.5019607843137255)'],
  [colorToRgba('#01020380', 0.7), 'rgba(1, 2, 3, 0.7019607843137254)'],
  [colorToRgba('#fff', 7), 'rgba(255, 255, 255, 1)'],
  [colorToRgba('transparent', 0.5), 'rgba(0, 0, 0, 0.5019607843137255)'],
  [colorToRgba('no colour', 1), 'rgba(0, 0, 0, 0)'],
]);

test('icon colours repeat only after all five were used', () => {
  const keys = getRandomIconThemeColorKeys(12);
  expect(keys).toHaveLength(12);
  for (const run of arrayToDoubleArray(keys, 5)) expect(new Set(run).size).toBe(run.length);
});
