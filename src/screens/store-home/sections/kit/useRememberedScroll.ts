import { useState } from 'react';
import type { ScrollEventContext } from '../section-props';

/** What a list of a section needs to know of its page. */
export interface Remembered {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

/** For a list that returns to where the user left it. */
export function useRememberedScroll({ scrollEventContext, sectionId }: Remembered) {
  const [initialScrollOffset] = useState(() => scrollEventContext.offsetMapRef.current.get(sectionId) ?? 0);
  return { initialScrollOffset, onScroll: (offset: number) => scrollEventContext.onScroll(sectionId, offset) };
}
