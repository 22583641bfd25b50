import type { RemoveUserInterestBookMutationVariables } from '#/api/graphql';
import { RemoveUserInterestBookOption } from '#/api/graphql/enums';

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

interface Selection {
  /** Everything was chosen: the marked books are then those to keep. */
  isAll: boolean;
  selectedCount: number;
  selectedItems: Readonly<Record<string, boolean | undefined>>;
}

export function getRemoveLibraryBooksVariables(
  { isAll, selectedCount, selectedItems }: Selection,
  categoryIncludes: number[],
): RemoveUserInterestBookMutationVariables {
  const { All, Exclude, Include } = RemoveUserInterestBookOption;
  return {
    bookIds: Object.keys(selectedItems).filter(id => selectedItems[id]),
    categoryIncludes,
    option: isAll ? (selectedCount === 0 ? All : Exclude) : Include,
  };
}
