import { useLayoutEffect, useRef } from 'react';
import { PRESS_THROTTLE_MS } from './Pressable';

/**
 * The second press of a hasty pair lands beside the dialog, sheet or popup that the first one opened, and is not meant
 * for it. Gives whether a press beside can be such a one; another value of `opened` is another opening.
 */
export function useHastyPress(opened?: unknown): () => boolean {
  const openedAt = useRef(0);
  // Once it is drawn: on a slow phone the second press waits as long.
  useLayoutEffect(() => {
    openedAt.current = performance.now();
  }, [opened]);
  return () => performance.now() - openedAt.current < PRESS_THROTTLE_MS;
}
