import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns a function that keeps its identity and calls the latest render's callback: for effects, listeners, memoised
 * children and objects that outlive a render. React's `useEffectEvent` is for effects only, and keeps the first
 * render's callback in components wrapped in `memo` or `forwardRef`, here as on phones.
 */
export function useStableCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
