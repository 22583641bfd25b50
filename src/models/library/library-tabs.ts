import { RemoveUserInterestBookOption } from '#/api/graphql/enums';
import type { RemoveUserInterestBookMutationVariables } from '#/api/graphql/followed-titles';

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
  /** Whether everything was selected. `selectedItems` then marks the books to keep. */
  isAll: boolean;
  selectedCount: number;
  selectedItems: Readonly<Record<string, boolean | undefined>>;
}

/** `listedIds` names all listed books, for lists where the server can't know what "all" includes. */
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
