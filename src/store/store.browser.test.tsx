/*
 * Runs the store's hooks in real React roots and checks what reaches components and callbacks.
 * `showHook` mounts a hook and exposes its latest result, and `showLazy` builds on it for lazy
 * queries. The tests then act on the cache or on the returned functions, wait with `settle` and
 * compare the recorded calls. Views in one test share the module's `client`, and so one cache.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { StrictMode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { createQueryClient } from './query-client';
import { isSliceKey } from './slices';
import { useInvalidateQuery } from './useInvalidateQuery';
import { type LazyQueryOptions, useLazyQuery, useQuerySettled } from './useLazyQuery';
import { useQuerySelector } from './useQuerySelector';

let client = createQueryClient();
let unmountAll: (() => void)[] = [];

// Views are unmounted before the client is replaced, so no component of one test reacts during the
// next.
afterEach(() => {
  unmountAll.forEach(unmount => unmount());
  unmountAll = [];
  client = createQueryClient();
});

/** Runs a hook in a component of its own; `view.current` is what the last drawing got. */
function showHook<Result, Props>(useHook: (props: Props) => Result, initialProps: Props) {
  const root = createRoot(document.createElement('div'));
  const view = { current: undefined as Result, drawings: 0, show, hide: () => root.unmount() };
  function Probe({ hookProps }: { hookProps: Props }) {
    const result = useHook(hookProps);
    // Without a dependency list this runs after each commit, so `current` never holds the result
    // of StrictMode's extra render. StrictMode also runs it twice on mount, so `drawings` is no
    // exact count.
    useEffect(() => {
      view.current = result;
      view.drawings += 1;
    });
    return null;
  }
  function show(hookProps: Props) {
    root.render(
      <StrictMode>
        <QueryClientProvider client={client}>
          <Probe hookProps={hookProps} />
        </QueryClientProvider>
      </StrictMode>,
    );
  }
  show(initialProps);
  unmountAll.push(view.hide);
  return vi.waitFor(() => (expect(view.drawings).toBeGreaterThan(0), view as typeof view & { current: Result }));
}

const settle = () => new Promise(resolve => setTimeout(resolve, 60));

/** A lazy query that counts its loads and notes its settle calls. */
async function showLazy(options: LazyQueryOptions<string, string, readonly [string]> = {}) {
  // The number counts the calls so far, this one included. If 'b' loads first and 'c' second, the
  // values are 'b 1' and 'c 2'.
  const load = vi.fn(async ({ queryKey: [key] }: { queryKey: readonly [string] }) => `${key} ${load.mock.calls.length}`);
  const onSettled = vi.fn();
  const view = await showHook(
    (key: string) => useLazyQuery<string, string, readonly [string]>([key], load, { onSettled, ...options }),
    'a' as string,
  );
  return { load, onSettled, view };
}

test('a lazy query loads once for each start and idles in between', async () => {
  const { load, onSettled, view } = await showLazy({ select: text => text.toUpperCase() });
  // No request is open yet, so the query is disabled, and neither invalidation nor a new key loads
  // it.
  await client.invalidateQueries();
  view.show('b');
  await settle();
  expect(load).not.toHaveBeenCalled();

  const [start] = view.current;
  start();
  await settle();
  expect(onSettled.mock.calls).toEqual([['B 1', undefined]]);
  expect(view.current[1].data).toBe('B 1');
  expect(view.current[0]).toBe(start);

  view.show('c');
  await client.invalidateQueries();
  await settle();
  expect(load).toHaveBeenCalledTimes(1);

  start();
  await settle();
  start();
  await settle();
  expect(onSettled.mock.calls.slice(1)).toEqual([
    ['C 2', undefined],
    ['C 3', undefined],
  ]);
});

test('a start in the same breath as a new key loads the new key alone', async () => {
  const { load, onSettled, view } = await showLazy();
  // React batches both updates into one render, which sees the open request together with 'b'. No
  // render has 'a' enabled.
  view.current[0]();
  view.show('b');
  await settle();
  expect(load).toHaveBeenCalledTimes(1);
  expect(onSettled.mock.calls).toEqual([['b 1', undefined]]);
});

test('a fresh value satisfies a start, not a refetch', async () => {
  const { load, onSettled, view } = await showLazy({ staleTime: 60_000 });
  client.setQueryData(['a'], 'written');
  view.current[0]();
  await settle();
  expect(load).not.toHaveBeenCalled();
  expect(onSettled).not.toHaveBeenCalled();

  expect((await view.current[1].refetch()).data).toBe('a 1');
  await settle();
  expect(load).toHaveBeenCalledTimes(1);
  expect(onSettled.mock.calls).toEqual([['a 1', undefined]]);
});

test('a failure reaches the settle hook, and invalidating there does not load again', async () => {
  const load = vi.fn(() => Promise.reject(new Error('no network')));
  // The request is closed before this runs, so the invalidated query is disabled. Were it still
  // open, each failure would start the next load.
  const onSettled = vi.fn((): unknown => client.invalidateQueries({ queryKey: ['failing'] }));
  const view = await showHook(() => useLazyQuery(['failing'], load, { onSettled }), null);
  const result = await view.current[1].refetch();
  await settle();
  expect(result.error?.message).toBe('no network');
  expect(load).toHaveBeenCalledTimes(1);
  expect(onSettled.mock.calls).toEqual([[undefined, new Error('no network')]]);

  onSettled.mockImplementationOnce(() => view.current[0]());
  view.current[0]();
  await settle();
  expect(load).toHaveBeenCalledTimes(3);
});

test('loads reach only the watchers that asked for them', async () => {
  const first = await showLazy();
  const second = await showLazy();
  const everyLoad = vi.fn();
  await showHook(() => useQuerySettled(['a'], everyLoad), null);
  // All three hooks see this load end, but `second` has no open request and doesn't claim it. It
  // still gets the data from the shared cache entry.
  first.view.current[0]();
  await settle();
  expect(first.onSettled).toHaveBeenCalledTimes(1);
  expect(second.onSettled).not.toHaveBeenCalled();
  expect(second.view.current[1].data).toBe('a 1');

  client.setQueryData(['a'], 'written');
  await settle();
  expect(everyLoad.mock.calls).toEqual([['a 1', undefined]]);
});

test('a settle hook hears the load that a query starts when it is first shown', async () => {
  const onSettled = vi.fn();
  // The query's effect starts the load before the settle hook's effect subscribes. The end is
  // still heard, because a load ends asynchronously even if its function returns at once.
  await showHook(() => {
    useQuery({ queryKey: ['plain'], queryFn: () => 'value' });
    useQuerySettled(['plain'], onSettled);
  }, null);
  await settle();
  expect(onSettled).toHaveBeenCalledWith('value', undefined);
});

test('invalidating refetches what is shown, then forgets the entry of exactly that key', async () => {
  const load = vi.fn(() => 'value');
  const afterwards = vi.fn(() =>
    client
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey),
  );
  // No component shows this entry. Its key falls under the invalidation, which matches prefixes,
  // but not under a match of the exact key.
  client.setQueryData(['shown', 1], 'kept');
  const view = await showHook(() => {
    useQuery({ queryKey: ['shown'], queryFn: load });
    return useInvalidateQuery(['shown'], afterwards);
  }, null);
  await settle();
  load.mockClear();
  await view.current();
  expect(load).toHaveBeenCalledTimes(1);
  expect(afterwards.mock.results[0]?.value).toEqual([['shown', 1]]);
});

test('a slice starts with its initial value and is shared by every reader', async () => {
  const one = await showHook(() => useQuerySelector('NotificationUnreadCount'), null);
  const other = await showHook(() => useQuerySelector('NotificationUnreadCount'), null);
  expect(one.current[0]).toBe(0);
  const pair = one.current;
  one.show(null);
  await settle();
  expect(one.current).toBe(pair);

  one.current[1](3);
  // The updater reads 3 straight from the cache, without waiting for a render, so the result is 4
  // and not 1.
  one.current[1](count => count + 1);
  await settle();
  expect([one.current[0], other.current[0]]).toEqual([4, 4]);
});

test('an updater gets the initial value before anything was written, and an equal new record counts as a change', async () => {
  const view = await showHook(() => useQuerySelector('Comment'), null);
  view.hide();
  // With the cache empty, the setter, which still works after its component is gone, has to pass
  // the initial value to the updater.
  client.clear();
  const update = vi.fn(current => ({ ...current }));
  view.current[1](update);
  expect(update).toHaveBeenCalledWith({ sortType: 'MOST_LIKED' });

  const reader = await showHook(() => useQuerySelector('Comment'), null);
  const [before, setComment] = reader.current;
  setComment({ ...before });
  await settle();
  expect(reader.current[0]).toEqual(before);
  expect(reader.current[0]).not.toBe(before);
});

// Only the first element of a key counts. 'toString' is inherited, not an own property of the
// initial slices, so it must not pass.
test('slices are told from server data', () => {
  expect([['Account'], ['Me'], [{ scope: 'cart' }], ['toString']].map(isSliceKey)).toEqual([true, false, false, false]);
});
