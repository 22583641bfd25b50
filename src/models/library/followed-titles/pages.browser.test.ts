/*
 * Checks that the followed titles which the query loads page by page survive being joined into one
 * flat list and cut into pages again. The hook runs against the test host with a signed-in user,
 * its second page is requested by hand, and the result of `getNewData` is compared with the
 * query's own data.
 */
import { beforeEach, expect, test } from 'vitest';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql/followed-titles';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { joinPages } from '../pages';
import { buildInterestContentsWithLibraryBook } from './items';
import { getNewData, INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES as FIRST_PAGE } from './pages';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

test('followed titles load in pages, and a changed list is cut into the same pages', async () => {
  const client = createQueryClient();
  const view = await runHook(client, () => {
    const { data, fetchNextPage } = useInfiniteUserInterestBookQuery(FIRST_PAGE, {
      getNextPageParam: (_, pages) => ({ pagination: { limit: 10, offset: pages.length * 10 } }),
    });
    return { data, fetchNextPage };
  });
  await expect.poll(() => view.current.data).toBeTruthy();
  await view.current.fetchNextPage();
  // `fetchNextPage` can resolve before the hook has rendered the second page, so the test polls
  // for it.
  await expect.poll(() => view.current.data!.pages.length === 2).toBeTruthy();

  const { items, totalItemCount } = joinPages(view.current.data!.pages);
  expect(new Set(items.map(item => item.bookId)).size).toBe(items.length);
  // With 10 books or fewer the cut would give one page and prove nothing about offsets.
  expect(items.length).toBeGreaterThan(10);
  const data = getNewData({ initialVariables: FIRST_PAGE, newItems: items, totalItemCount });
  expect(data.pages).toEqual(view.current.data!.pages);
  // The first page has no param. The second has index 1, so its offset is 1 * 10 = 10.
  expect(data.pageParams).toEqual([undefined, { ...FIRST_PAGE, pagination: { limit: 10, offset: 10 } }]);

  const [shown] = items.map(buildInterestContentsWithLibraryBook);
  expect(shown!.book).toMatchObject({
    bookId: items[0]!.bookShell.book.id,
    displayCoverUrl: expect.stringContaining('xxlarge'),
    isStreamingAvailable: false,
  });
});
