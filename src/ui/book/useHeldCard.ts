import { useLayoutEffect, useRef } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { afterLayout } from '#/ui/layout/after-layout';

interface Grid {
  /** Number of cards in a row. */
  cardCount: number;
  /** Distance from one row to the next, in points. */
  rowLength: number;
  /** Scrolls the grid without animation. */
  scrollTo: (offset: number) => void;
}

/**
 * Keeps the same card at the top of a grid when turning the window changes the number of cards in a row. Turning back
 * restores the old offset, unless the grid was scrolled meanwhile. Call the returned function on each scroll.
 */
export function useHeldCard({ cardCount, rowLength, scrollTo }: Grid): (offset: number) => void {
  const held = useRef({ card: 0, offset: 0, rest: 0 });
  const isTurning = useRef(false);

  const hold = useStableCallback(() => {
    const { card, offset, rest } = held.current;
    const next = Math.floor(card / cardCount) * rowLength + rest;
    if (next === offset) return;
    held.current.offset = next;
    isTurning.current = true;
    afterLayout(() => {
      isTurning.current = false;
      scrollTo(held.current.offset);
    });
  });
  useLayoutEffect(() => hold(), [cardCount, rowLength, hold]);

  return offset => {
    // Ignores scrolls that the new layout or `hold` itself caused.
    if (isTurning.current || Math.abs(offset - held.current.offset) < 1) return;
    const row = Math.round(offset / rowLength);
    held.current = { card: row * cardCount, offset, rest: offset - row * rowLength };
  };
}
