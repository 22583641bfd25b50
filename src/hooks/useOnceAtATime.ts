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

/** Runs an action unless one of the same name is still under way: a press that repeats it asks for nothing new. */
export function useOnceAtATime() {
  const running = useRef(new Set<string>());
  return <Result>(name: string, run: () => Promise<Result>) => runOnce(running.current, name, run);
}
