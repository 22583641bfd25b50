import { expect, test } from 'vitest';
import { placeBubble } from './bubble';

test('the bubble is as wide as each label, but never narrower than its round ends', () => {
  const toPixel = (length: number) => Math.round(length * 3) / 3;
  expect(placeBubble([40, 60, 10], toPixel)).toEqual({
    left: [1, 59, 137],
    middle: [29, 97, 150],
    right: [43, 121, 149],
    stretch: [30, 50, 6],
  });
});
