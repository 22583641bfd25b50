/*
 * Checks the category filter on a small tree of two genres, one of them with two levels of
 * categories. The tree is turned into a filter once, and the tests then apply choices to it, read
 * the counts and category ids back, and carry a selection over to smaller trees.
 */
import { expect, test } from 'vitest';
import { DEFAULT_LIBRARY_FILTER, type LibraryFilter } from '#/store/library-filter-state';
import * as filters from './library-filter';

/**
 * A node without an id is a genre, and the filter knows it by its name. So the lists below are
 * found under '웹소설' but under 10 for a category.
 */
const node = (id: number | null, name: string, count: number, ...children: Node[]) => ({
  id,
  name,
  count,
  range: id ? 'CATEGORY' : 'GENRE',
  children,
});
type Node = { id: number | null; name: string; count: number; range: string; children: Node[] };

const fantasy = node(10, '판타지', 5, node(101, '정통', 2), node(102, '현대', 2), node(103, '퓨전', 1));
const webnovel = node(null, '웹소설', 7, fantasy, node(11, '무협', 2));
/**
 * The root count stays 9 whatever genres are passed, so a count of 9 below means that all books
 * are selected.
 */
const tree = (...genres: Node[]) => filters.buildLibraryFilterResponse({ recentReadFilter: node(null, '전체', 9, ...genres) });
const full = tree(webnovel, node(null, '만화', 2));

const choose = (filter: LibraryFilter, ...steps: Parameters<typeof chooseOne>[1][]) => steps.reduce(chooseOne, filter);
/**
 * A step without an id deselects its level. The title then becomes 'undefined', but no choice is
 * stored that could show it.
 */
const chooseOne = (filter: LibraryFilter, [level, id]: ['장르' | '대분류' | '소분류', (string | number)?]) =>
  filters.buildLibraryFilterMap(filter, level, id, String(id));

test('the category tree becomes one list for each genre and category with children', () => {
  // Direct children come before deeper ones, hence 10 and 11 before 101. The entry for all books
  // has no child ids, since it must not filter.
  expect(full.장르[0]?.map(({ id, childIds }) => [id, childIds])).toEqual([
    ['전체', []],
    ['웹소설', [10, 11, 101, 102, 103]],
    ['만화', []],
  ]);
  // '만화' has no children and so gets no list of its own.
  expect(full.대분류).toEqual({ 웹소설: [expect.objectContaining({ id: 10 }), expect.objectContaining({ id: 11 })] });
  expect(full.소분류['10']).toHaveLength(3);
  expect([full.selectedCount, full.selectedIdMap.장르.id, filters.getTotalItemCount(full)]).toEqual([9, '전체', 9]);
});

// A category with children stands for them: 10 gives 101, 102 and 103 without itself, while 11 has
// none and gives [11]. Choosing a genre again clears the categories below it.
test.each([
  { steps: [], count: 9, includes: [] },
  { steps: [['장르', '웹소설']], count: 7, includes: [10, 11, 101, 102, 103] },
  {
    steps: [
      ['장르', '웹소설'],
      ['대분류', 11],
    ],
    count: 2,
    includes: [11],
  },
  {
    steps: [
      ['장르', '웹소설'],
      ['대분류', 10],
    ],
    count: 5,
    includes: [101, 102, 103],
  },
  {
    steps: [
      ['장르', '웹소설'],
      ['대분류', 10],
      ['소분류', 103],
    ],
    count: 1,
    includes: [103],
  },
  { steps: [['장르', '웹소설'], ['대분류', 10], ['소분류', 103], ['소분류']], count: 5, includes: [101, 102, 103] },
  { steps: [['장르', '웹소설'], ['대분류', 10], ['소분류', 103], ['대분류']], count: 7, includes: [10, 11, 101, 102, 103] },
  {
    steps: [
      ['장르', '웹소설'],
      ['대분류', 10],
      ['장르', '만화'],
    ],
    count: 2,
    includes: [],
  },
] as { steps: Parameters<typeof chooseOne>[1][]; count: number; includes: number[] }[])(
  'choosing $steps covers $count books of the categories $includes',
  ({ steps, count, includes }) => {
    const chosen = choose(full, ...steps);
    expect(chosen.selectedCount).toBe(count);
    // The count stored by the last choice must equal the one worked out again from the selection.
    expect(filters.updateSelectedCount(chosen)).toBe(count);
    expect(filters.getCategoryIncludes(chosen)).toEqual(includes);
  },
);

test('a selection keeps the entries that a reloaded tree still has', () => {
  const { selectedIdMap } = choose(full, ['장르', '웹소설'], ['대분류', 10], ['소분류', 103]);
  const carryOver = (filter: LibraryFilter) => {
    const selection = filters.updateSelectedIdMap({ ...filter, selectedIdMap });
    return {
      ids: [selection.장르.id, selection.대분류?.id, selection.소분류?.id],
      count: filters.updateSelectedCount({ ...filter, selectedIdMap: selection }),
    };
  };
  expect(carryOver(full)).toEqual({ ids: ['웹소설', 10, 103], count: 1 });
  // Category 10 is gone from this tree, and 103 goes with it because its list was kept under 10.
  // The genre remains with its new count of 2.
  expect(carryOver(tree(node(null, '웹소설', 2, node(11, '무협', 2))))).toEqual({
    ids: ['웹소설', undefined, undefined],
    count: 2,
  });
  // Without its genre the selection falls back to all books, so the count is 9 and not the 2 of
  // the remaining genre.
  expect(carryOver(tree(node(null, '만화', 2)))).toEqual({ ids: ['전체', undefined, undefined], count: 9 });
});

test('the filter sheet has no choices before the filter is loaded', () => {
  expect(filters.buildSelectionContext(DEFAULT_LIBRARY_FILTER)).toEqual({
    genreList: [],
    categoryList: [],
    subCategoryList: [],
    selection: { genreId: '전체', categoryId: undefined, subCategoryId: undefined, count: 0 },
  });
  expect(filters.getTotalItemCount(DEFAULT_LIBRARY_FILTER)).toBe(0);
});
