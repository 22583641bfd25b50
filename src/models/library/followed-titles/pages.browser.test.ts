import { host } from '#host';
import { beforeEach, expect, test } from 'vitest';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import { buildInterestContentsWithLibraryBook, type InterestContentsWithLibraryBook } from './items';
import {
  buildRenewInterestBooks,
  getNewData,
  INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES as FIRST_PAGE,
  parseUserInterestBookQueryData,
} from './pages';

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
  await expect.poll(() => view.current.data!.pages.length === 2).toBeTruthy();

  const { items, totalItemCount } = parseUserInterestBookQueryData(view.current.data!.pages);
  expect(new Set(items.map(item => item.bookId)).size).toBe(items.length);
  expect(items.length).toBeGreaterThan(10);
  const data = getNewData({ initialVariables: FIRST_PAGE, newItems: items, totalItemCount });
  expect(data.pages).toEqual(view.current.data!.pages);
  expect(data.pageParams).toEqual([undefined, { ...FIRST_PAGE, pagination: { limit: 10, offset: 10 } }]);

  const [shown] = items.map(buildInterestContentsWithLibraryBook);
  expect(shown!.book).toMatchObject({
    bookId: items[0]!.bookShell.book.id,
    displayCoverUrl: expect.stringContaining('xxlarge'),
    isStreamingAvailable: false,
  });
});

test('an edited list only grows: pages that repeat a book neither move nor change it', () => {
  const [a, b, renewed] = [
    { bookId: 'a', title: '' },
    { bookId: 'b', title: '' },
    { bookId: 'b', title: '새' },
  ] as InterestContentsWithLibraryBook[];
  const first = buildRenewInterestBooks({ books: [a!], prevBooksMap: new Map(), prevInterestBooks: [b!] });
  expect(first.newInterestBooks).toEqual([a]);
  const second = buildRenewInterestBooks({
    books: [b!, { ...a!, title: '새' }],
    prevBooksMap: first.newInterestBooksMap,
    prevInterestBooks: first.newInterestBooks,
    updatedInterestBooksMap: { b: renewed! },
  });
  expect([second.newInterestBooks, [...second.newInterestBooksMap]]).toEqual([
    [a, renewed],
    [
      ['a', 0],
      ['b', 1],
    ],
  ]);
});
