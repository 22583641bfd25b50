import { useRef } from 'react';

/** A page that ends its process again within this time might do so for ever. */
const SHORT_LIFE_MS = 10_000;

/**
 * Returns a function for the end of a page's process, which leaves the page blank. It opens the page again, or gives up if
 * it was called a moment ago. The system ends such processes mostly while another app is in front.
 */
export function useReopening(reopen: () => void, giveUp?: () => void): () => void {
  const lastTime = useRef(-Infinity);
  return () => {
    const isRepeated = performance.now() - lastTime.current < SHORT_LIFE_MS;
    lastTime.current = performance.now();
    if (isRepeated) giveUp?.();
    else reopen();
  };
}
