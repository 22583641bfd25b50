import { useQuery } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from './query-client';
import { useInvalidateQuery } from './useInvalidateQuery';

const settle = () => new Promise(resolve => setTimeout(resolve, 60));

test('invalidating refetches what is shown, then forgets the entry of exactly that key', async () => {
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
  await view.current();
  expect(load).toHaveBeenCalledTimes(1);
  expect(afterwards.mock.results[0]?.value).toEqual([['shown', 1]]);
});
