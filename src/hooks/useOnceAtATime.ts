import { useRef } from 'react';

async function runOnce<Result>(running: Set<string>, name: string, run: () => Promise<Result>): Promise<Result | undefined> {
  if (running.has(name)) return undefined;
  running.add(name);
  try {
    return await run();
  } finally {
    running.delete(name);
  }
}

/** Skips an action while one of the same name is running, such as after a second press. */
export function useOnceAtATime() {
  const running = useRef(new Set<string>());
  return <Result>(name: string, run: () => Promise<Result>) => runOnce(running.current, name, run);
}
