/*
 * Checks the slot order, the choice of rendered slots and the wrapping of positions with tables of
 * cases.
 */
import { expect, test } from 'vitest';
import { getCarouselSlots, isSlotLoaded, wrapPosition } from './carousel-slots';

const items = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

test.each([
  [0, 0, []],
  [1, 0, [0]],
  [3, 1, [2, 0, 1, 2, 0]],
  [2, 2, [0, 1, 0, 1, 0, 1]],
])('builds the slots of %d items with %d copies on each side', (count, clones, indexes) => {
  expect(getCarouselSlots(items(count), clones)).toEqual(indexes.map(index => ({ id: index, index })));
});

// With two copies per side, slides up to 4 items away are rendered. From item 5, item 0 is 5 away
// both ways, and it sits in slot 2.
test.each([
  [5, [2]],
  [0, [7]],
  [9, [6]],
])('at item %d of ten, all slots except %j are rendered', (page, empty) => {
  const places = Array.from({ length: 14 }, (_, slot) => slot);
  expect(places.filter(slot => !isSlotLoaded(slot, page, { clonesPerSide: 2, itemCount: 10 }))).toEqual(empty);
});

test.each([
  [0, 5, 0],
  [4.4, 5, 4.4],
  [4.6, 5, -0.4],
  [5, 5, 0],
  [-1, 5, 4],
  [-0.4, 5, -0.4],
  [3, 0, 0],
])('position %d in a row of %d items wraps to %d', (position, count, drawn) => {
  // Compared loosely because 4.6 - 5 isn't exactly -0.4 in floating point.
  expect(wrapPosition(position, count)).toBeCloseTo(drawn);
});
