/*
 * Runs `useLibraryList` on a screen against the test host's store, once for each of the app's two
 * lists. Each test holds or fails answers by operation name, calls the hook's handlers as the list
 * would, and counts the requests that reach the store. Together they pin down when books stay
 * visible, when `listKey` changes and when no request may be sent. State settles asynchronously,
 * so most checks poll.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { useLoadInterestContents } from '#/models/library/followed-titles/useLoadInterestContents';
import { LibraryTabType } from '#/models/library/library-tabs';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { queryClient } from '#/store/query-client';
import { useQuerySelector } from '#/store/useQuerySelector';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useLibraryList } from './useLibraryList';

const screenName = 'library';

/**
 * The categories are read from the query cache, so a test can change the filter by writing to that
 * cache.
 */
function useRecent() {
  const [categoryIncludes] = useQuerySelector('RecentHomeCategoryIncludes');
  const pages = useLoadRecentRead({ categoryIncludes });
  return useLibraryList({ pages, screenName, target: 'recent_read', type: LibraryTabType.RecentHome });
}
/**
 * Its count comes from the filter, so each successful load also reloads the filter.
 */
function useFollowed() {
  const [categoryIncludes] = useQuerySelector('InterestContentsCategoryIncludes');
  const pages = useLoadInterestContents({ categoryIncludes });
  return useLibraryList({ isCountedByFilter: true, pages, screenName, target: 'interest', type: LibraryTabType.InterestContents });
}

type ScrollEvent = Parameters<ReturnType<typeof useLibraryList>['onMomentumScrollEnd']>[0];

/**
 * Names one list's parts in the store: `categories` is the cache key of its filter choice, while
 * `filter` and `path` are the operations that load the filter and the pages.
 */
interface ListCase {
  categories: 'InterestContentsCategoryIncludes' | 'RecentHomeCategoryIncludes';
  filter: string;
  path: string;
  useList: () => ReturnType<typeof useLibraryList<unknown>>;
}
const LISTS: ListCase[] = [
  { categories: 'RecentHomeCategoryIncludes', filter: 'recentReadFilter', path: 'RecentRead', useList: useRecent },
  { categories: 'InterestContentsCategoryIncludes', filter: 'UserInterestBookFilter', path: 'UserInterestBook', useList: useFollowed },
];

const answer = (path: string, reply: Parameters<typeof host.store.answer>[1]) => host.store.answer({ path, service: 'graphql' }, reply);
/**
 * Matches on the operation name, so requests for the filter or anything else don't disturb the
 * count.
 */
const requestsOf = async (path: string) =>
  (await host.store.requests()).filter(({ body }) => (body as { operationName?: string })?.operationName === path).length;

beforeEach(async () => {
  vi.restoreAllMocks();
  host.reset();
  await host.store.reset();
  await host.user('reader');
});

test.each(LISTS)('$path: loads page by page, and starts over when it is refreshed or filtered', async list => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  // A loaded filter would undo the choice of categories below.
  await answer(list.filter, { status: 500 });
  const view = await runOnScreen(list.useList);
  // A page holds ten books.
  await expect.poll(() => view.current.books.length).toBe(10);
  // More than 20 books guarantee a third page for the steps below. `listKey` starts at 0, so a
  // positive one shows that the first load has settled.
  await expect.poll(() => [view.current.itemCount > 20, view.current.listKey > 0]).toEqual([true, true]);
  const { itemCount, listKey } = view.current;

  // Reaching the end twice requests a single page.
  await host.store.clearRequests();
  await Promise.all([view.current.onEndReached(), view.current.onEndReached()]);
  await expect.poll(() => view.current.books.length).toBe(20);
  expect(await requestsOf(list.path)).toBe(1);
  // Loads the remaining pages one at a time, waiting for each to be rendered before asking for the
  // next.
  while (view.current.books.length < itemCount) {
    const { length } = view.current.books;
    await view.current.onEndReached();
    await expect.poll(() => view.current.books.length).toBeGreaterThan(length);
  }
  await host.store.clearRequests();
  await view.current.onEndReached();
  // At the end nothing is requested, and loading further pages has left the key alone, so the
  // reader was not thrown back to the top.
  expect([view.current.listKey, await requestsOf(list.path)]).toEqual([listKey, 0]);

  // Holds the answer back, so that the state during the refresh can be seen.
  let release = await host.store.hold({ path: list.path });
  const refreshed = view.current.onRefresh();
  await expect.poll(() => view.current.isRefreshing).toBe(true);
  // All old books stay visible during a refresh, and it doesn't count as loading.
  expect([view.current.books.length, view.current.isLoading]).toEqual([itemCount, false]);
  await release();
  await refreshed;
  await expect.poll(() => [view.current.books.length, view.current.isRefreshing]).toEqual([10, false]);
  // However many pages were loaded, a refresh requests only the first and gives the list a new
  // key.
  expect([view.current.listKey > listKey, await requestsOf(list.path)]).toEqual([true, 1]);
  // Reduces each logged load to its offset and pull flag: first page at 0, second at 10, and the
  // refresh at 0 again.
  const loads = logEvent.mock.calls.map(([, , , params]) => [params!.offset, params!.isPullToRefresh]);
  expect([loads[0], loads[1], loads.at(-1)]).toEqual([
    [0, false],
    [10, false],
    [0, true],
  ]);

  // A refresh that is interrupted by another filter shows no error.
  release = await host.store.hold({ path: list.path }, { times: 1 });
  const dropped = view.current.onRefresh();
  await expectHeld();
  await expect.poll(() => view.current.isRefreshing).toBe(true);
  // No book has this category, so the list becomes empty while the refresh of the former filter is
  // still held.
  queryClient.setQueryData([list.categories], [999_999]);
  await expect.poll(() => view.current.books.length).toBe(0);
  await release();
  await dropped;
  await expect.poll(() => [view.current.books.length, view.current.isRefreshing, view.current.isLoading]).toEqual([0, false, false]);
  // Telling a failure would show an alert.
  expect(page.getByRole('alert').elements()).toEqual([]);
});

test.each(LISTS)('$path: on iOS a pulled list reloads once it has sprung back to its indicator', async list => {
  host.device({ os: 'ios' });
  const view = await runOnScreen(list.useList);
  await expect.poll(() => view.current.books.length).toBe(10);
  await host.store.clearRequests();
  // Imitates the end of a scroll at the given offset; negative values lie above the top, where a
  // pulled list rests.
  const stopAt = (y: number) => view.current.onMomentumScrollEnd({ nativeEvent: { contentOffset: { y } } } as ScrollEvent);
  view.current.onPull();
  await expect.poll(() => view.current.isRefreshing).toBe(true);
  // A stop at 0 is not yet the resting place of the indicator, so the refresh stays pending.
  stopAt(0);
  expect(await requestsOf(list.path)).toBe(0);
  // The second stop at the same place must not start another reload.
  stopAt(-60);
  stopAt(-60);
  await expect.poll(() => view.current.isRefreshing).toBe(false);
  expect(await requestsOf(list.path)).toBe(1);
});

test.each(LISTS)('$path: a failed request keeps the loaded books, and can be repeated', async list => {
  // Fails a single request, so the next attempt gets a normal answer.
  const fail = () => answer(list.path, { status: 500, times: 1 });
  await fail();
  const view = await runOnScreen(list.useList);
  await expect.poll(() => view.current.isError).toBe(true);
  // A failed load says nothing about the number of books, so the list must not be presented as
  // empty.
  expect(view.current.isEmptyList).toBe(false);
  view.current.onReload();
  await expect.poll(() => [view.current.isError, view.current.books.length]).toEqual([false, 10]);

  await fail();
  // A failed further page rejects for its caller only; the list shows no error and keeps its ten
  // books.
  await expect(view.current.onEndReached()).rejects.toThrow();
  expect([view.current.isError, view.current.books.length]).toEqual([false, 10]);
  await view.current.onEndReached();
  await expect.poll(() => view.current.books.length).toBe(20);

  const { books, listKey } = view.current;
  await fail();
  // Resolves in spite of the failure, which is told to the user by a message instead.
  await view.current.onRefresh();
  await expect.element(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await expect.poll(() => view.current.isRefreshing).toBe(false);
  expect([view.current.isError, view.current.listKey]).toEqual([false, listKey]);
  // Compares identity: the failed refresh leaves the very same array in place.
  expect(view.current.books).toBe(books);
});

test.each(LISTS)('$path: ends at the loaded books if the server has no more, and counts only those', async list => {
  await answer(list.filter, { status: 500 });
  const view = await runOnScreen(list.useList);
  await expect.poll(() => view.current.books.length).toBe(10);
  // The answer's field is the operation name with a small first letter: "RecentRead" gives
  // "recentRead".
  const query = list.path[0]!.toLowerCase() + list.path.slice(1);
  // An empty page with a total of 9, below the ten books already loaded, as if books had vanished
  // meanwhile.
  await answer(list.path, { body: { data: { [query]: { items: [], totalItemCount: 9 } } }, times: 1 });
  await view.current.onEndReached();
  await host.store.clearRequests();
  await view.current.onEndReached();
  // The empty page ends the list: the next call requests nothing, and the count is the ten loaded
  // books, not 9.
  expect([view.current.books.length, view.current.itemCount, await requestsOf(list.path)]).toEqual([10, 10, 0]);
});
