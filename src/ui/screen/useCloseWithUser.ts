import { useEffect } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useCloseScreen } from './useCloseScreen';

/** Closes a screen that belongs to one user, such as a choice among the user's books, when the user signs out. */
export function useCloseWithUser(leave?: () => void): void {
  const closeScreen = useCloseScreen();
  const close = useStableCallback(leave ?? closeScreen);
  useEffect(() => AccountBridge.departures.add(() => close()), [close]);
}
