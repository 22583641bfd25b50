import { useEffect, useState } from 'react';

/** Between two looks at a page that scrolls on below its header. */
const PAUSE_MS = 500;

/**
 * Scroll offsets in the header's zone are seen to at once, so that the header follows the finger, and so is the first one
 * beyond it; further down twice a second is enough, and once more at the end.
 */
export function pacedScroll(see: (offset: number) => void, now: () => number = Date.now) {
  let lastSeen = now();
  let wasInZone = true;
  let last: ReturnType<typeof setTimeout> | undefined;
  return {
    stop: () => clearTimeout(last),
    scroll(offset: number, headerDepth: number): void {
      clearTimeout(last);
      const isInZone = offset <= headerDepth;
      if (!isInZone && !wasInZone && now() - lastSeen <= PAUSE_MS) {
        last = setTimeout(() => see(offset), PAUSE_MS);
        return;
      }
      wasInZone = isInZone;
      lastSeen = now();
      see(offset);
    },
  };
}

/** `see` must keep its identity. */
export function usePacedScroll(see: (offset: number) => void) {
  const [pace] = useState(() => pacedScroll(see));
  useEffect(() => pace.stop, [pace]);
  return pace.scroll;
}
