import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

/** True in the drawing that follows the app's return to the foreground, false again from the next one on. */
export function useIsAppBecomeActiveState() {
  // The answer changes between drawings without a change of state: it must not be memoised.
  'use no memo';
  const [state, setState] = useState(AppState.currentState);
  const lastDrawnState = useRef('active');

  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);

  // oxlint-disable-next-line react/refs -- the last drawing decides, and noting it must not cause another
  const hasBecomeActive = state === 'active' && lastDrawnState.current !== 'active';
  useEffect(() => {
    lastDrawnState.current = state;
  });
  return hasBecomeActive;
}
