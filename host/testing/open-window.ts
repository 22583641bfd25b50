import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** An empty window of the app over the whole page. */
export function openWindow() {
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'position: fixed; inset: 0; display: flex; flex-direction: column';
  const root = createRoot(place);
  return {
    /** It is there when this returns. */
    draw: (element: ReactNode) => flushSync(() => root.render(element)),
    close() {
      root.unmount();
      place.remove();
    },
  };
}
