/*
 * Checks how a change finds the entries it concerns, by book or series id, and which fields of an
 * entry it replaces.
 */
import { expect, test } from 'vitest';
import type { UserInterestBookEntry } from '#/api/graphql/followed-titles';
import { getTargetBookId, getUpdatedInterestBookItem, isSameSeries } from './items';

const entry = (bookId: string, more: object = {}) =>
  ({
    bookId,
    bookShell: { book: {} },
    lastEnabledAt: '2026-01-01',
    lastRegDate: '2026-01-01',
    title: '가',
    type: 'SINGLE_BOOK',
    ...more,
  }) as UserInterestBookEntry;

test('finds a followed title by its series, and updates its notification setting and new episodes', () => {
  // The series id counts only with `isUseSeries`, and the book id stands in if it is missing.
  expect([
    getTargetBookId({ bookId: '1', seriesId: '2' }),
    getTargetBookId({ bookId: '1', isUseSeries: true, seriesId: '2' }),
    getTargetBookId({ bookId: '1', isUseSeries: true }),
  ]).toEqual(['1', '2', '1']);
  expect([isSameSeries(entry('1')), isSameSeries(entry('1', { bookShell: { book: { series: { id: '2' } } } }), '2')]).toEqual([
    false,
    true,
  ]);
  const followed = entry('1', { isNotificationOn: false, newReleaseCount: 3 });
  // The change has no `newReleaseCount` key, so the count of 3 stays.
  expect(getUpdatedInterestBookItem(followed, entry('1', { isNotificationOn: true }))).toEqual({ ...followed, isNotificationOn: true });
  // A key that is present with `null` does overwrite the count.
  expect(getUpdatedInterestBookItem(followed, entry('1', { newReleaseCount: null })).newReleaseCount).toBeNull();
});
