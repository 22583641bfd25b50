/*
 * Keeps one map from section id to its list's scroll offset for as long as the calling component
 * stays mounted; a write to it causes no render.
 */
import { useState } from 'react';
import type { ScrollEventContext } from '../sections/section-props';

/** Stores the scroll offset of each section's list. */
export function useSectionScrollEventContext(): { scrollEventContext: ScrollEventContext } {
  const [result] = useState(() => {
    const offsets = new Map<number, number>();
    return {
      scrollEventContext: {
        offsetMapRef: { current: offsets },
        onScroll: (sectionId: number, offset: number) => void offsets.set(sectionId, offset),
      },
    };
  });
  return result;
}
