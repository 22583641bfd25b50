/*
 * Checks two decisions of the library: which host request follows a press on a book, and which
 * variables describe the removal of the selected books. Each case runs `getLibraryRequest` twice,
 * as a press on the item and as a press on its download button, and the selection test feeds the
 * same marks through different select-all states.
 */
import { expect, test } from 'vitest';
import type { DownloadState } from '#/bridges/host-contract';
import { getLibraryRequest } from './library-request';
import { getRemoveLibraryBooksVariables } from './library-tabs';

const owned = { isExpired: false, isPurchased: true, isStreamingAvailable: false };
/**
 * The record's own `isStreamingAvailable` stays false, since `getLibraryRequest` reads that flag
 * from the pressed item. A null `state` gives a record without a download task.
 */
const record = (state: DownloadState | null, isDownloaded = false) => ({
  id: '1',
  isDownloaded,
  isStreamingAvailable: false,
  downloadTask: state && { progress: 0, state },
});

test.each([
  ['a book that is not owned', { ...owned, isPurchased: false }, 'TryPurchase', 'TryPurchase'],
  ['an expired rental on the phone', { ...owned, isExpired: true, downloadedItem: record(null, true) }, 'TryPurchase', 'TryPurchase'],
  ['a book on the phone', { ...owned, downloadedItem: record('completed', true) }, 'TryOpenBook', 'TryOpenBook'],
  ['a failed download', { ...owned, downloadedItem: record('failed') }, 'DownloadBook', 'DownloadBook'],
  ['a waiting download', { ...owned, downloadedItem: record('waiting') }, undefined, 'CancelDownload'],
  [
    'a running download that can already be read',
    { ...owned, isStreamingAvailable: true, downloadedItem: record('downloading') },
    'TryOpenBook',
    'CancelDownload',
  ],
  [
    'a pending download that can be read once it runs',
    { ...owned, isStreamingAvailable: true, downloadedItem: record('pending') },
    undefined,
    'CancelDownload',
  ],
] as const)('returns the requests for a press on %s and on its download button', (_, item, onItem, onButton) => {
  expect(getLibraryRequest(item)).toBe(onItem);
  expect(getLibraryRequest(item, true)).toBe(onButton);
});

test('after selecting all, the marked books are the ones to keep', () => {
  // A false mark has to count like a missing one, so only `a` and `c` reach `bookIds`.
  const selectedItems = { a: true, b: false, c: true };
  const optionOf = (isAll: boolean, selectedCount: number) =>
    getRemoveLibraryBooksVariables({ isAll, selectedCount, selectedItems: selectedCount ? selectedItems : {} }, [7]);
  expect(optionOf(false, 2)).toEqual({ bookIds: ['a', 'c'], categoryIncludes: [7], option: 'INCLUDE' });
  expect(optionOf(true, 2)).toEqual({ bookIds: ['a', 'c'], categoryIncludes: [7], option: 'EXCLUDE' });
  expect(optionOf(true, 0)).toEqual({ bookIds: [], categoryIncludes: [7], option: 'ALL' });
  const listed = ['a', 'b', 'c', 'd'];
  // With the listed ids given, select-all becomes an explicit list: `a` and `c` are kept, which
  // leaves `b` and `d` to include.
  const named = getRemoveLibraryBooksVariables({ isAll: true, selectedCount: 2, selectedItems }, [], listed);
  expect(named).toEqual({ bookIds: ['b', 'd'], categoryIncludes: [], option: 'INCLUDE' });
});
