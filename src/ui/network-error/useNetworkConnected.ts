import NetInfo from '@react-native-community/netinfo';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';

interface Warnings {
  showDisconnectedModal?: boolean;
  /** Comes before the dialog. */
  showDisconnectedToast?: boolean;
}

/** Knows the connection as of the last probe: when shown, when the screen's focus changes, when the trigger turns on. */
export function useNetworkConnected(recheckTrigger?: unknown) {
  const [isNetworkConnected, setIsNetworkConnected] = useState(true);
  const isFocused = useSafeIsFocused();
  const latestProbe = useRef(0);

  // Callers hold on to it.
  const retryNetworkCheck = useCallback(async (warnings: Warnings = {}): Promise<boolean> => {
    const probe = (latestProbe.current += 1);
    const { isConnected } = await NetInfo.fetch();
    if (!isConnected && warnings.showDisconnectedToast) ToastHandler.showToast(ToastType.DisconnectNetwork);
    else if (!isConnected && warnings.showDisconnectedModal) ModalHandler.showModal(ModalType.Offline);
    // Answers may overtake each other.
    if (probe === latestProbe.current) setIsNetworkConnected(Boolean(isConnected));
    return Boolean(isConnected);
  }, []);

  useEffect(() => void retryNetworkCheck(), [isFocused, retryNetworkCheck]);
  useEffect(() => {
    if (recheckTrigger) void retryNetworkCheck();
  }, [recheckTrigger, retryNetworkCheck]);

  return { isNetworkConnected, retryNetworkCheck };
}
