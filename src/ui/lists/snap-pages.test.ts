import { expect, test } from 'vitest';
import { clampPage, getSnapWindow, pageAtOffset, restOffset, snapAfterDrag } from './snap-pages';

const column = (count: number, width: number, view: number) => ({
  snapToOffsets: Array.from({ length: count }, (_, index) => (index + 1) * width),
  maxScrollIndex: count - 1,
  maxScrollOffset: Math.max(0, count * width - view),
});

test('a tenth of a page turns it, by one page however far the finger went', () => {
  const pages = column(10, 140, 140);
  expect([13, 14, 900, -13, -14, -900].map(travel => snapAfterDrag(pages, 4, travel))).toEqual([4, 3, 3, 4, 5, 5]);
  expect(snapAfterDrag(pages, 0, 50)).toBe(0);
  expect(snapAfterDrag(pages, 9, -50)).toBe(9);
});

test('pages that would rest at the end of the list count as one, so that none of them holds up a swipe back', () => {
  const pages = column(10, 140, 360);
  expect(restOffset(pages, 8)).toBe(1040);
  expect(clampPage(pages, 9)).toBe(8);
  expect(restOffset(pages, snapAfterDrag(pages, clampPage(pages, 9), 50))).toBe(980);
});

test.each([0, 140, 980, 1040])('a list that was left at %i comes back there', offset => {
  const pages = column(10, 140, 360);
  expect(restOffset(pages, pageAtOffset(pages, offset))).toBe(offset);
});

test('a carousel holds the page before, those in view and the next ones', () => {
  const counts = { columnCount: 1, itemCount: 20, viewCount: 3, hasHeader: false };
  expect(getSnapWindow(5, 5, counts)).toEqual({ low: 4, high: 9 });
  // At the end the view is full of items of earlier pages.
  expect(getSnapWindow(19, 19, counts).low).toBe(16);
});
