import { useIsFocused } from '@react-navigation/native';
import { QueryObserver, type QueryKey as Key, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ErrorBoundaryQueryCacheScope, REFRESHING_TIME_MS } from '#/store/QueryKey';
import type { NetworkErrorHandle } from '#/ui/network-error/NetworkErrorBoundary';

const queryKey = ErrorBoundaryQueryCacheScope.GenreHome;

/** Calls `onChange` with each new list of failed queries. */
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

/** Where the user is going. A change makes a failed store home retry. */
interface Destination {
  /** The user's last position in the store home. */
  last?: object;
  link?: object;
  userIdx?: number;
}

/** Controls the store home's error page and its retries. */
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
    // Clears all failures, since pages that don't remount can't clear theirs. Remounted pages reload by themselves.
    client.setQueryData(queryKey, []);
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
  });

  useEffect(() => {
    if (isFocused) void errorBoundaryRef.current?.onRefreshNetwork(() => void onRefresh());
  }, [isFocused, last, link, onRefresh, userIdx]);

  return { errorBoundaryRef, isRefreshing, isServiceError, onRefresh };
}
