import { useNavigation } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';

const stay = () => false;

/** Tells the user that a screen has nothing to show, and leaves it. */
export function useFailureDialog(failure: Error | undefined) {
  const navigation = useNavigation();
  const isFocused = useSafeIsFocused();
  useEffect(() => {
    // One dialog tells it for all tabs.
    if (!failure || !isFocused || ModalHandler.getType()) return;
    const isOffline = isAxiosError(failure) && !failure.response;
    ModalHandler.addActionButton({ ...DefaultConfirmButton, onPress: () => navigation.goBack() }).showModal(
      isOffline ? ModalType.NetworkError : ModalType.ServiceError,
      { onBackdrop: stay, onBackKey: stay },
    );
  }, [failure, isFocused, navigation]);
}
