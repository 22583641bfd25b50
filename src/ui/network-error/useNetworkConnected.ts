import { useCallback, useEffect, useState } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useVisit } from '#/store/late-answers';
import { checkNetwork, type OfflineWarnings } from './check-network';

/** Checks the network on mount, when the screen's focus changes, and when `recheckTrigger` turns truthy. */
export function useNetworkConnected(recheckTrigger?: unknown) {
  const [isNetworkConnected, setIsNetworkConnected] = useState(true);
  const isFocused = useSafeIsFocused();
  const probes = useVisit();

  // Memoised, since callers list the function as a dependency.
  const retryNetworkCheck = useCallback(
    (warnings?: OfflineWarnings): Promise<boolean> => {
      const isLatest = probes.begin();
      return checkNetwork(warnings).then(isConnected => {
        if (isLatest()) setIsNetworkConnected(isConnected);
        return isConnected;
      });
    },
    [probes],
  );

  useEffect(() => void retryNetworkCheck(), [isFocused, retryNetworkCheck]);
  useEffect(() => {
    if (recheckTrigger) void retryNetworkCheck();
  }, [recheckTrigger, retryNetworkCheck]);

  return { isNetworkConnected, retryNetworkCheck };
}
