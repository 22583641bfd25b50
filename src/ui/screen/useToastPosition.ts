import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { INITIAL_TOAST_POSITION, ToastHandler, type ToastPosition } from '#/ui/toast/ToastHandler';

/** Keeps toasts above the bottom bar of the focused screen. `null` leaves their position unchanged. */
export function useToastPosition(position: ToastPosition | null = INITIAL_TOAST_POSITION) {
  const isFocused = useIsFocused();
  const bottom = position?.bottom;
  useEffect(() => {
    if (isFocused && bottom !== undefined) ToastHandler.setPosition({ bottom });
  }, [isFocused, bottom]);
}
