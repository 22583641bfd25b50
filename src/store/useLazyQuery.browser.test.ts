/*
 * Checks when a lazy query loads and which callbacks hear of it. `showLazy` mounts the hook with a
 * counting load function, and the tests start, refetch, invalidate or change the key, then wait
 * with `settle` before they compare calls. That wait matters most where nothing should have
 * loaded, since a load begun by a render would not show up at once.
 */
import { useQuery } from '@tanstack/react-query';
import { StrictMode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from './query-client';
import { type LazyQueryOptions, useLazyQuery, useQuerySettled } from './useLazyQuery';

let client = createQueryClient();
beforeEach(() => {
  client = createQueryClient();
});

const showHook = <Result, Props = undefined>(useHook: (props: Props) => Result, initial?: Props) =>
  runHook(client, useHook, initial, StrictMode);
const settle = () => pause(60);

async function showLazy(options: LazyQueryOptions<string, string, readonly [string]> = {}) {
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

  // `start` was taken while the key was 'b', but it only opens a request, and the key comes from
  // the latest render, so 'c' is loaded. The second start loads the same key again because its
  // value already counts as stale.
  start();
  await settle();
  start();
  await settle();
  expect(onSettled.mock.calls.slice(1)).toEqual([
    ['C 2', undefined],
    ['C 3', undefined],
  ]);
});

test('if the key changes right after a start, only the new key loads', async () => {
  const { load, onSettled, view } = await showLazy();
  view.current[0]();
  view.show('b');
  await settle();
  expect(load).toHaveBeenCalledTimes(1);
  expect(onSettled.mock.calls).toEqual([['b 1', undefined]]);
});

test('with fresh data in the cache `start` loads nothing, but `refetch` does', async () => {
  const { load, onSettled, view } = await showLazy({ staleTime: 60_000 });
  // The written value is fresh for a minute, so the start finds nothing to load. A direct write is
  // not the end of a load either, so `onSettled` stays silent.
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

test('a failure reaches `onSettled`, and invalidating the query there does not load it again', async () => {
  const load = vi.fn(() => Promise.reject(new Error('no network')));
  const onSettled = vi.fn((): unknown => client.invalidateQueries({ queryKey: ['failing'] }));
  const view = await showHook(() => useLazyQuery(['failing'], load, { onSettled }));
  const result = await view.current[1].refetch();
  await settle();
  expect(result.error?.message).toBe('no network');
  expect(load).toHaveBeenCalledTimes(1);
  expect(onSettled.mock.calls).toEqual([[undefined, new Error('no network')]]);

  // For one failure the callback starts another load instead of invalidating. The failure after
  // that invalidates again, which loads nothing: 1 load from the refetch, 1 from the start below
  // and 1 from the callback make 3.
  onSettled.mockImplementationOnce(() => view.current[0]());
  view.current[0]();
  await settle();
  expect(load).toHaveBeenCalledTimes(3);
});

test('a lazy query reports only its own loads, and `useQuerySettled` reports all', async () => {
  const first = await showLazy();
  const second = await showLazy();
  const everyLoad = vi.fn();
  await showHook(() => useQuerySettled(['a'], everyLoad));
  // Each lazy query has its own request flag, and only the first one's is open when the load ends.
  // The hook without a claim check reports it regardless of who asked.
  first.view.current[0]();
  await settle();
  expect(first.onSettled).toHaveBeenCalledTimes(1);
  expect(second.onSettled).not.toHaveBeenCalled();
  expect(second.view.current[1].data).toBe('a 1');

  client.setQueryData(['a'], 'written');
  await settle();
  expect(everyLoad.mock.calls).toEqual([['a 1', undefined]]);
});

test('`useQuerySettled` reports the load that a query starts on mount', async () => {
  const onSettled = vi.fn();
  await showHook(() => {
    useQuery({ queryKey: ['plain'], queryFn: () => 'value' });
    useQuerySettled(['plain'], onSettled);
  });
  await settle();
  expect(onSettled).toHaveBeenCalledWith('value', undefined);
});
