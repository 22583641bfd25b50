import { RemoveUserInterestBookOption } from '#/api/graphql/enums';
import type { RemoveUserInterestBookMutationVariables } from '#/api/graphql/followed-titles';

/** The library's tabs, by name and by index. */
export enum LibraryTabIndex {
  RecentHome = 0,
  Shelf = 1,
  PurchasedBooks = 2,
  InterestContents = 3,
}

/** The tabs whose lists the app draws itself. */
export const LibraryTabType = { InterestContents: 'InterestContents', RecentHome: 'RecentHome' } as const;
export type LibraryTabType = keyof typeof LibraryTabType;

export interface LibrarySelection {
  /** Everything was chosen: the marked books are then those to keep. */
  isAll: boolean;
  selectedCount: number;
  selectedItems: Readonly<Record<string, boolean | undefined>>;
}

/** What to remove. Where the server can't know which books "all" are, `listedIds` names them. */
export function getRemoveLibraryBooksVariables(
  { isAll, selectedCount, selectedItems }: LibrarySelection,
  categoryIncludes: number[],
  listedIds?: readonly string[],
): RemoveUserInterestBookMutationVariables {
  const { All, Exclude, Include } = RemoveUserInterestBookOption;
  if (isAll && listedIds) return { bookIds: listedIds.filter(id => !selectedItems[id]), categoryIncludes, option: Include };
  return {
    bookIds: Object.keys(selectedItems).filter(id => selectedItems[id]),
    categoryIncludes,
    option: isAll ? (selectedCount === 0 ? All : Exclude) : Include,
  };
}
