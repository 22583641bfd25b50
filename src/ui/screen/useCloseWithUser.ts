import { useEffect } from 'react';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useCloseScreen } from './useCloseScreen';

/** For a screen that is one user's, such as a choice among that user's books: it closes when the user has gone. */
export function useCloseWithUser(leave?: () => void): void {
  const closeScreen = useCloseScreen();
  const close = useStableCallback(leave ?? closeScreen);
  useEffect(() => AccountBridge.departures.add(() => close()), [close]);
}
