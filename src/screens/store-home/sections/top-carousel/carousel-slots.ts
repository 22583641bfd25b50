/** The arithmetic of an endless row of slides. Items at either end have copies beyond the other one. */

/** Places in the row, from left to right. Each holds an item and the item's own index. */
export function getCarouselSlots<Item extends object>(items: readonly Item[], clonesPerSide: number): (Item & { index: number })[] {
  const own = items.map((item, index) => ({ index, ...item }));
  return [...own.slice(own.length - clonesPerSide), ...own, ...own.slice(0, clonesPerSide)];
}

interface CarouselRow {
  itemCount: number;
  clonesPerSide: number;
}

/** Copies are always there, and of the items those that one or two drags can bring to the window, on both ways round. */
export function isSlotLoaded(slot: number, currentPage: number, { clonesPerSide, itemCount }: CarouselRow): boolean {
  const index = slot - clonesPerSide;
  if (index < 0 || index >= itemCount - 1) return true;
  const distance = Math.abs(index - currentPage);
  return Math.min(distance, itemCount - distance) <= 2 * clonesPerSide;
}

/**
 * Where the row stands, in slides, for a position that goes on counting beyond the ends. It changes over half-way between
 * the last item and the first, where the copies on both sides look the same.
 */
export function wrapPosition(position: number, itemCount: number): number {
  'worklet';
  return itemCount < 1 ? 0 : position - itemCount * Math.floor((position + 0.5) / itemCount);
}
