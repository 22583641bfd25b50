export type HitSlop = number | { top?: number; left?: number; bottom?: number; right?: number };

/** How far outside each of its edges an element takes touches. */
export function sidesOf(slop: HitSlop) {
  const {
    top = 0,
    left = 0,
    bottom = 0,
    right = 0,
  } = typeof slop === 'object' ? slop : { top: slop, left: slop, bottom: slop, right: slop };
  return { top, left, bottom, right };
}
