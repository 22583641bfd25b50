/*
 * Checks how ownership facts become flags, and how a record from the host is merged into the rows
 * of a list. The expiry rule reads the clock, so each test runs with the time frozen at `NOW`, and
 * dates are given as seconds before or after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MagicBook } from './magic-book';
import { buildUpdatedProductItem, getOwnershipData } from './ownership';

const NOW = new Date('2026-03-05T12:00:00+09:00');

beforeEach(() => void vi.useFakeTimers({ now: NOW }));

afterEach(() => void vi.useRealTimers());

/**
 * Negative seconds give a date in the past: -1 is 02:59:59 UTC, as `NOW` is 03:00 UTC.
 */
const inSeconds = (seconds: number) => new Date(NOW.getTime() + seconds * 1000).toISOString();

/**
 * Flags of a book that is owned outright. The rows below override what differs from it.
 */
const held = {
  isExpired: false,
  isMarkedAsNewFromServer: false,
  isNotForSale: false,
  isPurchased: true,
  isRented: false,
  isRentedFromDavavezizi: false,
};

test.each([
  ['no data', undefined, { ...held, expirationDate: '', isPurchased: false }],
  ['a purchase never expires', { isOpened: false, ownership: { type: 'purchase', expirationDate: inSeconds(-9) } }, held],
  [
    'a rental at its expiration date',
    { isOpened: false, ownership: { type: 'rental', expirationDate: inSeconds(0) } },
    { ...held, isRented: true },
  ],
  [
    'an expired rental of a book off sale',
    { isOpened: false, ownership: { type: 'rental', expirationDate: inSeconds(-1) } },
    { ...held, isExpired: true, isNotForSale: true, isRented: true },
  ],
  [
    'a rental that has not started',
    { ownership: { type: 'rental', expirationDate: '2999-06-01T00:00:00' } },
    { ...held, isMarkedAsNewFromServer: true, isRented: true },
  ],
  ['an unknown sale state', { isOpened: null }, { ...held, isPurchased: false }],
  ['a book off sale and not owned', { isOpened: false }, { ...held, isNotForSale: true, isPurchased: false }],
  [
    'a book given back to the subscription',
    { extendedOwnershipType: 'MY_SELECT_DELETED' as const },
    { ...held, isPurchased: false, isRented: true, isRentedFromDavavezizi: true },
  ],
])('ownership: %s', (_, facts, expected) => {
  // A partial match: a row that leaves out `expirationDate`, as `held` does, doesn't check it.
  expect(getOwnershipData(facts)).toMatchObject(expected);
});

test('a library record from the host updates the rows of its book', () => {
  const items = [
    { bookId: '1', isOpened: true, isPurchased: false },
    { bookId: '2', isOpened: false, isNotForSale: true, ownership: { bookId: '22', type: 'rental' } },
  ] as Partial<MagicBook>[] as MagicBook[];
  // The id '22' fits the second row through its ownership's book id, not through its own id '2'.
  const record = { id: '22', isDownloaded: true, isStreamingAvailable: false, ownership: { type: 'purchase' } };
  const [first, second] = buildUpdatedProductItem(items, record);
  // Compares identity: a row of another book must come back as the same object, not as a copy.
  expect(first).toBe(items[0]);
  expect(second).toMatchObject({ downloadedItem: record, isNotForSale: false, isPurchased: true, ownership: { type: 'purchase' } });

  // Without a finished download, the row takes the record but not its ownership, so `isPurchased`
  // stays false despite the purchase in the record.
  const waiting = { ...record, id: '1', isDownloaded: false };
  expect(buildUpdatedProductItem(items, waiting)).toEqual([{ ...items[0], downloadedItem: waiting }, items[1]]);
});
