import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function for effects and listeners that always sees the latest drawing. React's own hook of this name keeps the
 * first drawing for good in components wrapped in `memo` or `forwardRef`, here as on phones.
 */
export function useEffectEvent<Args extends unknown[], Result>(callback: (...args: Args) => Result): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
