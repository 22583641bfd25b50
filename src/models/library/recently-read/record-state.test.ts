/*
 * Checks how the ownership of a read record decides its state, its landing target and its label.
 * The rows pass through `getOwnershipData` without a mock, so they also depend on its rules for
 * expiry and sale.
 */
import { expect, test } from 'vitest';
import type { LatestOwnership } from './items';
import { getRecentOwnershipLabel, getReadRecordState, getRecentRecordLandingType } from './record-state';

const latest = (type: LatestOwnership['type'], ownership?: LatestOwnership['ownership']) => ({
  bookId: '1',
  ownership,
  recentReadDisplayText: '대여 만료',
  type,
});

/**
 * The date is in the past, so as a rental this ownership has ended. The row that changes the type
 * to `purchase` expects the same date not to matter.
 */
const expired = { bookId: '1', expirationDate: '2020-01-01', purchaseDate: null, type: 'rental' };

test.each([
  [true, undefined, 'HARD_DELETED'],
  [true, latest('HARD_DELETED'), 'HARD_DELETED'],
  [true, latest('VALID'), 'OPEN_VIEWER'],
  [false, latest('VALID', expired), 'NOT_FOR_SALE'],
  [false, latest('VALID', { ...expired, type: 'purchase' }), 'OPEN_VIEWER'],
  [false, latest('RENT_EXPIRED'), 'NOT_FOR_SALE'],
  [false, latest('SELECT_SUBSCRIPTION_ENDED'), 'EXPIRED_SELECT'],
  [true, latest('MY_SELECT_DELETED'), 'UNAVAILABLE_SELECT'],
])('a record with isOpened %s and ownership %o has the state %s', (isOpened, ownership, expected) => {
  expect(getReadRecordState({ isDavavezizi: false, isOpened }, ownership)).toBe(expected);
});

test('a record leads to the book or the subscription, and an ended rental has a red label', () => {
  expect([
    getRecentRecordLandingType(false, true),
    getRecentRecordLandingType(true, true),
    getRecentRecordLandingType(true, false),
  ]).toEqual(['CONTENTS_HOME', 'DAVAVEZIZI', 'EXPIRED_SELECT']);
  // A missing ownership still has to give a label object, with an empty text.
  expect([getRecentOwnershipLabel(latest('RENT_EXPIRED')).themeColor.light, getRecentOwnershipLabel(null)]).toEqual([
    '#dc3232',
    expect.objectContaining({ label: '' }),
  ]);
});
