import { useState } from 'react';
import type { ScrollEventContext } from '../section-props';

/** Props that a section's list needs to restore its scroll offset. */
export interface Remembered {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

/** Returns the list props that restore and save the scroll offset of a section's list. */
export function useRememberedScroll({ scrollEventContext, sectionId }: Remembered) {
  const [initialScrollOffset] = useState(() => scrollEventContext.offsetMapRef.current.get(sectionId) ?? 0);
  return { initialScrollOffset, onScroll: (offset: number) => scrollEventContext.onScroll(sectionId, offset) };
}
