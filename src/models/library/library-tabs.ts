import { RemoveUserInterestBookOption } from '#/api/graphql/enums';
import type { RemoveUserInterestBookMutationVariables } from '#/api/graphql/followed-titles';

/** The library's tabs, by name and by index. */
export enum LibraryTabIndex {
  RecentHome = 0,
  Shelf = 1,
  PurchasedBooks = 2,
  InterestContents = 3,
}

/** The library tabs whose lists the app renders itself. */
export const LibraryTabType = { InterestContents: 'InterestContents', RecentHome: 'RecentHome' } as const;
export type LibraryTabType = keyof typeof LibraryTabType;

export interface LibrarySelection {
  /** Whether everything was selected. The marked books in `selectedItems` are then the ones to keep. */
  isAll: boolean;
  selectedCount: number;
  selectedItems: Readonly<Record<string, boolean | undefined>>;
}

/** Returns the variables that remove the selected books. `listedIds` names all books where the server can't know them. */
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
