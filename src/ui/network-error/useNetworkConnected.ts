import { useCallback, useEffect, useState } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useVisit } from '#/store/late-answers';
import { checkNetwork, type OfflineWarnings } from './check-network';

/** Knows the connection as of the last probe: when shown, when the screen's focus changes, when the trigger turns on. */
export function useNetworkConnected(recheckTrigger?: unknown) {
  const [isNetworkConnected, setIsNetworkConnected] = useState(true);
  const isFocused = useSafeIsFocused();
  const probes = useVisit();

  // Callers hold on to it.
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
