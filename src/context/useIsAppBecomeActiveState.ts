import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

/** Returns true only in the first render after the app's return to the foreground. */
export function useIsAppBecomeActiveState() {
  // The result changes between renders without a change of state, so it must not be memoised.
  'use no memo';
  const [state, setState] = useState(AppState.currentState);
  const lastDrawnState = useRef('active');

  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);

  // oxlint-disable-next-line react/refs -- the last render decides, and storing its state must not cause another
  const hasBecomeActive = state === 'active' && lastDrawnState.current !== 'active';
  useEffect(() => {
    lastDrawnState.current = state;
  });
  return hasBecomeActive;
}
