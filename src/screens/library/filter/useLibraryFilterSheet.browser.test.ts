/*
 * Checks the sheet's height on phones, then takes the filter hook through choosing, applying, a
 * reload and a reset. The second test reads the stored slices beside the hook's own selection, to
 * tell a pending choice from an applied one.
 */
import { expect, test, vi } from 'vitest';
import { DEFAULT_LIBRARY_FILTER } from '#/store/library-filter-state';
import { createQueryClient } from '#/store/query-client';
import { useSlice } from '#/store/useQuerySelector';
import { runHook } from '#host/testing/run-hook';
import { getFilterSheetSize } from './filter-sheet-size';
import { useLibraryFilterSheet } from './useLibraryFilterSheet';

test('a phone keeps the library in sight above the sheet', () => {
  const heightOf = (height: number, top: number) =>
    getFilterSheetSize({ width: 390, height, insets: { top, bottom: 0 }, isCompactLayout: true }).height;
  // The first window would leave 677, so the maximum of 628 wins. The second gives 640 - 24 - 44 -
  // 32 = 540, with 44 for the tab strip.
  expect([heightOf(800, 47), heightOf(640, 24)]).toEqual([628, 540]);
});

const entry = (id: string | number, count: number, childIds: number[] = []) => ({ id, title: `${id}`, count, childIds });

test('a choice reaches the list when it is applied, a reset at once', async () => {
  const client = createQueryClient();
  const filter = {
    ...DEFAULT_LIBRARY_FILTER,
    selectedCount: 9,
    장르: { 0: [entry('전체', 9), entry('웹소설', 7, [10, 11])] },
    대분류: { 웹소설: [entry(10, 5), entry(11, 2)] },
  };
  client.setQueryData(['InterestContentsLibraryFilter'], filter);
  const close = vi.fn();
  const view = await runHook(client, () => ({
    ...useLibraryFilterSheet({ close, screenName: 'lib_filter_sheet', type: 'InterestContents' }),
    applied: useSlice('InterestContentsLibraryFilter'),
    includes: useSlice('InterestContentsCategoryIncludes'),
  }));
  const count = () => view.current.selection.count;
  // Each step expects the count of the deepest chosen entry: 7 for the genre, 2 for category 11, 7
  // again once the category is cleared, and 5 for category 10.
  for (const [level, id, expected] of [
    ['장르', '웹소설', 7],
    ['대분류', 11, 2],
    ['대분류', undefined, 7],
    ['대분류', 10, 5],
  ] as const) {
    view.current.choose(level, id, `${id}`);
    // choose builds on the filter of the latest render, so the next step has to wait for this one
    // to show.
    await expect.poll(count).toBe(expected);
  }
  expect(view.current.applied.read()).toEqual(filter);
  view.current.apply();
  expect([view.current.applied.read().selectedCount, view.current.includes.read()]).toEqual([5, [10]]);

  // A reload that drops category 10 while it is chosen. The count falls back to the genre's 7, and
  // applying includes 10 and 11 because the genre's childIds still name both.
  const others = { ...view.current.applied.read(), selectedIdMap: filter.selectedIdMap, 대분류: { 웹소설: [entry(11, 2)] } };
  view.current.applied.write(others);
  await expect.poll(count).toBe(7);
  view.current.apply();
  expect(view.current.includes.read()).toEqual([10, 11]);
  view.current.applied.write(filter);
  // reset writes back the lists of the last render, so the restored ones must have arrived first.
  await expect.poll(() => view.current.categoryList.length).toBe(2);

  view.current.reset();
  expect([view.current.applied.read(), view.current.includes.read()]).toEqual([filter, []]);
  // Two applies and one reset.
  expect(close).toHaveBeenCalledTimes(3);
});
