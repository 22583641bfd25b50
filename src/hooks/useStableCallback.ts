import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function that keeps its identity and does what the latest drawing would: for effects, listeners, memoised children
 * and objects that outlive a drawing. React's `useEffectEvent` serves effects alone, and keeps the first drawing for good
 * in components wrapped in `memo` or `forwardRef`, here as on phones.
 */
export function useStableCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
