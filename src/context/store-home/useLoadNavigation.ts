import { useEffect, useState } from 'react';
import { getNavigation, type NavigationAnswer } from '#/api/store-home-navigation';
import { getQuvoPlatform } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { useUserIdx } from '#/models/account/useUserIdx';
import { buildGenreHomeNavigation, type GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** Returns `null` for a navigation without genres, which is useless. */
function toRecord(answer: NavigationAnswer | null): GenreHomeNavigation | null {
  const navigation = answer && buildGenreHomeNavigation(answer.data);
  return navigation?.tabBar.length ? navigation : null;
}

/**
 * Loads the store home's navigation once for each edition and user. With `followsZelkan`, a change of the full-edition
 * mode changes the edition.
 */
export function useLoadNavigation(followsZelkan = true) {
  const { isZelkan } = useApp();
  const userIdx = useUserIdx();
  const [heldEdition, holdEdition] = useState(() => getQuvoPlatform(isZelkan));
  const edition = followsZelkan ? getQuvoPlatform(isZelkan) : heldEdition;
  if (edition !== heldEdition) holdEdition(edition);

  const [load, { data, isFetched, isFetching, refetch }] = useLazyQuery(
    QueryKey.GenreHomeNavigation(edition, userIdx),
    () => getNavigation(edition),
    {
      gcTime: Infinity,
      select: toRecord,
      staleTime: Infinity,
    },
  );
  // `load` keeps its identity, so the effect depends on what the key contains.
  useEffect(load, [edition, load, userIdx]);

  return { data: data ?? null, isFailed: isFetched && !isFetching && !data, refetch };
}
