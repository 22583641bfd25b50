import { StrictMode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from './query-client';
import { useQuerySelector } from './useQuerySelector';

let client = createQueryClient();
beforeEach(() => {
  client = createQueryClient();
});

const showHook = <Result>(useHook: () => Result) => runHook(client, useHook, undefined, StrictMode);
const settle = () => new Promise(resolve => setTimeout(resolve, 60));

test('a slice starts with its initial value and is shared by every reader', async () => {
  const one = await showHook(() => useQuerySelector('NotificationUnreadCount'));
  const other = await showHook(() => useQuerySelector('NotificationUnreadCount'));
  expect(one.current[0]).toBe(0);
  const pair = one.current;
  one.show(undefined);
  await settle();
  expect(one.current).toBe(pair);

  one.current[1](3);
  one.current[1](count => count + 1);
  await settle();
  expect([one.current[0], other.current[0]]).toEqual([4, 4]);
});

test('an updater gets the initial value before anything was written, and an equal new record counts as a change', async () => {
  const view = await showHook(() => useQuerySelector('Comment'));
  view.hide();
  client.clear();
  const update = vi.fn(current => ({ ...current }));
  view.current[1](update);
  expect(update).toHaveBeenCalledWith({ sortType: 'MOST_LIKED' });

  const reader = await showHook(() => useQuerySelector('Comment'));
  const [before, setComment] = reader.current;
  setComment({ ...before });
  await settle();
  expect(reader.current[0]).toEqual(before);
  expect(reader.current[0]).not.toBe(before);
});
