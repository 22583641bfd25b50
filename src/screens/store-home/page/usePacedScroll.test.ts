import { expect, test, vi } from 'vitest';
import { pacedScroll } from './usePacedScroll';

test('a page is looked at in each frame below the header, and seldom further down', () => {
  vi.useFakeTimers();
  const seen: number[] = [];
  const pace = pacedScroll(offset => seen.push(offset));
  const scroll = (...offsets: number[]) => offsets.forEach(offset => pace.scroll(offset, 99));

  scroll(20, 40, 150, 300, 420);
  expect(seen.splice(0)).toEqual([20, 40, 150]);
  vi.advanceTimersByTime(501);
  expect(seen.splice(0)).toEqual([420]);

  scroll(500, 50);
  vi.advanceTimersByTime(1000);
  expect(seen).toEqual([500, 50]);
  vi.useRealTimers();
});
