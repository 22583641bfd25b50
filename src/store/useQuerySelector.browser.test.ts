/*
 * Checks how components share a slice through the query cache and when they render again. Each
 * test gets a new client, so slices begin at their initial values. Setters write to the cache at
 * once, while renders follow later, which is why the tests wait with `settle` before they look at
 * results.
 */
import { StrictMode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from './query-client';
import type { Slices } from './slices';
import { useQuerySelector, useSlice } from './useQuerySelector';

let client = createQueryClient();
beforeEach(() => {
  client = createQueryClient();
});

const showHook = <Result>(useHook: () => Result) => runHook(client, useHook, undefined, StrictMode);
const settle = () => pause(60);

test('a slice starts with its initial value, and all components share it', async () => {
  const one = await showHook(() => useQuerySelector('NotificationUnreadCount'));
  const other = await showHook(() => useQuerySelector('NotificationUnreadCount'));
  expect(one.current[0]).toBe(0);
  const pair = one.current;
  // Rendering again without a change must return the same array, since callers use it as a hook
  // dependency.
  one.show(undefined);
  await settle();
  expect(one.current).toBe(pair);

  one.current[1](3);
  one.current[1](count => count + 1);
  await settle();
  expect([one.current[0], other.current[0]]).toEqual([4, 4]);
});

test('an updater gets the initial value before anything was written', async () => {
  const view = await showHook(() => useQuerySelector('Comment'));
  view.hide();
  client.clear();
  const update = vi.fn(current => ({ ...current }));
  view.current[1](update);
  expect(update).toHaveBeenCalledWith({ sortType: 'MOST_LIKED' });
});

test('a component renders again only if its part of a slice changes, but on every write to the account', async () => {
  const account = await showHook(() => useQuerySelector('Account', ({ user }) => user));
  const items = await showHook(() => useQuerySelector('ContentsProductItemsMap', map => map.a));
  const writer = await showHook(() => ({ account: useSlice('Account'), items: useSlice('ContentsProductItemsMap') }));
  // Tells for each component, in the order account, items, writer, whether the write made it
  // render again. The writer only uses `useSlice`, which doesn't subscribe, so its entry stays
  // false.
  const drawn = async (write: () => void) => {
    const shown = [account, items, writer];
    const before = shown.map(({ drawings }) => drawings.length);
    write();
    await settle();
    return shown.map(({ drawings }, index) => drawings.length > before[index]!);
  };
  const write = writer.current;
  const book = (bookId: string) => ({ bookId }) as Slices['ContentsProductItemsMap'][string][number];

  expect(await drawn(() => write.items.write({ a: [book('1')] }))).toEqual([false, true, false]);
  // The array is new but equal in content, so the cache keeps the old one and the selected part
  // stays identical. The next write changes the map, but not its `a`.
  expect(await drawn(() => write.items.write({ a: [book('1')] }))).toEqual([false, false, false]);
  expect(await drawn(() => write.items.write(map => ({ ...map, b: [book('2')] })))).toEqual([false, false, false]);
  expect(write.items.read()).toEqual({ a: [book('1')], b: [book('2')] });

  const signIn = () => write.account.write(current => ({ ...current, user: { id: 'reader', idx: 1 } }));
  expect(await drawn(signIn)).toEqual([true, false, false]);
  // The same sign-in again builds an equal but new `user`. Unlike the items above, the account is
  // expected to pass it on as a change.
  expect(await drawn(signIn)).toEqual([true, false, false]);
});
