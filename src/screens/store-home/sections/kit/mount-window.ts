import type { PageOffsets } from '../../scrolling/useGenreHomeScrollOffsets';

/** A mounted section stays mounted if it is checked again within this time, whatever the scroll offset. */
export const HOLD_MS = 5000;

interface Mounted {
  isShown: boolean;
  /** Time of the last check that left the section mounted. */
  at: number;
}

const REACH = 1.5;

/** Decides after each scroll of a page whether a section is mounted. */
export function followPage(last: Mounted, page: PageOffsets, index: number, windowHeight: number, now: number): Mounted {
  if (last.isShown && now - last.at <= HOLD_MS) return { isShown: true, at: now };
  const { scrollOffset, viewableOffsets } = page;
  const top = viewableOffsets[index] ?? 0;
  const bottom = viewableOffsets[index + 1] ?? top;
  const isNear = (top - windowHeight) / REACH <= scrollOffset && scrollOffset <= (bottom + windowHeight) * REACH;
  return top === bottom || isNear ? { isShown: true, at: now } : { isShown: false, at: last.at };
}
