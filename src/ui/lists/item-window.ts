/** The visible part of a list, in points along it. */
export interface Viewport {
  offset: number;
  length: number;
}

/** Items that stay mounted beyond each end of the visible part. */
const MARGIN = 3;

/** The mounted items, `high` excluded. A list that was never scrolled has its first ones. */
export function getItemWindow(viewport: Viewport | null, itemSize: number, initialCount: number, itemCount: number) {
  const low = viewport ? Math.floor(viewport.offset / itemSize) - MARGIN : 0;
  const high = viewport ? Math.ceil((viewport.offset + viewport.length) / itemSize) + MARGIN : initialCount;
  // An offset from before the list became shorter leaves its end.
  const last = Math.min(Math.max(high, 0), itemCount);
  return { low: Math.max(0, Math.min(low, last)), high: last };
}
