/*
 * Calls the same invalidating function with its query on screen and then hidden, and records the
 * cached keys after each call to show what was removed.
 */
import { useQuery } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from './query-client';
import { useInvalidateQuery } from './useInvalidateQuery';

const settle = () => pause(60);

test('invalidating refetches queries on screen, and removes a hidden one only if its key matches exactly', async () => {
  const client = createQueryClient();
  const load = vi.fn(() => 'value');
  const afterwards = vi.fn(() =>
    client
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey),
  );
  client.setQueryData(['shown', 1], 'kept');
  const view = await runHook(client, () => {
    useQuery({ queryKey: ['shown'], queryFn: load });
    return useInvalidateQuery(['shown'], afterwards);
  });
  await settle();
  load.mockClear();
  const { current: invalidate } = view;
  await invalidate();
  // The first call refetched the query and kept its entry. With no component left, the second
  // loads nothing and removes `['shown']`, while `['shown', 1]` stays because it matches only as a
  // prefix.
  view.hide();
  await invalidate();
  expect(load).toHaveBeenCalledTimes(1);
  expect(afterwards.mock.results.map(({ value }) => value)).toEqual([[['shown', 1], ['shown']], [['shown', 1]]]);
});
