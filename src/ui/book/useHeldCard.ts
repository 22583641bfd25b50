import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useEffectEvent } from '#/hooks/useEffectEvent';

interface Rows {
  /** How many cards make a row. */
  cardCount: number;
  /** Points from one row to the next. */
  length: number;
}

interface Scroller {
  scrollToOffset(place: { animated: boolean; offset: number }): void;
}

/**
 * Keeps the card at the top of a grid there when the window turns and its rows hold other cards. Turned back, the grid is
 * where it was, unless it was scrolled meanwhile. Gets each scroll of the grid.
 */
export function useHeldCard(grid: RefObject<Scroller | null>, { cardCount, length }: Rows) {
  const held = useRef({ card: 0, offset: 0, rest: 0 });

  const hold = useEffectEvent(() => {
    const { card, offset, rest } = held.current;
    const next = Math.floor(card / cardCount) * length + rest;
    if (next === offset) return;
    held.current.offset = next;
    grid.current?.scrollToOffset({ animated: false, offset: next });
  });
  useLayoutEffect(() => hold(), [cardCount, length]);

  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    // What comes of holding the card is no scrolling.
    if (Math.abs(offset - held.current.offset) < 1) return;
    const row = Math.round(offset / length);
    held.current = { card: row * cardCount, offset, rest: offset - row * length };
  };
}
