import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/** How long the pages beside the current one outlive the last change of tabs. */
const NEIGHBOUR_LIFE_MS = 15_000;

/**
 * Tells which pages of a strip of tabs may hold and load their data: the current one always, one that the user has just
 * left for its neighbour for a while, and no other. `activateTab` is told of every change, the pager's first report too.
 */
export function useAliveTab({ tabSize }: { tabSize: number }) {
  /** The current tab, then those beside it that are still alive. */
  const [alive, setAlive] = useState<readonly number[]>([0]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const activateTab = useCallback((index: number) => {
    setAlive(tabs => (tabs[0] === index ? tabs : [index, ...tabs.filter(tab => Math.abs(tab - index) === 1)]));
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setAlive(tabs => (tabs.length > 1 ? [index] : tabs)), NEIGHBOUR_LIFE_MS);
  }, []);

  return useMemo(
    () => ({ activateTab, tabStatus: Array.from({ length: tabSize }, (_, index) => alive.includes(index)) }),
    [activateTab, alive, tabSize],
  );
}
