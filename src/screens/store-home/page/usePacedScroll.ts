import { useEffect, useState } from 'react';

/** Minimum time between two `see` calls further down the page. */
const PAUSE_MS = 500;
/** Time without scroll events after which a fling has ended. */
const REST_MS = 100;
/** Scroll distance after which unrendered sections would come into view. */
const STRIDE = 1200;

type Look = (offset: number) => void;

/**
 * Calls `see` for each scroll offset within the header's height, so that the header follows the finger, and for the
 * first one beyond. Further down, `see` runs twice a second and once at the end. A fling is faster, so `draw` renders
 * sections during the fling and when it ends. `see` renders them as well.
 */
export function pacedScroll(see: Look, draw: Look, now: () => number = Date.now) {
  let lastSeen = now();
  let wasInZone = true;
  let lastDrawn = 0;
  let last: ReturnType<typeof setTimeout> | undefined;
  let rest: ReturnType<typeof setTimeout> | undefined;
  const stop = () => {
    clearTimeout(last);
    clearTimeout(rest);
  };
  return {
    stop,
    scroll(offset: number, headerDepth: number): void {
      stop();
      const isInZone = offset <= headerDepth;
      if (isInZone || wasInZone || now() - lastSeen > PAUSE_MS) {
        wasInZone = isInZone;
        lastSeen = now();
        lastDrawn = offset;
        see(offset);
        return;
      }
      last = setTimeout(() => see(offset), PAUSE_MS);
      if (Math.abs(offset - lastDrawn) < STRIDE) {
        rest = setTimeout(() => draw(offset), REST_MS);
      } else {
        lastDrawn = offset;
        draw(offset);
      }
    },
  };
}

/** `see` and `draw` must be the same functions in each render. */
export function usePacedScroll(see: Look, draw: Look) {
  const [pace] = useState(() => pacedScroll(see, draw));
  useEffect(() => pace.stop, [pace]);
  return pace.scroll;
}
