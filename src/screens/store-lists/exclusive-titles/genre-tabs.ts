import type { QuvoOnlyInfoQuery } from '#/api/graphql/store-lists';

export type GenreTab = NonNullable<QuvoOnlyInfoQuery['preExclusives']>['tabs'][number];
export type GenreSubTab = NonNullable<GenreTab['subTabs']>[number];

/** The tab that a genre belongs to; the last one where several claim it. */
export const findGenreTab = (tabs: readonly GenreTab[], genre: string): GenreTab | undefined =>
  tabs.findLast(tab => tab.genre === genre || tab.subTabs?.some(subTab => subTab.genre === genre));
