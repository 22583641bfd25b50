/*
 * Checks that lists on screen still get their answers when queries are removed or reset during the
 * first load. One mounted hook changes its filter and another provides the drop functions. Each
 * round opens both lists, drops queries while the requests are held, then releases them and waits
 * for data.
 */
import { beforeEach, expect, test } from 'vitest';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql/followed-titles';
import { useInfiniteRecentReadQuery } from '#/api/graphql/recently-read';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES as FIRST_PAGE } from '#/models/library/followed-titles/pages';
import { useResetInterestContents } from '#/models/library/followed-titles/useResetInterestContents';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useLoadRecentRead } from './useLoadRecentRead';
import { useResetRecentRead } from './useResetRecentRead';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('lists on screen finish loading even if queries are dropped meanwhile', async () => {
  const client = createQueryClient();
  // This list is disabled, so it doesn't load by itself, and it starts with the same empty filter
  // as the list on screen. Changing its filter is the first of the three ways to drop queries.
  const edited = await runHook(
    client,
    (categoryIncludes: number[]) => useLoadRecentRead({ categoryIncludes, enabled: false }),
    [] as number[],
  );
  const drops = await runHook(client, () => ({ ...useResetRecentRead(), ...useResetInterestContents() }));
  const open = () =>
    runHook(client, () => {
      // The hooks read only `data`, so that only a response renders them again.
      const { data: recent } = useInfiniteRecentReadQuery({ categoryIncludes: [], pagination: FIRST_PAGE.pagination });
      const { data: followed } = useInfiniteUserInterestBookQuery(FIRST_PAGE);
      return { followed, recent };
    });
  for (const drop of [
    () => edited.show([7]),
    () => (drops.current.removeRecentReadQueries(), drops.current.removeInterestContentsQueries()),
    () => (drops.current.resetRecentHomeData(), drops.current.resetInterestContentsData()),
  ]) {
    const release = await host.store.hold({ service: 'graphql' });
    const lists = await open();
    // Waits for one running request per open list, since an earlier drop wouldn't hit a load in
    // progress.
    await expect.poll(() => client.isFetching()).toBe(2);
    drop();
    await release();
    await expect.poll(() => lists.current.recent && lists.current.followed).toBeTruthy();
    lists.hide();
    // Without cached data, the next round has to load both lists again.
    client.removeQueries({ queryKey: useInfiniteRecentReadQuery.getKey() });
    client.removeQueries({ queryKey: useInfiniteUserInterestBookQuery.getKey() });
  }
});
