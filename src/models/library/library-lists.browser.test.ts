/*
 * Covers the two library lists, followed titles and recently read books, from loading to editing.
 * Some tests run the hooks against the test host, where requests can be counted and answers
 * replaced, and wait for the rendered state to change. The others pass small hand-built entries to
 * the functions that sort, merge and label records. State goes from one step to the next within a
 * test, so the order of the steps matters there, while the host is reset between tests.
 */
import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { fetcher } from '#/api/GraphQLApi';
import {
  RecentReadRecordByBookIdDocument,
  type RecentReadRecordByBookIdQuery,
  useInfiniteRecentReadQuery,
  useInfiniteUserInterestBookQuery,
  type UserInterestBookEntry,
  UserInterestBookOrderFilter,
} from '#/api/graphql';
import { LibraryBridge, type SyncedBook } from '#/bridges/LibraryBridge';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import {
  buildInterestContentsWithLibraryBook,
  getTargetBookId,
  getUpdatedInterestBookItem,
  type InterestContentsWithLibraryBook,
  isSameSeries,
} from './followed-titles/items';
import { sortItems } from './followed-titles/orders';
import {
  buildRenewInterestBooks,
  getNewData,
  INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES as FIRST_PAGE,
  parseUserInterestBookQueryData,
} from './followed-titles/pages';
import { useResetInterestContents } from './followed-titles/useResetInterestContents';
import { buildRecentRecordWithLibraryBook, getProgressText, getReadRatio, type LatestOwnership } from './recently-read/items';
import { getOwnershipLabel, getReadRecordState, getRecentRecordLandingType } from './recently-read/record-state';
import { buildRenewRecentBooks, getRemoveRecentReadVariables, getUpdateRecentBooksInfo } from './recently-read/renewal';
import { useLoadRecentRead } from './recently-read/useLoadRecentRead';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

/**
 * Entries are alike except for their id unless `more` says otherwise, so a test names just the
 * fields that matter to it. The cast allows the fields left out here.
 */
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

test('followed titles load in pages, and a changed list is cut into the same pages', async () => {
  const client = createQueryClient();
  const view = await runHook(client, () => {
    const { data, fetchNextPage } = useInfiniteUserInterestBookQuery(FIRST_PAGE, {
      // Offers a next page without end, so the test itself decides how many to load. After one
      // page the offset is 1 * 10.
      getNextPageParam: (_, pages) => ({ pagination: { limit: 10, offset: pages.length * 10 } }),
    });
    return { data, fetchNextPage };
  });
  await vi.waitUntil(() => view.current.data);
  await view.current.fetchNextPage();
  await vi.waitUntil(() => view.current.data!.pages.length === 2);

  // Joining the pages and cutting them again must be a round trip, or an edit of the list would
  // shift the books between pages.
  const { items, totalItemCount } = parseUserInterestBookQueryData(view.current.data!.pages);
  expect(new Set(items.map(item => item.bookId)).size).toBe(items.length);
  expect(items.length).toBeGreaterThan(10);
  const data = getNewData({ initialVariables: FIRST_PAGE, newItems: items, totalItemCount });
  // `getNewData` writes one total into each page, so this also needs the loaded pages to agree on
  // `totalItemCount`.
  expect(data.pages).toEqual(view.current.data!.pages);
  expect(data.pageParams).toEqual([undefined, { ...FIRST_PAGE, pagination: { limit: 10, offset: 10 } }]);

  const [shown] = items.map(buildInterestContentsWithLibraryBook);
  expect(shown!.book).toMatchObject({
    bookId: items[0]!.bookShell.book.id,
    displayCoverUrl: expect.stringContaining('xxlarge'),
    isStreamingAvailable: false,
  });
});

test('orders break ties by the number of the book', () => {
  const ids = (order: string, ...entries: UserInterestBookEntry[]) => sortItems(order, entries).map(item => item.bookId);
  // Differs from the default entry in both the date of following and the title, so it serves two
  // of the orders below.
  const late = { lastEnabledAt: '2026-02-01T00:00:00+09:00', title: '나' };
  const { RegDate, Title, Update } = UserInterestBookOrderFilter;
  // 30 leads by its later date. 9 comes before 10 because ids are compared as numbers, while as
  // strings '10' would be first.
  expect(ids(Update, entry('10'), entry('9'), entry('30', { lastRegDate: '2026-01-02' }))).toEqual(['30', '9', '10']);
  expect(ids(RegDate, entry('10'), entry('9'), entry('30', late))).toEqual(['30', '9', '10']);
  // Book 1 has the lowest number but comes last, as its title '나' sorts after '가'. The number
  // matters only for equal titles.
  expect(ids(Title, entry('1', late), entry('10'), entry('9'))).toEqual(['9', '10', '1']);
});

test('a followed title is found and changed as its series', () => {
  // The series is the target only if `isUseSeries` is set and there is a series id. Otherwise the
  // book itself is.
  expect([
    getTargetBookId({ bookId: '1', seriesId: '2' }),
    getTargetBookId({ bookId: '1', isUseSeries: true, seriesId: '2' }),
    getTargetBookId({ bookId: '1', isUseSeries: true }),
  ]).toEqual(['1', '2', '1']);
  // Two missing series ids must not count as the same series, or all single books would match each
  // other.
  expect([isSameSeries(entry('1')), isSameSeries(entry('1', { bookShell: { book: { series: { id: '2' } } } }), '2')]).toEqual([
    false,
    true,
  ]);
  const followed = entry('1', { isNotificationOn: false, newReleaseCount: 3 });
  // The second entry has no `newReleaseCount`, so the followed one keeps its 3.
  expect(getUpdatedInterestBookItem(followed, entry('1', { isNotificationOn: true }))).toEqual({ ...followed, isNotificationOn: true });
  // An explicit null is a value and replaces the 3, unlike a field that is absent.
  expect(getUpdatedInterestBookItem(followed, entry('1', { newReleaseCount: null })).newReleaseCount).toBeNull();
});

test('an edited list only grows: pages that repeat a book neither move nor change it', () => {
  // `renewed` has the id of `b` but another title, which tells the edited entry from the loaded
  // one.
  const [a, b, renewed] = [
    { bookId: 'a', title: '' },
    { bookId: 'b', title: '' },
    { bookId: 'b', title: '새' },
  ] as InterestContentsWithLibraryBook[];
  // The map of known books is empty, so the list starts anew and `b` from the previous list is
  // dropped.
  const first = buildRenewInterestBooks({ books: [a!], prevBooksMap: new Map(), prevInterestBooks: [b!] });
  expect(first.newInterestBooks).toEqual([a]);
  // The page repeats `a` with a new title, but `a` keeps its index 0 and its old title. `b` is
  // new, goes to index 1 and is taken from the map of updated books.
  const second = buildRenewInterestBooks({
    books: [b!, { ...a!, title: '새' }],
    prevBooksMap: first.newInterestBooksMap,
    prevInterestBooks: first.newInterestBooks,
    updatedInterestBooksMap: { b: renewed! },
  });
  expect([second.newInterestBooks, [...second.newInterestBooksMap]]).toEqual([
    [a, renewed],
    [
      ['a', 0],
      ['b', 1],
    ],
  ]);
});

test('recently read books load in pages, refresh and start again under another filter', async () => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  const client = createQueryClient();
  // The categories are an argument of the hook so that `view.show` can change the filter later on.
  const view = await runHook(
    client,
    (categoryIncludes: number[]) => useLoadRecentRead({ categoryIncludes, screenName: 'library' }),
    [] as number[],
  );
  await vi.waitUntil(() => view.current.data.length);
  const { itemCount, listKey } = view.current;
  // The total has to exceed the first 10 books, or the loop below would end without loading a
  // page.
  expect([view.current.data.length, itemCount > 10, listKey > 0]).toEqual([10, true, true]);

  while (view.current.data.length < itemCount) {
    const { length } = view.current.data;
    view.current.onEndReached();
    // Waits for the list to grow before asking again. The length is read before the call, since
    // the view changes while the page loads.
    await vi.waitUntil(() => view.current.data.length > length);
  }
  // All books are loaded, so reaching the end again starts no request and keeps the list's key.
  view.current.onEndReached();
  expect([view.current.isFetching, view.current.listKey]).toEqual([false, listKey]);

  // Clears the log so that the count below covers just the refresh. It must be one request,
  // although several pages had been loaded.
  await host.store.clearRequests();
  view.current.onPrepareRefresh();
  // The refresh has two steps, and the second is called only once the first shows in the state.
  await vi.waitUntil(() => view.current.isRefreshing);
  view.current.onRefresh();
  await vi.waitUntil(() => !view.current.isRefreshing);
  expect([view.current.data.length, view.current.listKey > listKey]).toEqual([10, true]);
  expect(await host.store.requests()).toHaveLength(1);
  // The parameters are the fourth argument of `logEvent`. Each load gives a pair of its offset and
  // whether the user pulled to refresh.
  const loads = logEvent.mock.calls.map(([, , , params]) => [params!.offset, params!.isPullToRefresh]);
  expect([loads[0], loads[1], loads.at(-1)]).toEqual([
    [0, false],
    [10, false],
    [0, true],
  ]);

  const all = view.current.data;
  const category = 999_999;
  // The empty answer takes 150 ms, which leaves time to see the state between the two filters, and
  // it applies to one request only.
  await host.store.answer(
    { service: 'graphql', path: 'RecentRead' },
    { body: { data: { recentRead: { items: [], totalItemCount: 0 } } }, delay: 150, times: 1 },
  );
  view.show([category]);
  await vi.waitUntil(() => view.current.isFetching);
  // The books of the old filter stay on screen until the new answer arrives, so the list doesn't
  // flash empty.
  expect(view.current.data).toEqual(all);
  await vi.waitUntil(() => !view.current.isFetching);
  expect(view.current.data).toEqual([]);
  // One query left in the cache means that the list of the former filter has been dropped.
  expect(client.getQueryCache().findAll({ queryKey: useInfiniteRecentReadQuery.getKey() })).toHaveLength(1);
});

test('a page that fails leaves the others in place', async () => {
  const view = await runHook(createQueryClient(), () => useLoadRecentRead({ categoryIncludes: [], screenName: 'library' }));
  await vi.waitUntil(() => view.current.data.length);
  // The failing answer is set after the first page has loaded, so it hits only the second one.
  await host.store.answer({ service: 'graphql', path: 'RecentRead' }, { status: 500 });
  view.current.onEndReached();
  await vi.waitUntil(() => view.current.isError);
  expect([view.current.data.length, view.current.isRefreshing]).toEqual([10, false]);
});

test('a book closed in the reader renews its entry', async () => {
  const view = await runHook(createQueryClient(), () => useLoadRecentRead({ categoryIncludes: [], screenName: 'library' }));
  await vi.waitUntil(() => view.current.data.length);
  // An empty map and list make this a fresh build, whose map gives the index of each book.
  const { newRecentBooks, newRecentBooksMap } = buildRenewRecentBooks({
    books: view.current.data,
    prevBooksMap: new Map(),
    prevRecentBooks: [],
  });
  // The last entry has an index above 0, so a lookup that wrongly gives the first place would fail
  // below.
  const last = newRecentBooks.at(-1)!;

  // The listener is added before the book opens, since the event could otherwise pass unheard.
  const synced = new Promise<SyncedBook>(resolve => LibraryBridge.addReadingProgressSyncCompletedEventListener(resolve));
  // The book closes as soon as it opens, which is enough to make the reading progress sync.
  LibraryBridge.addBookOpenEventListener(LibraryBridge.closeBook);
  LibraryBridge.tryOpenBook(last.bookId, 'test');
  const lastClosedBook = await synced;
  const answer = await fetcher<RecentReadRecordByBookIdQuery>(RecentReadRecordByBookIdDocument, { bookId: lastClosedBook.id })();
  const renewed = buildRecentRecordWithLibraryBook(answer.recentReadRecordByBookId!);
  // A later reading time shows that the record was fetched after the sync and isn't the one
  // already in the list.
  expect(new Date(renewed.readAt).getTime()).toBeGreaterThan(new Date(last.readAt).getTime());
  const info = getUpdateRecentBooksInfo({ lastClosedBook, readRecordType: renewed.type, recentBooksMap: newRecentBooksMap });
  // The record's type decides whether the series or the book is found, so the larger of both
  // indexes is compared.
  expect([info.renewRecentBookType, Math.max(info.seriesTargetIndex, info.singleTargetIndex)]).toEqual([
    'DEFAULT',
    newRecentBooks.length - 1,
  ]);
});

// A series record looks for its series in the list and a single book for its own id. With neither
// 'x' nor 'y' listed, the update is skipped. It is also skipped for the single book 'x', even
// though its series is listed.
test.each([
  [{ id: 'x', seriesId: 'y' }, 'SERIES', 'SKIP_UPDATE'],
  [{ id: 'book', seriesId: 'series' }, 'SINGLE_BOOK', 'UPDATE_BY_BOOK_ID'],
  [{ id: 'book', seriesId: 'series' }, 'SERIES', 'DEFAULT'],
  [{ id: 'book', seriesId: 'book' }, 'SINGLE_BOOK', 'UPDATE_BY_SERIES_ID'],
  [{ id: 'x', seriesId: 'series' }, 'SINGLE_BOOK', 'SKIP_UPDATE'],
  [{ id: 'x', seriesId: 'series' }, 'SERIES', 'DEFAULT'],
  [{ id: 'book' }, 'SINGLE_BOOK', 'DEFAULT'],
] as const)('closing %o with a renewed %s record: %s', (lastClosedBook, readRecordType, expected) => {
  // Holds one key for a series and one for a book, so each case can hit either, both or neither.
  const recentBooksMap = new Map([
    ['series', 0],
    ['book', 1],
  ]);
  expect(getUpdateRecentBooksInfo({ lastClosedBook, readRecordType, recentBooksMap }).renewRecentBookType).toBe(expected);
});

const latest = (type: LatestOwnership['type'], ownership?: LatestOwnership['ownership']) => ({
  bookId: '1',
  ownership,
  recentReadDisplayText: '대여 만료',
  type,
});
/**
 * The expiration date is in the past. It ends a rental even if the record says VALID, whereas a
 * purchase with the same date still opens.
 */
const expired = { bookId: '1', expirationDate: '2020-01-01', purchaseDate: null, type: 'rental' };
// The first value is `isOpened`. A VALID record opens with it on or off, so what stops the reader
// here is the ownership.
test.each([
  [true, undefined, 'HARD_DELETED'],
  [true, latest('HARD_DELETED'), 'HARD_DELETED'],
  [true, latest('VALID'), 'OPEN_VIEWER'],
  [false, latest('VALID', expired), 'NOT_FOR_SALE'],
  [false, latest('VALID', { ...expired, type: 'purchase' }), 'OPEN_VIEWER'],
  [false, latest('RENT_EXPIRED'), 'NOT_FOR_SALE'],
  [false, latest('SELECT_SUBSCRIPTION_ENDED'), 'EXPIRED_SELECT'],
  [true, latest('MY_SELECT_DELETED'), 'UNAVAILABLE_SELECT'],
])('a tap on a record, on sale: %s, %o: %s', (isOpened, ownership, expected) => {
  expect(getReadRecordState({ isDavavezizi: false, isOpened }, ownership)).toBe(expected);
});

test('texts and choices of a record', () => {
  // 3 of 7 pages is 42.8 percent and gives 42, so the ratio is rounded down. 8 of 7 is capped at
  // 100, and a total of null gives 0 instead of dividing by it.
  expect(
    [
      [3, 7],
      [8, 7],
      [0, 7],
      [7, null],
    ].map(([currentPage, totalPage]) => getReadRatio({ currentPage: currentPage!, totalPage: totalPage! })),
  ).toEqual([42, 100, 0, 0]);
  // Only a series with a text shows that text. An empty text or a single book falls back to the
  // percentage.
  expect([getProgressText('SERIES', '', 42), getProgressText('SERIES', '3화', 42), getProgressText('SINGLE_BOOK', '3화', 42)]).toEqual([
    '42%',
    '3화',
    '42%',
  ]);
  // A false first argument leads to the contents home. With a true one, the second argument
  // decides between the other two.
  expect([
    getRecentRecordLandingType(false, true),
    getRecentRecordLandingType(true, true),
    getRecentRecordLandingType(true, false),
  ]).toEqual(['CONTENTS_HOME', 'DAVAVEZIZI', 'EXPIRED_SELECT']);
  expect([getOwnershipLabel(latest('RENT_EXPIRED')).themeColor.light, getOwnershipLabel(null)]).toEqual([
    '#dc3232',
    expect.objectContaining({ label: '' }),
  ]);
  // With `isAll` set, the ids marked true are exceptions to keep, hence EXCLUDE. Without
  // exceptions the option is ALL, and an id marked false is left out.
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

test('entering the library drops lists in the order of updates, a change of user all of them', async () => {
  const client = createQueryClient();
  const view = await runHook(client, useResetInterestContents);
  // The two keys differ in their order only, so the order alone explains why one list stays after
  // the first removal.
  const keys = (['UPDATE', 'TITLE'] as const).map(orderFilter =>
    useInfiniteUserInterestBookQuery.getKey({ ...FIRST_PAGE, categoryIncludes: [7], orderFilter }),
  );
  for (const key of keys) client.setQueryData(key, {});
  view.current.removeInterestContentsQueries();
  expect(keys.map(key => client.getQueryData(key))).toEqual([undefined, {}]);
  view.current.resetInterestContentsData();
  // The list sorted by title had outlived the first removal, so its absence here is the work of
  // the full reset.
  expect(keys.map(key => client.getQueryData(key))).toEqual([undefined, undefined]);
});
