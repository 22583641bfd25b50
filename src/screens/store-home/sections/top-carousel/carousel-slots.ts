/** Returns the slots of an endless row from left to right. The items at each end are repeated beyond the other end. */
export function getCarouselSlots<Item extends object>(items: readonly Item[], clonesPerSide: number): (Item & { index: number })[] {
  const own = items.map((item, index) => ({ index, ...item }));
  return [...own.slice(own.length - clonesPerSide), ...own, ...own.slice(0, clonesPerSide)];
}

interface CarouselRow {
  itemCount: number;
  clonesPerSide: number;
}

/** Whether a slot's slide is rendered. Copies and the last item always are, others if at most two drags bring them into view. */
export function isSlotLoaded(slot: number, currentPage: number, { clonesPerSide, itemCount }: CarouselRow): boolean {
  const index = slot - clonesPerSide;
  if (index < 0 || index >= itemCount - 1) return true;
  const distance = Math.abs(index - currentPage);
  return Math.min(distance, itemCount - distance) <= 2 * clonesPerSide;
}

/**
 * Wraps a position, in slides, that counts on beyond the ends. The jump is half-way between the last item and the
 * first, where the row looks the same at both ends.
 */
export function wrapPosition(position: number, itemCount: number): number {
  'worklet';
  return itemCount < 1 ? 0 : position - itemCount * Math.floor((position + 0.5) / itemCount);
}
