/*
 * Checks that loading the filter again keeps the user's choice while the response still has it. A
 * choice is written straight into the slices, then a reload, a failed request and a response
 * without the chosen category follow, each against the same mounted hook.
 */
import { beforeEach, expect, test } from 'vitest';
import { getCategoryIncludes } from '#/models/library/library-filter';
import { createQueryClient } from '#/store/query-client';
import { useSlice } from '#/store/useQuerySelector';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useLoadLibraryFilter } from './useLoadLibraryFilter';

beforeEach(async () => {
  host.reset();
  await host.user('reader');
});

const category = (id: number, name: string, count: number) => ({ id: String(id), name, range: 'CATEGORY', count, children: [] });
/**
 * The categories sit below one genre inside the root entry. The genre's 5 and the root's 9 are
 * fixed, whatever categories are passed.
 */
const answer = (...categories: ReturnType<typeof category>[]) => {
  const genre = { id: 'webnovel', name: '웹소설', range: 'GENRE', count: 5, children: categories };
  const recentReadFilter = { id: '전체', name: '전체', range: 'GENRE', count: 9, children: [genre] };
  return host.store.answer({ service: 'graphql', path: 'recentReadFilter' }, { body: { data: { recentReadFilter } } });
};

test('keeps the choice when the filter reloads or fails to, until the response lacks it', async () => {
  await answer(category(10, '판타지', 3), category(11, '무협', 2));
  const view = await runHook(createQueryClient(), () => ({
    ...useLoadLibraryFilter('RecentHome'),
    filter: useSlice('RecentHomeLibraryFilter'),
    includes: useSlice('RecentHomeCategoryIncludes'),
  }));
  await expect.poll(() => view.current.libraryFilter.selectedCount).toBe(9);
  const { filter, includes, refetchLibraryFilter } = view.current;
  // With no genre chosen there is nothing to narrow the list by, so the includes are empty and the
  // count is the root's 9.
  expect(includes.read()).toEqual([]);

  const selectedIdMap = { 장르: { id: 'webnovel', title: '웹소설' }, 대분류: { id: '10', title: '판타지' } };
  filter.write(current => ({ ...current, selectedIdMap, selectedCount: 3 }));
  includes.write(getCategoryIncludes(filter.read()));
  const chosen = [filter.read(), includes.read()];
  await refetchLibraryFilter();
  // Fails a single request, so the reload after it is answered normally again.
  await host.store.answer({ service: 'graphql', path: 'recentReadFilter' }, { status: 500, times: 1 });
  await refetchLibraryFilter();
  expect([filter.read(), includes.read()]).toEqual(chosen);
  // toBe asks for the same array object, not just equal contents: a reload without changes must
  // not give readers of the includes a new reference.
  expect(includes.read()).toBe(chosen[1]);

  await answer(category(11, '무협', 2));
  await refetchLibraryFilter();
  await expect.poll(() => view.current.libraryFilter.selectedCount).toBe(5);
  // Only the lost category goes and the genre stays. The count becomes the genre's 5, and the
  // includes hold the one category left, as the number 11 although the response has it as a
  // string.
  expect(filter.read().selectedIdMap).toEqual({ 장르: selectedIdMap.장르 });
  expect(includes.read()).toEqual([11]);
});
