/*
 * Checks with fake timers which offsets `pacedScroll` passes to `see` and `draw`, and when.
 */
import { expect, test, vi } from 'vitest';
import { pacedScroll } from './usePacedScroll';

test('scroll events are handled at once near the top, and rarely further down', () => {
  vi.useFakeTimers();
  const seen: number[] = [];
  const pace = pacedScroll(offset => seen.push(offset), vi.fn());
  const scroll = (...offsets: number[]) => offsets.forEach(offset => pace.scroll(offset, 99));

  // With a header depth of 99, 150 is the first offset beyond it and is seen at once. 300 is
  // dropped because 420 cancels its timer.
  scroll(20, 40, 150, 300, 420);
  expect(seen.splice(0)).toEqual([20, 40, 150]);
  vi.advanceTimersByTime(501);
  expect(seen.splice(0)).toEqual([420]);

  scroll(500, 50);
  vi.advanceTimersByTime(1000);
  expect(seen).toEqual([500, 50]);
  vi.useRealTimers();
});

test('sections are rendered during a fling and at its end', () => {
  vi.useFakeTimers();
  const drawn: number[] = [];
  const pace = pacedScroll(vi.fn(), offset => drawn.push(offset));
  // Offset 300 is still seen, so strides count from there: 300 + 1200 = 1500, then 2700.
  for (let offset = 0; offset <= 3000; offset += 300) pace.scroll(offset, 99);
  expect(drawn.splice(0)).toEqual([1500, 2700]);
  vi.advanceTimersByTime(150);
  expect(drawn).toEqual([3000]);
  vi.useRealTimers();
});
