import { expect, test } from 'vitest';
import { clampPage, getSnapWindow, pageAtOffset, restOffset, snapAfterDrag } from './snap-pages';

const column = (count: number, width: number, view: number) => ({
  snapToOffsets: Array.from({ length: count }, (_, index) => (index + 1) * width),
  maxScrollIndex: count - 1,
  maxScrollOffset: Math.max(0, count * width - view),
});

test('a drag over a tenth of the page width or more turns exactly one page', () => {
  const pages = column(10, 140, 140);
  expect([13, 14, 900, -13, -14, -900].map(travel => snapAfterDrag(pages, 4, travel))).toEqual([4, 3, 3, 4, 5, 5]);
  expect(snapAfterDrag(pages, 0, 50)).toBe(0);
  expect(snapAfterDrag(pages, 9, -50)).toBe(9);
});

test('pages that stop at the end of the list count as one, so that a swipe back moves it at once', () => {
  const pages = column(10, 140, 360);
  expect(restOffset(pages, 8)).toBe(1040);
  expect(clampPage(pages, 9)).toBe(8);
  expect(restOffset(pages, snapAfterDrag(pages, clampPage(pages, 9), 50))).toBe(980);
});

test.each([0, 140, 980, 1040])('a list that was left at offset %i is restored to it', offset => {
  const pages = column(10, 140, 360);
  expect(restOffset(pages, pageAtOffset(pages, offset))).toBe(offset);
});

test('a carousel mounts the previous page, the visible ones and the next ones', () => {
  const counts = { columnCount: 1, itemCount: 20, viewCount: 3, hasHeader: false };
  expect(getSnapWindow(5, 5, counts)).toEqual({ low: 4, high: 9 });
  // At the end of the list, items of earlier pages fill the view.
  expect(getSnapWindow(19, 19, counts).low).toBe(16);
});
