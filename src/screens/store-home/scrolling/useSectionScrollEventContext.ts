import { useState } from 'react';
import type { ScrollEventContext } from '../sections/section-props';

/** Remembers for a page how far the list of each section was scrolled. */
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
