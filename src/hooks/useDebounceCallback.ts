import { useCallback, useEffect, useRef } from 'react';

/** Runs once the calls have paused for the delay, with the last call's arguments; never after the component has gone. */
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
