/** The visible part of a list, in points along it. */
export interface Viewport {
  offset: number;
  length: number;
}

/** Items that stay mounted beyond each end of the visible part, where a list doesn't ask for more. */
const MARGIN = 3;

/** The mounted items, `high` excluded. A list that was never scrolled has its first ones. */
export function getItemWindow(viewport: Viewport | null, itemSize: number, initialCount: number, itemCount: number, margin = MARGIN) {
  const low = viewport ? Math.floor(viewport.offset / itemSize) - margin : 0;
  const high = viewport ? Math.ceil((viewport.offset + viewport.length) / itemSize) + margin : initialCount;
  // An offset from before the list became shorter leaves its end.
  const last = Math.min(Math.max(high, 0), itemCount);
  return { low: Math.max(0, Math.min(low, last)), high: last };
}

/** How many items further on the visible ones are in a list's new data; 0 when none of them is there any more. */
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
