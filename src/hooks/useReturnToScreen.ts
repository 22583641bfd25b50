/*
 * Calls `onReturn` when the screen gains focus after the hook has seen it without; mounting on a
 * focused screen is no return.
 */
import { useEffect, useRef } from 'react';
import { useSafeIsFocused } from './useSafeIsFocused';
import { useStableCallback } from './useStableCallback';

export function useReturnToScreen(onReturn: () => void): void {
  const isFocused = useSafeIsFocused();
  const wasLeft = useRef(false);
  const change = useStableCallback(() => {
    if (isFocused && wasLeft.current) onReturn();
    wasLeft.current = !isFocused;
  });
  useEffect(() => change(), [isFocused, change]);
}
