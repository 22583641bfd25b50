/*
 * Turns a load failure into a modal error dialog while the screen has focus.
 */
import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';

const stay = () => false;

/** Shows an error dialog whose button closes the screen. */
export function useFailureDialog(failure: Error | undefined) {
  // The stable callback keeps the effect from running again merely because a render made a new
  // close function.
  const close = useStableCallback(useCloseScreen());
  const isFocused = useSafeIsFocused();
  useEffect(() => {
    // If several tabs fail, one dialog is enough.
    if (!failure || !isFocused || ModalHandler.getType()) return;
    // An Axios error without a response means that no answer arrived, as with a lost connection or
    // a timeout. A 500 answer has a response and so counts as a service error.
    const isOffline = isAxiosError(failure) && !failure.response;
    ModalHandler.addActionButton({ ...DefaultConfirmButton, onPress: close }).showModal(
      isOffline ? ModalType.NetworkError : ModalType.ServiceError,
      { onBackdrop: stay, onBackKey: stay },
    );
  }, [failure, isFocused, close]);
}
