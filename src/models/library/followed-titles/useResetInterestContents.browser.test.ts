/*
 * Checks which cached lists the two ways of clearing followed titles remove, by putting empty
 * objects into the query cache and reading them back.
 */
import { beforeEach, expect, test } from 'vitest';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql/followed-titles';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES as FIRST_PAGE } from './pages';
import { useResetInterestContents } from './useResetInterestContents';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('entering the library drops lists sorted by update, a change of user drops all lists', async () => {
  const client = createQueryClient();
  const view = await runHook(client, useResetInterestContents);
  // Category 7 isn't in the initial variables, so the first key also shows that a removal by order
  // ignores the categories.
  const keys = (['UPDATE', 'TITLE'] as const).map(orderFilter =>
    useInfiniteUserInterestBookQuery.getKey({ ...FIRST_PAGE, categoryIncludes: [7], orderFilter }),
  );
  for (const key of keys) client.setQueryData(key, {});
  view.current.removeInterestContentsQueries();
  // `undefined` means the list is gone, while `{}` is the untouched list sorted by title.
  expect(keys.map(key => client.getQueryData(key))).toEqual([undefined, {}]);
  view.current.resetInterestContentsData();
  expect(keys.map(key => client.getQueryData(key))).toEqual([undefined, undefined]);
});
