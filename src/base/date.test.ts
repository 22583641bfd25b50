import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import * as dates from './date';

const { TimeFormat } = dates;

beforeAll(() => void vi.useFakeTimers({ now: new Date(2026, 2, 5, 9, 7, 3) }));
afterAll(() => void vi.useRealTimers());

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000);

test('formats dates for analytics and for users, and an invalid date as an empty text', () => {
  expect(dates.getShortDateString()).toBe('2026-03-05');
  expect(dates.getDateTimeString()).toBe('2026-03-05 09:07:03');
  expect(dates.getDisplayShortDateString('2025-12-31T12:00:00')).toBe('2025.12.31');
  expect(dates.getDisplayShortDateTimeString('2025-12-31T12:05:00')).toBe('2025.12.31 12:05');
  expect(dates.getDisplayShortDateTimeString('someday')).toBe('');
  expect(TimeFormat.remainTimeText('someday')).toBe('');
});

test('shows the time left in its two largest units, or in the largest alone', () => {
  const rows: [minutes: number, text: string, label: string][] = [
    [2 * 24 * 60 + 3 * 60 + 20, '2일 3시간 남음', '2일 남음'],
    [24 * 60 + 20, '1일 남음', '1일 남음'],
    [61, '1시간 1분 남음', '1시간 남음'],
    [0.2, '1분 남음', '1분 남음'],
    [-5, '0분 남음', '0분 남음'],
  ];
  for (const [minutes, text, label] of rows) {
    expect(TimeFormat.remainTimeText(inMinutes(minutes))).toBe(text);
    expect(TimeFormat.remainTimeText(inMinutes(minutes), true)).toBe(label);
  }
  expect([0, 5, 24, 36].map(TimeFormat.convertHourToDayHourText)).toEqual(['0시간', '5시간', '1일', '1일 12시간']);
});

test('keeps the remaining share of a waiting time between 0 and 1', () => {
  expect([-10, 18 * 60, 90 * 60].map(minutes => TimeFormat.remainTimeDecimal(inMinutes(minutes), 24))).toEqual([0, 0.75, 1]);
});
