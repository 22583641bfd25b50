import { QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { QueryKey } from '#/store/QueryKey';
import { Storage } from '#/store/Storage';
import { generateSubTabMapKey, type LastGenreHomeNavigation } from './navigation-record';

const queryKey = QueryKey.LastGenreHomeNavigation;
const StorageKey = {
  tabBar: 'GENRE_HOME_TAB_BAR',
  tabMap: 'GENRE_HOME_TAB_MAP',
  subTabMap: 'GENRE_HOME_SUB_TAB_MAP',
} as const;

async function readStored(): Promise<LastGenreHomeNavigation> {
  const [subTabMap, tabBar, tabMap] = await Storage.multiGet([StorageKey.subTabMap, StorageKey.tabBar, StorageKey.tabMap]);
  return { subTabMap, tabBar, tabMap } as LastGenreHomeNavigation;
}

/**
 * Where in the store home the user was last: one record for the whole app, kept across launches. Each holder has a copy
 * of its own, which follows other holders' changes only while it is subscribed through `handleObserver`.
 */
export function useLastGenreHomeNavigation() {
  const client = useQueryClient();
  const [lastGenreHomeNavigation, adopt] = useState(() => client.getQueryData<LastGenreHomeNavigation>(queryKey));

  useLayoutEffect(() => {
    client.setQueryDefaults(queryKey, { gcTime: Infinity, staleTime: Infinity });
    if (client.getQueryData(queryKey)) return;
    void readStored().then(stored => {
      // A choice made meanwhile is newer than what was stored.
      const last = { ...stored, ...client.getQueryData<LastGenreHomeNavigation>(queryKey) };
      client.setQueryData(queryKey, last);
      adopt(last);
    });
  }, [client]);

  const update = (change: (last: LastGenreHomeNavigation) => LastGenreHomeNavigation): LastGenreHomeNavigation => {
    const next = change(client.getQueryData<LastGenreHomeNavigation>(queryKey) ?? {});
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

    /** Returns what ends the subscription. */
    handleObserver() {
      const observer = new QueryObserver<LastGenreHomeNavigation>(client, { queryKey, enabled: false });
      return observer.subscribe(({ data }) => {
        if (data?.tabBar) adopt(data);
      });
    },
  };
}

/** The last position, whoever changes it. */
export function useFollowedGenreHomeNavigation() {
  const last = useLastGenreHomeNavigation();
  const follow = useEffectEvent(last.handleObserver);
  useEffect(() => follow(), []);
  return last;
}
