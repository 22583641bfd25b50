import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

/** How long the pages beside the current one stay alive after the last change of tabs. */
const NEIGHBOUR_LIFE_MS = 15_000;

/**
 * Returns which pages of a tab view may keep and load their data: the current one and, for a while, the neighbour that
 * the user has just left. Call `activateTab` on every change of tabs, even the pager's first report.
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
