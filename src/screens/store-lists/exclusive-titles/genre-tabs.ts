import type { QuvoOnlyInfoQuery } from '#/api/graphql/store-lists';

export type GenreTab = NonNullable<QuvoOnlyInfoQuery['preExclusives']>['tabs'][number];
export type GenreSubTab = NonNullable<GenreTab['subTabs']>[number];

/** The tab that each genre belongs to; the last one where several claim it. */
export const getGenreTabMap = (tabs: readonly GenreTab[]): ReadonlyMap<string, GenreTab> =>
  new Map(tabs.flatMap(tab => [...(tab.subTabs ?? []), tab].map(({ genre }) => [genre, tab])));
