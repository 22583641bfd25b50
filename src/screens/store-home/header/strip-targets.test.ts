import { expect, test } from 'vitest';
import { alignStart, getContentWidth, showSubTab } from './strip-targets';

const widths = [60, 60, 80, 60, 60];
const contentWidth = getContentWidth(widths, 8);

test.each([
  ['stays at 0 for the first label', 0, 200, 0],
  ['puts a label at the start', 1, 200, 60],
  ['stops at the end of the strip', 4, 200, 128],
  ['stays at 0 if all labels fit', 4, 400, 0],
])('the scroll offset of a strip of genres or tabs %s', (_, index, visibleWidth, target) => {
  expect(alignStart(widths, index, contentWidth, visibleWidth)).toBe(target);
});

test.each([
  ['stays for a label in view', 1, 0, 0, false, undefined],
  ['scrolls to a label beyond its end and shows part of the next', 3, 2, 0, false, 96],
  ['scrolls a label out of the faded end', 2, 1, 0, false, 36],
  ['scrolls back to a label before its start', 1, 3, 96, false, 60],
  ['follows a swipe even to a label in view', 2, 1, 20, true, 36],
  ['stops at the last label', 4, 3, 0, true, 128],
])('the strip of sub-tabs %s', (_, index, from, offset, isFollowed, target) => {
  expect(showSubTab({ contentWidth, offset, visibleWidth: 200, widths }, index, from, isFollowed)).toBe(target);
});
