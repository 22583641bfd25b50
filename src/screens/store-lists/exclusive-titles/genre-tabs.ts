import type { QuvoOnlyInfoQuery } from '#/api/graphql/store-lists';

export type GenreTab = NonNullable<QuvoOnlyInfoQuery['preExclusives']>['tabs'][number];
export type GenreSubTab = NonNullable<GenreTab['subTabs']>[number];

/** Finds the tab that contains a genre, or the last one if several do. */
export const findGenreTab = (tabs: readonly GenreTab[], genre: string): GenreTab | undefined =>
  tabs.findLast(tab => tab.genre === genre || tab.subTabs?.some(subTab => subTab.genre === genre));
