/*
 * Runs the followed list against the host's test store while titles change outside it. As another
 * screen would, the tests send a mutation through fetcher and then announce the result over
 * LibraryBridge, which the hook under test listens to. They cover a follow during a page load, the
 * loss of all loaded titles, and a list in its error state.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  AddUserInterestBookDocument,
  RemoveUserInterestBookDocument,
  UserInterestBookByBookDocument,
  type UserInterestBookByBookQuery,
} from '#/api/graphql/followed-titles';
import { fetcher } from '#/api/GraphQLApi';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useLoadInterestContents } from '#/models/library/followed-titles/useLoadInterestContents';
import { LibraryTabType } from '#/models/library/library-tabs';
import { queryClient } from '#/store/query-client';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { runOnScreen } from '#host/testing/run-on-screen';
import { useLibraryList } from '../list-frame/useLibraryList';
import { useSingleRefetchInterestContents } from './useSingleRefetchInterestContents';

const LIST = { path: 'UserInterestBook', service: 'graphql' } as const;
const NEW = '20040001';

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.user('reader');
});

/**
 * Puts the loader, the library list and the listener on one screen, since the listener needs the
 * list's refetchLibraryFilter.
 */
const open = () =>
  runOnScreen(() => {
    const pages = useLoadInterestContents({ categoryIncludes: [] });
    const list = useLibraryList({ pages, screenName: 'library', target: 'interest', type: LibraryTabType.InterestContents });
    useSingleRefetchInterestContents(list);
    return list;
  });

/**
 * The mutation has to finish before the query, so that the announced title is already in its
 * followed state.
 */
async function followElsewhere() {
  await fetcher(AddUserInterestBookDocument, { bookId: NEW })();
  const { userInterestBookByBook } = await fetcher<UserInterestBookByBookQuery>(UserInterestBookByBookDocument, { bookId: NEW })();
  LibraryBridge.updateLastModifiedInterestBook({ bookId: NEW, interestBook: userInterestBookByBook });
}

test('a title followed while the next page loads is listed, and no other is lost', async () => {
  // In this order the new title comes first, on the page that is already loaded.
  queryClient.setQueryData(['InterestContents'], { orderFilter: 'REG_DATE' });
  const view = await open();
  await expect.poll(() => view.current.books.length).toBe(10);
  // `listKey` is set one render after the books.
  await expect.poll(() => view.current.listKey).toBeGreaterThan(0);
  // Kept for the last check: a new key would mean that the list was started afresh, although it
  // only gained a title.
  const { listKey } = view.current;
  // Holds one request only. The one that replaces it after the follow must get through.
  const release = await host.store.hold(LIST, { times: 1 });
  // Not awaited, since it can't finish before the release further down.
  void view.current.onEndReached();
  await expectHeld();
  await followElsewhere();
  await release();
  // Pages hold ten titles, so the 37 arrive as 20, 30 and a last page of seven.
  for (const length of [20, 30, 37]) {
    await expect.poll(() => view.current.books.length).toBe(length);
    await view.current.onEndReached();
  }
  const ids = view.current.books.map(({ bookId }) => bookId);
  // A length of 37 alone could hide one title listed twice and another one lost.
  expect(new Set(ids).size).toBe(37);
  expect(ids[0]).toBe(NEW);
  expect(view.current.listKey).toBe(listKey);
});

test('loads more titles when all loaded ones are unfollowed elsewhere', async () => {
  const view = await open();
  await expect.poll(() => view.current.books.length).toBe(10);
  const bookIds = view.current.books.map(({ bookId }) => bookId);
  await fetcher(RemoveUserInterestBookDocument, { bookIds, categoryIncludes: [], option: 'INCLUDE' })();
  // The store has already dropped all ten. Each notice takes one more out of the list, until the
  // last one empties it.
  for (const bookId of bookIds) LibraryBridge.updateLastModifiedInterestBook({ bookId, interestBook: null });
  // Counts only titles that weren't there before, as the old ten would satisfy a plain length
  // check at once.
  await expect.poll(() => view.current.books.filter(({ bookId }) => !bookIds.includes(bookId)).length).toBe(10);
  expect(view.current.books).toHaveLength(10);
});

test("a title followed elsewhere doesn't replace a list that failed to load", async () => {
  // Only the first load fails, so the refresh at the end can succeed.
  await host.store.answer(LIST, { status: 500, times: 1 });
  const view = await open();
  await expect.poll(() => view.current.isError).toBe(true);
  await followElsewhere();
  expect([view.current.isError, view.current.books]).toEqual([true, []]);
  await view.current.onRefresh();
  await expect.poll(() => view.current.books.length).toBe(10);
});
