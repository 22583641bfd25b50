/*
 * Checks `forgetQueries` on two queries under one key prefix: one without a screen, and one that a
 * mounted hook is still loading.
 */
import { useQuery } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { forgetQueries } from './forget-queries';
import { createQueryClient } from './query-client';

test('dropped queries are removed or load again, and a refetch under way gets the new response', async () => {
  const client = createQueryClient();
  const answers: ((text: string) => void)[] = [];
  const load = () => new Promise<string>(resolve => answers.push(resolve));
  client.setQueryData(['list', 'hidden'], 'old');
  const view = await runHook(client, () => {
    // The hook reads no changing field but `data`, so that nothing else renders it again.
    const { data, refetch } = useQuery({ queryKey: ['list', 'shown'], queryFn: load });
    return { data, refetch };
  });
  // Without data yet, this joins the request that the mount started, so `load` has run once so
  // far.
  const asked = view.current.refetch();
  forgetQueries(client, { queryKey: ['list'] });
  // Answer 1 belongs to the dropped request and is ignored. Answer 2 belongs to the reload, and
  // also settles `asked`.
  answers.forEach((answer, index) => answer(`answer ${index + 1}`));
  expect(await asked).toMatchObject({ data: 'answer 2', isSuccess: true });
  await expect.poll(() => view.current.data).toBe('answer 2');
  expect(client.getQueryData(['list', 'hidden'])).toBeUndefined();
});
