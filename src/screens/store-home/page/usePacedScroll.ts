import { useEffect, useState } from 'react';

/** Between two looks at a page that scrolls on below its header. */
const PAUSE_MS = 500;
/** After so long without a step the page stands still. */
const REST_MS = 100;
/** A page that goes so far between two looks comes to where nothing is drawn. */
const STRIDE = 1200;

type Look = (offset: number) => void;

/**
 * Scroll offsets in the header's zone are seen to at once, so that the header follows the finger, and so is the first one
 * beyond it; further down twice a second is enough, and once more at the end. A fling is faster than that: what it comes
 * to is drawn on the way, and as soon as it ends. `see` draws as well.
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

/** Both functions must keep their identity. */
export function usePacedScroll(see: Look, draw: Look) {
  const [pace] = useState(() => pacedScroll(see, draw));
  useEffect(() => pace.stop, [pace]);
  return pace.scroll;
}
