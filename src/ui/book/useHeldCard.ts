import { useLayoutEffect, useRef } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';

interface Grid {
  /** How many cards make a row. */
  cardCount: number;
  /** Points from one row to the next. */
  rowLength: number;
  /** Moves the grid at once. */
  scrollTo: (offset: number) => void;
}

/**
 * Keeps the card at the top of a grid there when the window turns and its rows hold other cards. Turned back, the grid is
 * where it was, unless it was scrolled meanwhile. Gives back what is to be told of each scroll.
 */
export function useHeldCard({ cardCount, rowLength, scrollTo }: Grid): (offset: number) => void {
  const held = useRef({ card: 0, offset: 0, rest: 0 });

  const hold = useStableCallback(() => {
    const { card, offset, rest } = held.current;
    const next = Math.floor(card / cardCount) * rowLength + rest;
    if (next === offset) return;
    held.current.offset = next;
    scrollTo(next);
  });
  useLayoutEffect(() => hold(), [cardCount, rowLength, hold]);

  return offset => {
    // What comes of holding the card is no scrolling.
    if (Math.abs(offset - held.current.offset) < 1) return;
    const row = Math.round(offset / rowLength);
    held.current = { card: row * cardCount, offset, rest: offset - row * rowLength };
  };
}
