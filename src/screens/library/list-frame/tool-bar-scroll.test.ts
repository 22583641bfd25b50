/*
 * Feeds series of scroll positions through the tool bar's reducer and compares the final offset,
 * then checks the index of the top line.
 */
import { expect, test } from 'vitest';
import { getViewableIndex, INITIAL_TOOL_BAR_SCROLL, scrollToolBar, ToolBarOffset } from './tool-bar-scroll';

const { Hidden, Shown } = ToolBarOffset;
/**
 * Leaves out `from` and includes `to`, so joined runs don't repeat a position.
 */
const steps = (from: number, to: number, by: number) =>
  Array.from({ length: Math.abs(to - from) / by }, (_, index) => from + Math.sign(to - from) * by * (index + 1));
const after = (...positions: number[]) => positions.reduce(scrollToolBar, INITIAL_TOOL_BAR_SCROLL).offset;

// In "further back" the reference stands at 270, so the direction turns at 265 and the bar shows
// at 255, over 8 back.
test.each([
  ['a slow start', steps(0, 7, 1), Shown],
  ['into the content', steps(0, 20, 1), Hidden],
  ['a little way back', [...steps(0, 300, 10), 295], Hidden],
  ['further back', [...steps(0, 300, 10), ...steps(300, 200, 5)], Shown],
  ['back and on again', [...steps(0, 300, 10), ...steps(300, 200, 5), ...steps(200, 320, 5)], Hidden],
  ['back in leaps', [500, 1000, 1500, 1300, 1100], Shown],
  ['to the top at once', [300, 0], Shown],
  ['a list without room to scroll', [0, 0, 0], Shown],
])('the tool bar after %s', (_, positions, offset) => {
  expect(after(...positions)).toBe(offset);
});

// A view of 702 holds six lines, which gives 20 - 6 = 14 and 3 - 6 = -3.
test('the index of the top line is one that the list can scroll to', () => {
  expect([getViewableIndex(240, 20, 702), getViewableIndex(9999, 20, 702), getViewableIndex(0, 3, 702)]).toEqual([2, 14, -3]);
});
