import {
  hashKey,
  notifyManager,
  type QueryFunction,
  type QueryKey,
  useQuery,
  useQueryClient,
  type UseQueryOptions,
} from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useVisit } from './late-answers';

type Settled<Data> = (data: Data | undefined, error: Error | undefined) => void;

/**
 * Calls `onSettled` after each load of the key by any component, with the cached value or the error. Direct writes to
 * the cache don't count. `claims` is called the instant a load ends, and decides whether to call `onSettled`.
 */
export function useQuerySettled<Data>(queryKey: QueryKey, onSettled: Settled<Data>, claims?: () => boolean) {
  const cache = useQueryClient().getQueryCache();
  const isOwnLoad = useStableCallback((hash: string) => hash === hashKey(queryKey) && (claims?.() ?? true));
  const report = useStableCallback(onSettled);

  const visit = useVisit();
  useEffect(() => {
    const isShown = visit.follow();
    return cache.subscribe(event => {
      if (event.type !== 'updated') return;
      const { action, query } = event;
      const hasEnded = action.type === 'error' || (action.type === 'success' && !action.manual);
      if (!hasEnded || !isOwnLoad(query.queryHash)) return;
      const [data, error] = action.type === 'error' ? [undefined, action.error as Error] : [query.state.data as Data];
      // Scheduled with the components' updates, so that an error thrown by the callback doesn't make the load fail.
      notifyManager.schedule(() => isShown() && report(data, error));
    });
  }, [cache, visit, isOwnLoad, report]);
}

export type LazyQueryOptions<FetchedData, Data, Key extends QueryKey> = Omit<
  UseQueryOptions<FetchedData, Error, Data, Key>,
  'enabled' | 'queryFn' | 'queryKey'
> & {
  /** Called after each load that this component requested, with the value after `select` or the error. */
  onSettled?: Settled<Data>;
};

/**
 * A query that loads only on request. `start` loads missing or stale data, `refetch` always loads. If the key changes
 * before the load ends, the new key loads as well. `hasFailed` means that this component's own request failed and isn't
 * running again; `isError` may be left from an earlier visit.
 */
export function useLazyQuery<FetchedData, Data = FetchedData, Key extends QueryKey = QueryKey>(
  queryKey: Key,
  queryFn: QueryFunction<FetchedData, Key>,
  { onSettled, ...options }: LazyQueryOptions<FetchedData, Data, Key> = {},
) {
  // Each start opens a new request, which is closed the instant its load ends: a refetch rule that runs in `onSettled`,
  // before the next render, must already find this query idle.
  const [request, setRequest] = useState({ isOpen: false });
  const latestRequest = useRef(request);
  const [hasOwnLoadFailed, setHasOwnLoadFailed] = useState(false);

  const start = useCallback(() => {
    latestRequest.current = { isOpen: true };
    setRequest(latestRequest.current);
  }, []);

  const result = useQuery({ ...options, queryKey, queryFn, enabled: () => request.isOpen });

  useQuerySettled<FetchedData>(
    queryKey,
    (data, error) => {
      setHasOwnLoadFailed(Boolean(error));
      if (!onSettled) return;
      if (error) return onSettled(undefined, error);
      const select = options.select ?? (whole => whole as unknown as Data);
      let selected: Data;
      try {
        selected = select(data as FetchedData);
      } catch (failure) {
        return onSettled(undefined, failure as Error);
      }
      onSettled(selected, undefined);
    },
    () => {
      const wasOpen = latestRequest.current.isOpen;
      latestRequest.current.isOpen = false;
      return wasOpen;
    },
  );

  const load = result.refetch;
  const refetch: typeof load = useCallback(
    refetchOptions => {
      start();
      return load(refetchOptions);
    },
    [start, load],
  );

  const hasFailed = hasOwnLoadFailed && result.isError && !result.isFetching;
  return [start, { ...result, hasFailed, refetch }] as const;
}
