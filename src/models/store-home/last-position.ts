import { type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { QueryKey } from '#/store/QueryKey';
import { Storage } from '#/store/Storage';
import { generateSubTabMapKey, type LastGenreHomeNavigation } from './navigation-record';

const queryKey = QueryKey.LastGenreHomeNavigation;
const StorageKey = {
  tabBar: 'GENRE_HOME_TAB_BAR',
  tabMap: 'GENRE_HOME_TAB_MAP',
  subTabMap: 'GENRE_HOME_SUB_TAB_MAP',
} as const;

const read = (client: QueryClient) => client.getQueryData<LastGenreHomeNavigation>(queryKey);

async function load(client: QueryClient): Promise<void> {
  if (read(client)) return;
  const [subTabMap, tabBar, tabMap] = await Storage.multiGet([StorageKey.subTabMap, StorageKey.tabBar, StorageKey.tabMap]);
  // A choice that the user made while loading is newer than the stored one.
  client.setQueryData(queryKey, { subTabMap, tabBar, tabMap, ...read(client) });
}

/**
 * Returns the user's last position in the store home, which the whole app shares and keeps across launches. Each
 * component has its own copy, which follows others' changes only while subscribed through `handleObserver`.
 */
export function useLastGenreHomeNavigation() {
  const client = useQueryClient();
  const [lastGenreHomeNavigation, adopt] = useState(() => read(client));

  useLayoutEffect(() => {
    client.setQueryDefaults(queryKey, { gcTime: Infinity, staleTime: Infinity });
    void load(client).then(() => adopt(read(client)));
  }, [client]);

  const update = (change: (last: LastGenreHomeNavigation) => LastGenreHomeNavigation): LastGenreHomeNavigation => {
    const next = change(read(client) ?? {});
    client.setQueryData(queryKey, next);
    adopt(next);
    return next;
  };

  return {
    lastGenreHomeNavigation,

    updateLastGenreHomeTabBar(tabBar: string) {
      void Storage.setItem(StorageKey.tabBar, tabBar);
      return update(last => ({ ...last, tabBar }));
    },

    updateLastGenreHomeTab(tabBar: string, tab: string, subTab?: string) {
      const key = generateSubTabMapKey(tabBar, tab);
      const next = update(last => ({
        subTabMap: { ...last.subTabMap, [key]: subTab ?? last.subTabMap?.[key] },
        tabBar,
        tabMap: { ...last.tabMap, [tabBar]: tab },
      }));
      void Storage.setItem(StorageKey.tabBar, next.tabBar);
      void Storage.setItem(StorageKey.tabMap, next.tabMap);
      void Storage.setItem(StorageKey.subTabMap, next.subTabMap);
      return next;
    },

    /** Subscribes to changes by other components. Returns the unsubscribe function. */
    handleObserver() {
      const observer = new QueryObserver<LastGenreHomeNavigation>(client, { queryKey, enabled: false });
      const follow = (position?: LastGenreHomeNavigation) => {
        if (position?.tabBar) adopt(position);
      };
      const unsubscribe = observer.subscribe(({ data }) => follow(data));
      // The position may have changed since this component rendered.
      follow(read(client));
      return unsubscribe;
    },
  };
}

export function useFollowedGenreHomeNavigation() {
  const last = useLastGenreHomeNavigation();
  const follow = useStableCallback(last.handleObserver);
  useEffect(() => follow(), [follow]);
  return last;
}
