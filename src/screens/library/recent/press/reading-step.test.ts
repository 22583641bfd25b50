/*
 * Checks which step follows a press on a read record, and which order is made when the book has to
 * be paid for. Small builders supply a book, its ownership and its state on the phone, and the
 * tables vary one or two of these per row. The first table runs the record state and the readable
 * book together, as both derive from the same book and ownership. The later tests fix the state to
 * one without an explanation, so that the download or the prices decide.
 */
import { expect, test } from 'vitest';
import type { ExtendedOwnershipType } from '#/api/graphql/enums';
import type { DownloadState } from '#/bridges/host-contract';
import type { LibraryBook } from '#/models/library/library-book';
import { getReadRecordState } from '#/models/library/recently-read/record-state';
import { getReadingStep, toPurchaseRequest, toReadableBook } from './reading-step';

/**
 * The full price stays at 1000, so a selling price of 0 stands for a book that is free at the
 * moment.
 */
const price = (sellingPrice: number) => ({ fullPrice: 1000, sellingPrice });
/**
 * The cast hides that only these fields exist: code that starts to read another one gets undefined
 * here.
 */
const book = (traits: Partial<LibraryBook> = {}) =>
  ({
    bookId: '1',
    isAdultOnly: false,
    isDavavezizi: false,
    isOpened: true,
    isStreamingAvailable: false,
    priceInfo: { purchase: price(1000), rental: price(300) },
    ...traits,
  }) as LibraryBook;

/**
 * Without an ownership the field stays undefined. Given values are spread last, so they replace
 * the null dates.
 */
const latest = (type: ExtendedOwnershipType, ownership?: { type: string; expirationDate?: string }) => ({
  bookId: '1',
  ownership: ownership && { bookId: '1', expirationDate: null, purchaseDate: null, ...ownership },
  recentReadDisplayText: '',
  type,
});
const bought = latest('VALID', { type: 'purchase' });
/**
 * The date is far ahead because the result depends on the day on which the test runs.
 */
const rented = latest('VALID', { type: 'rental', expirationDate: '2999-12-31' });
const ranOut = latest('RENT_EXPIRED');
const lent = latest('VALID', { type: 'davavezizi' });

/**
 * A null state means that there is no download task, which is separate from whether the file is on
 * the phone.
 */
const onPhone = (state: DownloadState | null, isDownloaded = false) => ({
  id: '1',
  downloadTask: state && { progress: 0, state },
  isDownloaded,
  isStreamingAvailable: false,
});
const here = onPhone(null, true);
const adult = book({ isAdultOnly: true });
const unsold = book({ isOpened: false });

// An explanation comes before the download state: a deleted book is explained even though its file
// is here. The rental from 2020 is still marked VALID, yet leads to a purchase, so its date counts
// as well. A book that is no longer sold stays readable for its buyer and is explained only after
// a rental has run out.
test.each([
  ['bought, on the phone', book(), bought, here, 'Open'],
  ['bought, not on the phone', book(), bought, null, 'Download'],
  ['bought, its download stopped', book(), bought, onPhone('stopped'), 'Download'],
  ['bought, its download failed', book(), bought, onPhone('failed'), 'Download'],
  ['bought, its download about to start', book(), bought, onPhone('pending'), 'WaitForDownload'],
  ['bought, downloading, readable meanwhile', book({ isStreamingAvailable: true }), bought, onPhone('downloading'), 'Open'],
  ['rented', book(), rented, here, 'Open'],
  ['rental run out', book(), ranOut, here, 'Purchase'],
  ['rental run out since the store answered', book(), latest('VALID', { type: 'rental', expirationDate: '2020-01-01' }), here, 'Purchase'],
  ['lent by the subscription', book({ isDavavezizi: true }), lent, here, 'Open'],
  ['subscription ended', book({ isDavavezizi: true }), latest('SELECT_SUBSCRIPTION_ENDED'), here, 'OfferInPlaceOfSelect'],
  ['subscription service closed', book(), latest('SELECT_SERVICE_ENDED'), here, 'ExplainLostSelect'],
  ['given back to the subscription', book({ isDavavezizi: true }), latest('MY_SELECT_DELETED'), here, 'ExplainLostSelect'],
  ['no longer sold, bought', unsold, bought, null, 'Download'],
  ['no longer sold, rental run out', unsold, ranOut, here, 'ExplainNotForSale'],
  ['deleted for good', book(), latest('HARD_DELETED'), here, 'ExplainDeletion'],
  ['never owned', book(), null, here, 'ExplainDeletion'],
  ['for adults, bought', adult, bought, here, 'Open'],
  ['for adults, rental run out', adult, ranOut, here, 'PurchaseAsAdult'],
])('a press on a book: %s', (_, pressed, ownership, downloadedItem, step) => {
  expect(getReadingStep(getReadRecordState(pressed, ownership), toReadableBook(pressed, ownership, downloadedItem))).toBe(step);
});

// Here the button showed a download when it was pressed. A pending one is then cancelled, while
// the table above waits for it. One that has failed in the meantime starts again.
test.each([
  ['downloading', 'CancelDownload'],
  ['waiting', 'CancelDownload'],
  ['pending', 'CancelDownload'],
  ['failed', 'Download'],
] as const)('a press on a shown download that is %s', (state, step) => {
  expect(getReadingStep('OPEN_VIEWER', toReadableBook(book(), bought, onPhone(state)), true)).toBe(step);
});

// The display can lag behind the phone: the flag still says download, but there is no task left to
// cancel.
test('a press on a download that has just ended opens the book', () => {
  expect(getReadingStep('OPEN_VIEWER', toReadableBook(book(), bought, here), true)).toBe('Open');
});

// A rental is ordered wherever there is a rental price, even if the purchase is free. The free
// order type follows the price that is 0, so the two can differ, as in the last row.
test.each([
  ['sold and rented', price(1000), price(300), 'rental', undefined],
  ['sold alone', price(1000), null, 'purchase', undefined],
  ['free to rent', price(1000), price(0), 'rental', 'rental'],
  ['free to keep', price(0), price(300), 'rental', 'purchase'],
])('the order of a book that is %s', (_, purchase, rental, orderType, freeOrderType) => {
  // Ownership and download are null because the order depends on the prices alone.
  const readable = toReadableBook(book({ priceInfo: { purchase, rental } }), null, null);
  expect(toPurchaseRequest(readable, 'recent', 'library')).toMatchObject({ bookIds: ['1'], freeOrderType, orderType });
});
