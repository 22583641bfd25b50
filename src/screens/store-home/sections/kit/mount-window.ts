import type { PageOffsets } from '../../scrolling/useGenreHomeScrollOffsets';

/** A section that was shown stays for so long, whatever the scroll offset. */
export const HOLD_MS = 5000;

interface Mounted {
  isShown: boolean;
  /** When it was last found near what the user sees. */
  at: number;
}

const REACH = 1.5;

/** Whether a section is near enough to be drawn, after its page has moved. */
export function followPage(last: Mounted, page: PageOffsets, index: number, windowHeight: number, now: number): Mounted {
  if (last.isShown && now - last.at <= HOLD_MS) return { isShown: true, at: now };
  const { scrollOffset, viewableOffsets } = page;
  const top = viewableOffsets[index] ?? 0;
  const bottom = viewableOffsets[index + 1] ?? top;
  const isNear = (top - windowHeight) / REACH <= scrollOffset && scrollOffset <= (bottom + windowHeight) * REACH;
  return top === bottom || isNear ? { isShown: true, at: now } : { isShown: false, at: last.at };
}
