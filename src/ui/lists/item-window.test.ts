import { expect, test } from 'vitest';
import { getItemWindow } from './item-window';

test('a list holds its visible items and three beyond each end', () => {
  expect(getItemWindow(null, 138, 3, 100)).toEqual({ low: 0, high: 3 });
  expect(getItemWindow({ offset: 1000, length: 360 }, 138, 3, 100)).toEqual({ low: 4, high: 13 });
  expect(getItemWindow({ offset: -40, length: 360 }, 138, 3, 100)).toEqual({ low: 0, high: 6 });
  // It became shorter under the finger.
  expect(getItemWindow({ offset: 1000, length: 360 }, 138, 3, 2)).toEqual({ low: 2, high: 2 });
});
