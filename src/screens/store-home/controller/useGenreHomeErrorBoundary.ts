import { useIsFocused } from '@react-navigation/native';
import { QueryObserver, type QueryKey as Key, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ErrorBoundaryQueryCacheScope, REFRESHING_TIME_MS } from '#/store/QueryKey';
import type { NetworkErrorHandle } from '#/ui/network-error/NetworkErrorBoundary';

const queryKey = ErrorBoundaryQueryCacheScope.GenreHome;

/** Hands on each new list of failed queries. */
function useErrorBoundaryObserver(onChange: (failed: readonly Key[]) => void): void {
  const client = useQueryClient();
  const tell = useStableCallback(onChange);
  useLayoutEffect(() => {
    client.setQueryDefaults(queryKey, { gcTime: Infinity, staleTime: Infinity });
    tell(client.getQueryData<Key[]>(queryKey) ?? []);
    const observer = new QueryObserver<Key[]>(client, { queryKey, enabled: false });
    return observer.subscribe(({ data }) => tell(data ?? []));
  }, [client, tell]);
}

/** What makes a failed store home try again by itself: whoever goes elsewhere in it has no use for the old failure. */
interface Destination {
  /** The last position. */
  last?: object;
  link?: object;
  userIdx?: number;
}

/** The store home's error page: shown while a page has failed, left by trying again. */
export function useGenreHomeErrorBoundary(reloadNavigation: (() => unknown) | undefined, { last, link, userIdx }: Destination) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const errorBoundaryRef = useRef<NetworkErrorHandle>(null);
  const [isServiceError, setIsServiceError] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  useErrorBoundaryObserver(failed => setIsServiceError(failed.length > 0));

  const onRefresh = useStableCallback(async () => {
    setIsRefreshing(true);
    void reloadNavigation?.();
    // Pages load anew when they are drawn again; a page that isn't has nobody who could take its failure back.
    client.setQueryData(queryKey, []);
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
  });

  useEffect(() => {
    if (isFocused) void errorBoundaryRef.current?.onRefreshNetwork(() => void onRefresh());
  }, [isFocused, last, link, onRefresh, userIdx]);

  return { errorBoundaryRef, isRefreshing, isServiceError, onRefresh };
}
