import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INITIAL_TOAST_POSITION, ToastHandler, type ToastPosition } from '#/ui/toast/ToastHandler';

/** Keeps toasts above what the screen has at its bottom, while it is focused. */
export function useToastPosition({ bottom }: ToastPosition = INITIAL_TOAST_POSITION) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) ToastHandler.setPosition({ bottom });
  }, [isFocused, bottom]);
}
