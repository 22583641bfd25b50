import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { fetcher } from '#/api/GraphQLApi';
import { RecentReadRecordByBookIdDocument, type RecentReadRecordByBookIdQuery } from '#/api/graphql';
import { LibraryBridge, type SyncedBook } from '#/bridges/LibraryBridge';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import { buildRecentRecordWithLibraryBook } from './items';
import { buildRenewRecentBooks, getRemoveRecentReadVariables, getUpdateRecentBooksInfo } from './renewal';
import { useLoadRecentRead } from './useLoadRecentRead';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('a book closed in the reader renews its entry', async () => {
  const view = await runHook(createQueryClient(), () => useLoadRecentRead({ categoryIncludes: [], screenName: 'library' }));
  await vi.waitUntil(() => view.current.data.length);
  const { newRecentBooks, newRecentBooksMap } = buildRenewRecentBooks({
    books: view.current.data,
    prevBooksMap: new Map(),
    prevRecentBooks: [],
  });
  const last = newRecentBooks.at(-1)!;

  const synced = new Promise<SyncedBook>(resolve => LibraryBridge.addReadingProgressSyncCompletedEventListener(resolve));
  LibraryBridge.addBookOpenEventListener(LibraryBridge.closeBook);
  LibraryBridge.tryOpenBook(last.bookId, 'test');
  const lastClosedBook = await synced;
  const answer = await fetcher<RecentReadRecordByBookIdQuery>(RecentReadRecordByBookIdDocument, { bookId: lastClosedBook.id })();
  const renewed = buildRecentRecordWithLibraryBook(answer.recentReadRecordByBookId!);
  expect(new Date(renewed.readAt).getTime()).toBeGreaterThan(new Date(last.readAt).getTime());
  const info = getUpdateRecentBooksInfo({ lastClosedBook, readRecordType: renewed.type, recentBooksMap: newRecentBooksMap });
  expect([info.renewRecentBookType, Math.max(info.seriesTargetIndex, info.singleTargetIndex)]).toEqual([
    'DEFAULT',
    newRecentBooks.length - 1,
  ]);
});

test.each([
  [{ id: 'x', seriesId: 'y' }, 'SERIES', 'SKIP_UPDATE'],
  [{ id: 'book', seriesId: 'series' }, 'SINGLE_BOOK', 'UPDATE_BY_BOOK_ID'],
  [{ id: 'book', seriesId: 'series' }, 'SERIES', 'DEFAULT'],
  [{ id: 'book', seriesId: 'book' }, 'SINGLE_BOOK', 'UPDATE_BY_SERIES_ID'],
  [{ id: 'x', seriesId: 'series' }, 'SINGLE_BOOK', 'SKIP_UPDATE'],
  [{ id: 'x', seriesId: 'series' }, 'SERIES', 'DEFAULT'],
  [{ id: 'book' }, 'SINGLE_BOOK', 'DEFAULT'],
] as const)('closing %o with a renewed %s record: %s', (lastClosedBook, readRecordType, expected) => {
  const recentBooksMap = new Map([
    ['series', 0],
    ['book', 1],
  ]);
  expect(getUpdateRecentBooksInfo({ lastClosedBook, readRecordType, recentBooksMap }).renewRecentBookType).toBe(expected);
});

test('a removal names what it takes or what it leaves', () => {
  const selection = { isAll: true, selectedCount: 0, selectedItems: { 1: false } };
  expect([
    getRemoveRecentReadVariables(selection, [5]),
    getRemoveRecentReadVariables({ ...selection, selectedCount: 1, selectedItems: { 1: true, 2: false } }, []),
    getRemoveRecentReadVariables({ isAll: false, selectedCount: 1, selectedItems: { 1: true } }, []),
  ]).toEqual([
    { bookIds: [], categoryIncludes: [5], option: 'ALL' },
    { bookIds: ['1'], categoryIncludes: [], option: 'EXCLUDE' },
    { bookIds: ['1'], categoryIncludes: [], option: 'INCLUDE' },
  ]);
});
