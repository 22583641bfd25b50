import { useCallback, useEffect, useRef } from 'react';

/** Calls `run` with the latest arguments once no call came for `delay`, but never after unmounting. */
export function useDebounceCallback<Args extends unknown[]>(run: (...args: Args) => void, delay: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => run(...args), delay);
    },
    [run, delay],
  );
}
