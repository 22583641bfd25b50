import { expect, test } from 'vitest';
import { getItemWindow } from './item-window';

test('a list mounts its visible items and three more at each end', () => {
  expect(getItemWindow(null, 138, 3, 100)).toEqual({ low: 0, high: 3 });
  expect(getItemWindow({ offset: 1000, length: 360 }, 138, 3, 100)).toEqual({ low: 4, high: 13 });
  expect(getItemWindow({ offset: -40, length: 360 }, 138, 3, 100)).toEqual({ low: 0, high: 6 });
  // The list became shorter during a drag.
  expect(getItemWindow({ offset: 1000, length: 360 }, 138, 3, 2)).toEqual({ low: 2, high: 2 });
});
