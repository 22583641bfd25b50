/** Levels of a library filter. The values are both field names of the state and headings of the filter sheet. */
export const LibraryFilterType = { Genre: '장르', Category: '대분류', SubCategory: '소분류' } as const;

export type LibraryFilterType = (typeof LibraryFilterType)[keyof typeof LibraryFilterType];

/** The numeric id of a category, or the name of an entry without an id. */
export type LibraryFilterId = string | number;

export interface LibraryFilterEntry {
  id: LibraryFilterId;
  title: string;
  count: number;
  /** Key of the list that contains the entry. */
  parentId?: LibraryFilterId;
  /** Ids of all descendants. */
  childIds: LibraryFilterId[];
}

interface LibraryFilterChoice {
  id: LibraryFilterId;
  title: string;
}

export type LibraryFilterMap = Partial<Record<LibraryFilterId, LibraryFilterEntry[]>>;

export interface LibraryFilterSelection {
  장르: LibraryFilterChoice;
  대분류?: LibraryFilterChoice;
  소분류?: LibraryFilterChoice;
}

export interface LibraryFilter {
  /** How many books the selection covers. */
  selectedCount: number;
  selectedIdMap: LibraryFilterSelection;
  /** One list, under the key 0: all books, then every genre. */
  장르: LibraryFilterMap;
  /** Lists under their genre's id. */
  대분류: LibraryFilterMap;
  /** Lists under their major category's id. */
  소분류: LibraryFilterMap;
}

/** The tree's root, which covers every book and has no id of its own. */
export const ALL_BOOKS: LibraryFilterChoice = { id: '전체', title: '전체' };

export const DEFAULT_LIBRARY_FILTER: LibraryFilter = {
  selectedCount: 0,
  selectedIdMap: { 장르: ALL_BOOKS },
  장르: {},
  대분류: {},
  소분류: {},
};
