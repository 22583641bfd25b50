/** Visible part of a list, in points. */
export interface Viewport {
  offset: number;
  length: number;
}

/** Default number of items that stay mounted beyond each end of the visible part. */
const MARGIN = 3;

/** Returns the items to mount, `high` excluded. A list that was never scrolled mounts its first items. */
export function getItemWindow(viewport: Viewport | null, itemSize: number, initialCount: number, itemCount: number, margin = MARGIN) {
  const low = viewport ? Math.floor(viewport.offset / itemSize) - margin : 0;
  const high = viewport ? Math.ceil((viewport.offset + viewport.length) / itemSize) + margin : initialCount;
  // The old offset may lie beyond the end of a list that has become shorter.
  const last = Math.min(Math.max(high, 0), itemCount);
  return { low: Math.max(0, Math.min(low, last)), high: last };
}

/** Returns by how many places the visible items have moved in the new data, or 0 if none is left. */
export function getItemShift<Item>(
  before: readonly Item[],
  after: readonly Item[],
  keyOf: (item: Item, index: number) => string,
  visible: { first: number; last: number },
): number {
  const places = new Map(after.map((item, index) => [keyOf(item, index), index]));
  for (let index = Math.max(visible.first, 0); index <= Math.min(visible.last, before.length - 1); index += 1) {
    const place = places.get(keyOf(before[index]!, index));
    if (place !== undefined) return place - index;
  }
  return 0;
}
