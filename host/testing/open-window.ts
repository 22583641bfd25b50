import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/** Opens an empty element over the whole page. */
export function openWindow() {
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'position: fixed; inset: 0; display: flex; flex-direction: column';
  const root = createRoot(place);
  return {
    draw: (element: ReactNode) => flushSync(() => root.render(element)),
    close() {
      root.unmount();
      place.remove();
    },
  };
}
