import { useState } from 'react';
import type { ScrollEventContext } from '../section-props';

/** Props of a list that restores its scroll offset. */
export interface Remembered {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

/** Restores and saves the scroll offset of a section's list. */
export function useRememberedScroll({ scrollEventContext, sectionId }: Remembered) {
  const [initialScrollOffset] = useState(() => scrollEventContext.offsetMapRef.current.get(sectionId) ?? 0);
  return { initialScrollOffset, onScroll: (offset: number) => scrollEventContext.onScroll(sectionId, offset) };
}
