/*
 * Checks that renewing a read record swaps it inside the loaded lists. The first test opens and
 * closes a book through the host, then renews its record while the next page is held back, which
 * covers the wait in `renewRecentRead`. The table test covers `listEntriesOnce` and
 * `replaceRecord` alone, with records reduced to the fields that `getEntryKey` reads, plus
 * `readAt` to tell old from new.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ReadRecord } from '#/api/graphql/recently-read';
import type { SyncedBook } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { listEntriesOnce, renewRecentRead, replaceRecord } from './renewal';
import { useLoadRecentRead } from './useLoadRecentRead';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('closing a book updates its record in place, even while the next page loads', async () => {
  const client = createQueryClient();
  const view = await runHook(client, () => useLoadRecentRead({ categoryIncludes: [] }));
  await expect.poll(() => view.current.books.length).toBeGreaterThan(0);
  const { books } = view.current;
  const last = books.at(-1)!;

  // Both listeners are registered before the book is opened, so neither event can be missed. The
  // second one closes the book as soon as it opens.
  const synced = new Promise<SyncedBook>(resolve => LibraryBridge.addReadingProgressSyncCompletedEventListener(resolve));
  LibraryBridge.addBookOpenEventListener(LibraryBridge.closeBook);
  LibraryBridge.tryOpenBook(last.bookId, 'test');
  const closed = await synced;
  // Holds back one page request, so that the renewal starts while the list is still fetching.
  const release = await host.store.hold({ service: 'graphql', path: 'RecentRead' }, { times: 1 });
  const asked = async () => (await host.store.requests()).map(({ body }) => (body as { operationName?: string } | null)?.operationName);
  void view.current.onEndReached();
  await expect.poll(() => view.current.isFetchingNextPage).toBeTruthy();
  const renewal = renewRecentRead(client, closed.id);
  // The page is released only after the record's own request was sent. Otherwise the page might
  // finish first and the overlap wouldn't be tested.
  await expect.poll(asked).toContain('RecentReadRecordByBookId');
  await release();
  await renewal;

  await expect.poll(() => view.current.books.length).toBeGreaterThan(10);
  // The first page has ten records, so index 9 is the former place of `last`.
  const renewed = view.current.books[9]!;
  expect(new Date(renewed.readAt).getTime()).toBeGreaterThan(new Date(last.readAt).getTime());
  // The other records stay the same objects, so their rows don't render again.
  expect(view.current.books.slice(0, 9).every((record, index) => record === books[index])).toBe(true);
});

const record = (type: ReadRecord['type'], bookId: string, seriesId?: string, readAt = 'old') =>
  ({
    bookId,
    bookShell: { book: { categories: [{ isSeries: Boolean(seriesId) }], id: bookId, series: seriesId ? { id: seriesId } : null } },
    readAt,
    type,
  }) as unknown as ReadRecord;

test.each([
  ['a reloaded episode replaces the entry of its series', record('SERIES', 'e9', 's', 'new'), ['new', 'old']],
  ['a reloaded single book replaces its own entry', record('SINGLE_BOOK', 'b', undefined, 'new'), ['old', 'new']],
  ['a reloaded book without an entry changes nothing', record('SINGLE_BOOK', 'x', undefined, 'new'), ['old', 'old']],
])('%s', (_, renewed, expected) => {
  // Both episodes share the key `s`, so the list has two entries: the series and `b`.
  const listed = listEntriesOnce([record('SERIES', 'e1', 's'), record('SINGLE_BOOK', 'b'), record('SERIES', 'e2', 's')]);
  expect(replaceRecord(listed, renewed).map(({ readAt }) => readAt)).toEqual(expected);
});
