/*
 * Runs the generated hooks in a browser against the test host and compares cache keys, cached data
 * and the requests that the store received. The host is reset and a user chosen before the client
 * is created, so the request log holds this test's traffic.
 */
import { expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useInfiniteNotificationsQuery, useMeQuery } from './account';
import { useAddUserInterestBookMutation } from './followed-titles';
import { useRecentReadFilterQuery } from './recently-read';

test('hooks cache by operation name and variables, and a page parameter overrides variables for its page', async () => {
  host.reset();
  await host.user('reader');
  const { getKey } = useInfiniteNotificationsQuery;
  // A key without variables has one part and is a prefix of the longer ones, which is how TanStack
  // Query matches a hook's entries together. Passing `{}` already adds a second part.
  expect([getKey(), getKey({}), useRecentReadFilterQuery.getKey()]).toEqual([
    ['Notifications.infinite'],
    ['Notifications.infinite', {}],
    ['recentReadFilter'],
  ]);

  const client = createQueryClient();
  const view = await runHook(client, () => {
    const { data: me } = useMeQuery();
    const { data, fetchNextPage } = useInfiniteNotificationsQuery(
      { limit: 2 },
      { getNextPageParam: page => ({ after: page.notifications!.pagination.after }) },
    );
    const { mutateAsync } = useAddUserInterestBookMutation();
    return { data, fetchNextPage, me, mutateAsync };
  });
  await expect.poll(() => view.current.me && view.current.data).toBeTruthy();
  await view.current.fetchNextPage();
  await view.current.fetchNextPage();
  await view.current.mutateAsync({ bookId: '20020001' });

  // `toBe` compares identity: `getKey` has to lead to the very object that the component shows.
  expect(client.getQueryData(useMeQuery.getKey())).toBe(view.current.me);
  expect(client.getMutationCache().getAll()[0]!.options.mutationKey).toEqual(['AddUserInterestBook']);
  const requests = (await host.store.requests()).map(({ body }) => body as { operationName: string; variables?: object });
  const sent = (operation: string) => requests.filter(({ operationName }) => operationName === operation).map(({ variables }) => variables);
  expect(sent('Me')).toEqual([undefined]);
  // The first load and two further pages make three requests. `{ after }` is merged over `{ limit:
  // 2 }`, so the limit survives.
  expect(sent('Notifications')).toEqual([{ limit: 2 }, { after: expect.any(String), limit: 2 }, { after: expect.any(String), limit: 2 }]);
  expect(sent('AddUserInterestBook')).toEqual([{ bookId: '20020001' }]);
});
