/*
 * Turns the server's category tree into flat lists, one for each parent, and works out counts and
 * category ids from the user's selection in them. A list is stored by level and by the key of its
 * parent, so finding an entry takes the selected id of the level above. Choices return a new
 * filter and leave the given one unchanged. After a reload the old selection is checked against
 * the new lists before its count is read.
 */
import type { FilterNode as ServerNode } from '#/api/graphql/selections';
import { isNumeric } from '#/base/value-tests';
import {
  ALL_BOOKS,
  DEFAULT_LIBRARY_FILTER,
  type LibraryFilter,
  type LibraryFilterEntry,
  type LibraryFilterId,
  type LibraryFilterMap,
  type LibraryFilterSelection,
  LibraryFilterType,
} from '#/store/library-filter-state';

const { Genre, Category, SubCategory } = LibraryFilterType;

/** Key of the only list at the genre level. */
const GENRES = 0;

const LibraryFilterRange = { ALL: 'ALL', GENRE: 'GENRE', CATEGORY: 'CATEGORY' } as const;

type LibraryFilterRange = keyof typeof LibraryFilterRange;

interface FilterNode {
  id?: LibraryFilterId | null;
  name: string;
  range: LibraryFilterRange;
  count: number;
  children: FilterNode[];
}

interface FilterQueryResult {
  recentReadFilter?: ServerNode<string> | null;
  userInterestBookFilter?: ServerNode<string> | null;
}

/**
 * A plain truth test would reject the id 0.
 */
const hasId = (id?: LibraryFilterId | null): id is LibraryFilterId => id !== undefined && id !== null && id !== '';

/**
 * Genres can come without an id and then go by their name. The lists and the `parentId` of their
 * entries use this same key, so they have to change together.
 */
const keyOf = ({ id, name }: FilterNode) => (hasId(id) ? id : name);

/**
 * The default covers undefined children and `??` covers null. Any range other than CATEGORY
 * becomes GENRE, which leaves ALL to the root entry alone.
 */
const buildFilterChildren = (nodes: readonly ServerNode<string>[] | null = []): FilterNode[] =>
  (nodes ?? []).map(({ children, count, id, name, range }) => ({
    children: buildFilterChildren(children),
    count,
    id,
    name,
    range: range === LibraryFilterRange.CATEGORY ? LibraryFilterRange.CATEGORY : LibraryFilterRange.GENRE,
  }));

/**
 * Lists the direct children first, then the deeper levels. A node without an id is left out, but
 * its children are still included.
 */
const descendantIds = ({ children }: FilterNode): LibraryFilterId[] => [
  ...children.map(({ id }) => id).filter(hasId),
  ...children.flatMap(descendantIds),
];

/**
 * The entry for all books gets no child ids, because an empty list is what makes the list queries
 * run without a category filter.
 */
const toEntry = (node: FilterNode, parentId?: LibraryFilterId): LibraryFilterEntry => ({
  id: keyOf(node),
  title: node.name,
  count: node.count,
  parentId,
  childIds: node.range === LibraryFilterRange.ALL ? [] : descendantIds(node),
});

/**
 * Nodes without children get no list, so readers must expect undefined for a key. Of two nodes
 * with the same key, the later one wins.
 */
const childLists = (nodes: readonly FilterNode[]): LibraryFilterMap =>
  Object.fromEntries(
    nodes.filter(({ children }) => children.length > 0).map(node => [keyOf(node), node.children.map(child => toEntry(child, keyOf(node)))]),
  );

/** Builds the filter from the server's category tree for one of the two library lists. */
export function buildLibraryFilterResponse(result: FilterQueryResult): LibraryFilter {
  // The test is for the presence of the field, not its value: a `recentReadFilter` of null leads
  // to the default filter and not to the other field.
  const root = 'recentReadFilter' in result ? result.recentReadFilter : result.userInterestBookFilter;
  if (!root) return DEFAULT_LIBRARY_FILTER;
  const genres = buildFilterChildren(root.children);
  const all = toEntry({ ...root, children: genres, range: LibraryFilterRange.ALL });
  return {
    selectedCount: root.count,
    selectedIdMap: { [Genre]: { id: all.id, title: all.title } },
    [Genre]: { [GENRES]: [all, ...genres.map(genre => toEntry(genre))] },
    [Category]: childLists(genres),
    [SubCategory]: childLists(genres.flatMap(({ children }) => children)),
  };
}

/**
 * Parent keys are property names, so 10 and '10' reach the same list, but the entry's id is
 * compared strictly and must have the same type. The parent key is tested against undefined since
 * `GENRES` is 0.
 */
const findEntry = (
  filter: LibraryFilter,
  level: LibraryFilterType,
  parentKey: LibraryFilterId | undefined,
  id: LibraryFilterId | undefined,
) => (parentKey === undefined ? undefined : filter[level][parentKey]?.find(entry => entry.id === id));

const getFilterCount = (
  filter: LibraryFilter,
  level: LibraryFilterType,
  parentKey: LibraryFilterId | undefined,
  id: LibraryFilterId | undefined,
) => findEntry(filter, level, parentKey, id)?.count ?? 0;

/** Returns the selected entries that the filter's lists still contain. */
function selectedEntries(filter: LibraryFilter) {
  // A category is searched only under the selected genre, and a subcategory only under the
  // selected category.
  const { [Genre]: genre, [Category]: category, [SubCategory]: subCategory } = filter.selectedIdMap;
  return {
    genre: findEntry(filter, Genre, GENRES, genre?.id),
    category: findEntry(filter, Category, genre?.id, category?.id),
    subCategory: findEntry(filter, SubCategory, category?.id, subCategory?.id),
  };
}

/** Returns the filter with a new choice at one level. Without an id, a major or minor category is deselected. */
export function buildLibraryFilterMap(filter: LibraryFilter, level: LibraryFilterType, id?: LibraryFilterId, title = ''): LibraryFilter {
  const { [Genre]: genre, [Category]: category } = filter.selectedIdMap;
  const choice = id === undefined ? undefined : { id, title };
  const genreCount = () => getFilterCount(filter, Genre, GENRES, genre.id);
  const categoryCount = (categoryId?: LibraryFilterId) => getFilterCount(filter, Category, genre.id, categoryId);

  // A new genre drops both category levels, as their lists belong to the genre chosen before.
  if (level === Genre) {
    return {
      ...filter,
      selectedCount: getFilterCount(filter, Genre, GENRES, id),
      selectedIdMap: { [Genre]: choice ?? ALL_BOOKS },
    };
  }
  // Deselecting falls back to the count one level up. In a genre of 7 books, choosing a category
  // of 5 gives 5, and deselecting it gives 7 again.
  if (level === Category) {
    return {
      ...filter,
      selectedCount: choice ? categoryCount(id) : genreCount(),
      selectedIdMap: { [Genre]: genre, [Category]: choice },
    };
  }
  return {
    ...filter,
    selectedCount: choice ? getFilterCount(filter, SubCategory, category?.id, id) : categoryCount(category?.id),
    selectedIdMap: { [Genre]: genre, [Category]: category, [SubCategory]: choice },
  };
}

/** Returns the selection without entries that the filter's lists lack. */
export function updateSelectedIdMap(filter: LibraryFilter): LibraryFilterSelection {
  const { genre, category, subCategory } = selectedEntries(filter);
  const { selectedIdMap } = filter;
  // Keeps the stored choices and not the entries found, so a title stays as it was chosen. Only
  // the genre has a fallback, because a selection always has one.
  return {
    [Genre]: genre ? selectedIdMap[Genre] : ALL_BOOKS,
    [Category]: category && selectedIdMap[Category],
    [SubCategory]: subCategory && selectedIdMap[SubCategory],
  };
}

export function updateSelectedCount(filter: LibraryFilter) {
  const { genre, category, subCategory } = selectedEntries(filter);
  // The deepest entry found decides. `??` picks between entries, so an entry with a count of 0
  // still gives 0. The stored count is used only if no level is found.
  return (subCategory ?? category ?? genre)?.count ?? filter.selectedCount;
}

/** Rebuilds the filter from a reloaded tree and keeps the selection as far as the tree still has it. */
export function renewLibraryFilter({ selectedIdMap }: LibraryFilter, result: FilterQueryResult): LibraryFilter {
  const loaded = buildLibraryFilterResponse(result);
  // The selection has to be cut down before the count is read, since the count follows from it.
  // Until then `selectedCount` is that of the whole tree.
  const renewed = { ...loaded, selectedIdMap: updateSelectedIdMap({ ...loaded, selectedIdMap }) };
  return { ...renewed, selectedCount: updateSelectedCount(renewed) };
}

/** Returns the category ids that the selection covers, for the list queries. An empty list means no filter. */
export function getCategoryIncludes(filter: LibraryFilter): number[] {
  const { genre, category, subCategory } = selectedEntries(filter);
  const selectedCategory = filter.selectedIdMap[Category];
  const ids = (): LibraryFilterId[] => {
    if (subCategory) return [subCategory.id];
    // Tests the stored choice and not the entry found, so a category that the lists lack still
    // filters by its own id instead of widening to the whole genre.
    if (selectedCategory) return category?.childIds.length ? category.childIds : [selectedCategory.id];
    return genre?.childIds ?? [];
  };
  // An id can be a name where the server gave none, and the queries take only numbers. For
  // example, '101' becomes 101.
  return ids().filter(isNumeric).map(Number);
}

/**
 * Without a selected category, the subcategories are looked up under 0, which gives an empty list
 * as long as no category has that id. The genre is checked against the lists, while the category
 * ids are passed on as stored.
 */
export function buildSelectionContext(filter: LibraryFilter) {
  const { [Genre]: genre, [Category]: category, [SubCategory]: subCategory } = filter.selectedIdMap;
  return {
    genreList: filter[Genre][GENRES] ?? [],
    categoryList: filter[Category][genre?.id ?? ALL_BOOKS.id] ?? [],
    subCategoryList: filter[SubCategory][category?.id ?? GENRES] ?? [],
    selection: {
      genreId: selectedEntries(filter).genre?.id ?? ALL_BOOKS.id,
      categoryId: category?.id,
      subCategoryId: subCategory?.id,
      count: filter.selectedCount,
    },
  };
}

/**
 * Doesn't depend on the selection. The root entry is found only if its key equals `ALL_BOOKS.id`,
 * otherwise the total is 0.
 */
export const getTotalItemCount = (filter: LibraryFilter) => getFilterCount(filter, Genre, GENRES, ALL_BOOKS.id);

/** Whether the user chose a genre without categories. The server filters only by category, so it then lists everything. */
export const isFilterWithoutCategories = ({ selectedIdMap }: LibraryFilter, categoryIncludes: readonly number[]) =>
  categoryIncludes.length === 0 && selectedIdMap[Genre].id !== ALL_BOOKS.id;
