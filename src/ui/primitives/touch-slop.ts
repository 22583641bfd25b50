import { useMemo } from 'react';

/** How far outside its edges a pressable element still takes a touch. */
export const HIT_SLOP = { top: 5, left: 5, bottom: 5, right: 5 } as const;

export function useHitSlop(top = 0, left = 0, bottom = top, right = left) {
  return useMemo(() => ({ top, left, bottom, right }), [top, left, bottom, right]);
}
