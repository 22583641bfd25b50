import { expect, test } from 'vitest';
import { alignStart, getContentWidth, showSubTab } from './strip-targets';

const widths = [60, 60, 80, 60, 60];
const contentWidth = getContentWidth(widths, 8);

test.each([
  ['the first label', 0, 200, 0],
  ['a label to the start', 1, 200, 60],
  ['as far as the strip reaches', 4, 200, 128],
  ['nowhere where all labels fit', 4, 400, 0],
])('a strip of genres or tabs shows %s', (_, index, visibleWidth, target) => {
  expect(alignStart(widths, index, contentWidth, visibleWidth)).toBe(target);
});

test.each([
  ['stays for one in view', 1, 0, 0, false, undefined],
  ['goes on to one beyond its end, and lets the next peep out', 3, 2, 0, false, 96],
  ['brings one out of the faded end', 2, 1, 0, false, 36],
  ['goes back to one before its start', 1, 3, 96, false, 60],
  ['follows a swipe even to one in view', 2, 1, 20, true, 36],
  ['ends with the last one', 4, 3, 0, true, 128],
])('the strip of sub-tabs %s', (_, index, from, offset, isFollowed, target) => {
  expect(showSubTab({ contentWidth, offset, visibleWidth: 200, widths }, index, from, isFollowed)).toBe(target);
});
