import { useCallback, useEffect, useRef, useState } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { checkNetwork, type OfflineWarnings } from './check-network';

/** Knows the connection as of the last probe: when shown, when the screen's focus changes, when the trigger turns on. */
export function useNetworkConnected(recheckTrigger?: unknown) {
  const [isNetworkConnected, setIsNetworkConnected] = useState(true);
  const isFocused = useSafeIsFocused();
  const latestProbe = useRef(0);

  // Callers hold on to it.
  const retryNetworkCheck = useCallback(async (warnings?: OfflineWarnings): Promise<boolean> => {
    const probe = (latestProbe.current += 1);
    const isConnected = await checkNetwork(warnings);
    // Answers may overtake each other.
    if (probe === latestProbe.current) setIsNetworkConnected(isConnected);
    return isConnected;
  }, []);

  useEffect(() => void retryNetworkCheck(), [isFocused, retryNetworkCheck]);
  useEffect(() => {
    if (recheckTrigger) void retryNetworkCheck();
  }, [recheckTrigger, retryNetworkCheck]);

  return { isNetworkConnected, retryNetworkCheck };
}
