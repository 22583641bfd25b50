import { useCallback, useRef } from 'react';

/** Runs an action unless one of the same name is still under way: a press that repeats it asks for nothing new. */
export function useOnceAtATime() {
  const running = useRef(new Set<string>());
  // The compiler leaves functions with `finally` alone, and every press that is built on this one would be a new one.
  return useCallback(async <Result>(name: string, run: () => Promise<Result>): Promise<Result | undefined> => {
    if (running.current.has(name)) return undefined;
    running.current.add(name);
    try {
      return await run();
    } finally {
      running.current.delete(name);
    }
  }, []);
}
