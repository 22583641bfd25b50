import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { AnalyticsBridge } from '#/analytics/AnalyticsBridge';
import { forgetQueries } from '#/store/forget-queries';
import { isSliceKey } from '#/store/slices';
import { FirebaseCloudMessaging } from './cloud-messaging';

interface Identity {
  queryClient: QueryClient;
  ffid?: string | null;
  userId?: string | null;
}

export function useBootstrap({ queryClient, ffid, userId }: Identity) {
  const isRunning = useRef(false);

  useEffect(() => {
    if (isRunning.current) dropServerData(queryClient);
    isRunning.current = true;

    void Analytics.initIfOnce(ffid, userId);
    const subscriptions = [AnalyticsBridge.registerDispatchListener(), AnalyticsBridge.registerAttributionToolParamsRequiredListener()];
    void FirebaseCloudMessaging.init();
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [queryClient, ffid, userId]);

  useEffect(() => () => queryClient.clear(), [queryClient]);
}

/**
 * Clears server data when other launch values arrive. The slices stay: nothing would load the account again, and
 * default settings would overwrite the user's own.
 */
const dropServerData = (queryClient: QueryClient) => forgetQueries(queryClient, { predicate: ({ queryKey }) => !isSliceKey(queryKey) });
