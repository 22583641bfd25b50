import { expect, test } from 'vitest';
import {
  canMove,
  getDraggedHeight,
  getHandleDelta,
  getStateHeights,
  readContentsTouch,
  readScrollEnd,
  ScreenState,
} from './sheet-gestures';
import { getBottomSheetSize, getTabPageMinHeight } from './sheet-size';

const { NONE, HALF, FULL } = ScreenState;

test('only a fully raised sheet closes without force', () => {
  expect([canMove(HALF, NONE), canMove(HALF, NONE, true), canMove(FULL, NONE), canMove(NONE, HALF)]).toEqual([false, true, true, true]);
});

const place = { windowHeight: 800, topInset: 44, startPosition: 400 };
test.each([
  { name: 'up', state: HALF, to: 110, raised: 700 },
  { name: 'up past the top inset', state: HALF, to: 10, raised: 756 },
  { name: 'down', state: HALF, to: 411, raised: 399 },
  { name: 'down past the window', state: HALF, to: 900, raised: 0 },
  { name: 'up when it is fully raised', state: FULL, to: 300, raised: 756 },
])('the sheet follows its handle when dragged $name', ({ state, to, raised }) => {
  const heights = getStateHeights(place);
  expect(getDraggedHeight(heights, state, getHandleDelta(410, to, place))).toBe(raised);
});

test.each([
  { by: [9, -9], offset: 0, meaning: 'tap' },
  { by: [-30, 29], offset: 0, meaning: 'sideways' },
  { by: [10, -10], offset: 0, meaning: 'expand' },
  { by: [0, 149], offset: 0, meaning: 'vertical' },
  { by: [150, 150], offset: -3, meaning: 'close' },
  { by: [0, 400], offset: 1, meaning: 'vertical' },
])('a touch that moves by $by at scroll offset $offset means: $meaning', ({ by: [x = 0, y = 0], offset, meaning }) => {
  const thresholds = { minimumEndReachedThreshold: 150, minimumScrollThreshold: 10 };
  expect(readContentsTouch({ x: 200, y: 500 }, { x: 200 + x, y: 500 + y }, offset, thresholds)).toBe(meaning);
});

test.each([
  { offset: 1, wasAtTop: true, pull: 0, wish: 'expand' },
  { offset: 0, wasAtTop: true, pull: 0, wish: 'close' },
  { offset: 0, wasAtTop: false, pull: 0, wish: undefined },
  { offset: -149, wasAtTop: true, pull: 150, wish: undefined },
  { offset: -150, wasAtTop: true, pull: 150, wish: 'close' },
])('contents released at $offset (rested at the top: $wasAtTop, pull needed: $pull): $wish', ({ offset, wasAtTop, pull, wish }) => {
  expect(readScrollEnd(offset, wasAtTop, pull)).toBe(wish);
});

const phone = { width: 390, height: 844, insets: { top: 47, bottom: 34 }, isCompactLayout: true };
const tablet = { width: 768, height: 1024, insets: { top: 24, bottom: 20 }, isCompactLayout: false };

test('sheets with tab pages, and the pages themselves, fit the window', () => {
  expect(getBottomSheetSize(phone)).toEqual({ width: 390, height: 797, tabViewHeight: 769, minimumTabViewHeight: 647 });
  const card = { width: 461, height: 531, tabViewHeight: 515, minimumTabViewHeight: 427 };
  expect(getBottomSheetSize(tablet)).toEqual(card);
  expect(getBottomSheetSize({ ...tablet, width: 1024, height: 768 })).toEqual(card);
  // A phone in landscape.
  expect(getBottomSheetSize({ ...tablet, width: 844, height: 390 }).height).toBeLessThan(390);
  const options = [{}, { tabHidden: true }, { minHeight: 700 }, { minHeight: 300 }];
  expect(options.map(option => getTabPageMinHeight(phone, option))).toEqual([672, 720, 672, 300]);
  expect(getTabPageMinHeight(tablet, { minHeight: 300 })).toBeUndefined();
});
