/*
 * Checks `useLoadRecentRead` against the test host: paging, pull to refresh, a change of filter,
 * failed requests and a change of user. Several answers are delayed so that the states in between
 * can be observed, since the list is expected to keep its old books while it waits or after a
 * failure, but to drop them when the user changes.
 */
import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { useInfiniteRecentReadQuery } from '#/api/graphql';
import { createQueryClient } from '#/store/query-client';
import { initialAccountState } from '#/store/slices';
import { runHook } from '#host/testing/run-hook';
import { useLoadRecentRead } from './useLoadRecentRead';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('recently read books load in pages, refresh and start again under another filter', async () => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  const client = createQueryClient();
  const view = await runHook(
    client,
    (categoryIncludes: number[]) => useLoadRecentRead({ categoryIncludes, screenName: 'library' }),
    [] as number[],
  );
  await expect.poll(() => view.current.data.length).toBeGreaterThan(0);
  const { itemCount, listKey } = view.current;
  expect([view.current.data.length, itemCount > 10, listKey > 0]).toEqual([10, true, true]);

  // Asks for one page at a time and waits until the list has grown, since a call during a running
  // page load wouldn't ask for another page.
  while (view.current.data.length < itemCount) {
    const { length } = view.current.data;
    view.current.onEndReached();
    await expect.poll(() => view.current.data.length).toBeGreaterThan(length);
  }
  // All books are loaded, so reaching the end once more must neither fetch nor change `listKey`.
  view.current.onEndReached();
  expect([view.current.isFetching, view.current.listKey]).toEqual([false, listKey]);

  // Cleared so that the count below covers the refresh alone, which must send a single request
  // however many pages were loaded.
  await host.store.clearRequests();
  view.current.onPrepareRefresh();
  await expect.poll(() => view.current.isRefreshing).toBeTruthy();
  view.current.onRefresh();
  await expect.poll(() => !view.current.isRefreshing).toBeTruthy();
  expect([view.current.data.length, view.current.listKey > listKey]).toEqual([10, true]);
  expect(await host.store.requests()).toHaveLength(1);
  // The fourth argument of `logEvent` has the offset of each load. The last load starts at 0 again
  // and is marked as pull to refresh.
  const loads = logEvent.mock.calls.map(([, , , params]) => [params!.offset, params!.isPullToRefresh]);
  expect([loads[0], loads[1], loads.at(-1)]).toEqual([
    [0, false],
    [10, false],
    [0, true],
  ]);

  const all = view.current.data;
  const category = 999_999;
  await host.store.answer(
    { service: 'graphql', path: 'RecentRead' },
    { body: { data: { recentRead: { items: [], totalItemCount: 0 } } }, delay: 800, times: 1 },
  );
  // The old books must stay visible while the new filter loads. The empty answer then replaces
  // them.
  view.show([category]);
  await expect.poll(() => view.current.isFetching).toBeTruthy();
  expect(view.current.data).toEqual(all);
  await expect.poll(() => !view.current.isFetching).toBeTruthy();
  expect(view.current.data).toEqual([]);
  // Just one filter's list may remain in the cache.
  expect(client.getQueryCache().findAll({ queryKey: useInfiniteRecentReadQuery.getKey() })).toHaveLength(1);
});

const askedFor = async () => (await host.store.requests()).filter(({ body }) => /RecentRead/.test(JSON.stringify(body))).length;

test('what was shown stays when a page, a refresh or another filter fails, but not for another user', async () => {
  const client = createQueryClient();
  const view = await runHook(
    client,
    (categoryIncludes: number[]) => useLoadRecentRead({ categoryIncludes, screenName: 'library' }),
    [] as number[],
  );
  await expect.poll(() => view.current.data.length).toBeGreaterThan(0);
  const { data, itemCount } = view.current;
  const answer = { service: 'graphql', path: 'RecentRead' } as const;
  const loads = [
    [view.current.onEndReached, false],
    [view.current.onRefresh, false],
    // Books of another filter aren't what was asked for.
    [() => view.show([7]), true],
  ] as const;
  for (const [load, isError] of loads) {
    // The delay leaves time to see `isFetching` turn true before the failure arrives.
    await host.store.answer(answer, { status: 500, delay: 800, times: 1 });
    void load();
    await expect.poll(() => view.current.isFetching).toBeTruthy();
    await expect.poll(() => !view.current.isFetching).toBeTruthy();
    expect(view.current).toMatchObject({ data, isError, isRefreshing: false, itemCount });
  }

  // Going back to the first filter has to clear the error.
  view.show([]);
  await expect.poll(() => !view.current.isError && !view.current.isFetching).toBeTruthy();
  // Reaching the end again and again asks for one page.
  await host.store.clearRequests();
  await host.store.answer(answer, { delay: 800, times: 1 });
  view.current.onEndReached();
  await expect.poll(() => view.current.isFetchingNextPage).toBeTruthy();
  // The first request is still running here, so this call must not send a second one.
  view.current.onEndReached();
  await expect.poll(() => view.current.data.length).toBeGreaterThan(10);
  expect(await askedFor()).toBe(1);

  await host.store.answer(answer, { delay: 5000 });
  view.show([7]);
  await expect.poll(() => view.current.isFetching).toBeTruthy();
  expect(view.current.data.length).toBeGreaterThan(10);
  // Filter 7 is still waiting for its answer, so the books on screen were loaded for the previous
  // user and have to disappear.
  client.setQueryData(['Account'], { ...initialAccountState, user: { id: 'x', idx: 1 } });
  await expect.poll(() => !view.current.data.length).toBeTruthy();
});
