import { expect, test } from 'vitest';
import { getPickOffsets } from './pick-offsets';

test.each([
  ['on a phone', 3, 319, 375, { maxScrollOffset: 626, snapToOffsets: [313, 638, 963] }],
  ['alone', 1, 343, 375, { maxScrollOffset: 0, snapToOffsets: [349] }],
])('cards rest in the middle of the window: %s', (_, count, cardWidth, windowWidth, offsets) => {
  expect(getPickOffsets(count, cardWidth, windowWidth)).toEqual(offsets);
});
