/*
 * Checks the height of an action sheet and of its visible items, with and without a title, for
 * windows that hold all rows and windows that don't.
 */
import { expect, test } from 'vitest';
import { getActionSheetSize } from './action-sheet-size';

const phone = { width: 390, height: 844, insets: { top: 47, bottom: 34 }, isCompactLayout: true };
const tablet = { width: 768, height: 1024, insets: { top: 24, bottom: 20 }, isCompactLayout: false };

test.each([
  { window: phone, count: 3, hasTitle: false, height: 299, itemsHeight: 168 },
  { window: tablet, count: 3, hasTitle: false, height: 261, itemsHeight: 168 },
  { window: phone, count: 20, hasTitle: true, height: 765, itemsHeight: 578 },
  { window: { ...tablet, width: 700, height: 375 }, count: 20, hasTitle: true, height: 279, itemsHeight: 130 },
])('an action sheet of $count items fits a window $window.width wide', ({ window, count, hasTitle, height, itemsHeight }) => {
  expect(getActionSheetSize(count, hasTitle, window)).toEqual({ height, itemsHeight });
});
