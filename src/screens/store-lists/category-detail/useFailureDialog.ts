import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';

const stay = () => false;

/** Tells the user that a screen has nothing to show, and leaves it. */
export function useFailureDialog(failure: Error | undefined) {
  const close = useStableCallback(useCloseScreen());
  const isFocused = useSafeIsFocused();
  useEffect(() => {
    // One dialog tells it for all tabs.
    if (!failure || !isFocused || ModalHandler.getType()) return;
    const isOffline = isAxiosError(failure) && !failure.response;
    ModalHandler.addActionButton({ ...DefaultConfirmButton, onPress: close }).showModal(
      isOffline ? ModalType.NetworkError : ModalType.ServiceError,
      { onBackdrop: stay, onBackKey: stay },
    );
  }, [failure, isFocused, close]);
}
