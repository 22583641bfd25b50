import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INITIAL_TOAST_POSITION, ToastHandler, type ToastPosition } from '#/ui/toast/ToastHandler';

/** Keeps toasts above what the screen has at its bottom, while it is focused. With null they stay where they are. */
export function useToastPosition(position: ToastPosition | null = INITIAL_TOAST_POSITION) {
  const isFocused = useIsFocused();
  const bottom = position?.bottom;
  useEffect(() => {
    if (isFocused && bottom !== undefined) ToastHandler.setPosition({ bottom });
  }, [isFocused, bottom]);
}
