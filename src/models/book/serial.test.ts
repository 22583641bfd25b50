/*
 * Checks the wait-for-free offer of a serial with the clock frozen, since progress and remaining
 * time depend on the current time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ResourceSerial } from '#/api/resource-book';
import { getSerial } from './serial';

const NOW = new Date('2026-03-05T12:00:00+09:00');

beforeEach(() => void vi.useFakeTimers({ now: NOW }));

afterEach(() => void vi.useRealTimers());

const inSeconds = (seconds: number) => new Date(NOW.getTime() + seconds * 1000).toISOString();

test('shows the progress of the wait for a free episode', () => {
  const waitFor = (nextAvailableDate?: string) =>
    getSerial({ waitForFree: { intervalHours: 24, nextAvailableDate, rentalVolume: 3 } } as ResourceSerial)!.waitForFree;
  expect(waitFor()).toMatchObject({ progress: 1, remainingTimeText: '지금 3편 무료' });
  // With 6 of 24 hours left, the progress is 1 - 6 / 24 = 0.75.
  expect(waitFor(inSeconds(6 * 3600))).toMatchObject({ intervalHours: 24, progress: 0.75, remainingTimeText: '6시간 남음' });
  expect(getSerial({ serialId: '7' } as ResourceSerial)).toMatchObject({ serialId: '7', waitForFree: null });
  // The interval alone isn't enough: without `rentalVolume`, the offer is dropped but the serial
  // stays.
  expect(getSerial({ waitForFree: { intervalHours: 24 } } as ResourceSerial)!.waitForFree).toBeNull();
  expect(getSerial(null)).toBeUndefined();
});
