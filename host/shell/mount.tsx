import { createRoot } from 'react-dom/client';
import { Shell } from './Shell';
import './shell.css';

let isMounted = false;

/** With `isWhole`, the phone also renders its bars and its home screen. */
export function mountShell(isWhole = false): void {
  if (isMounted) return;
  isMounted = true;
  const place = document.body.appendChild(document.createElement('div'));
  place.id = 'phone-shell';
  createRoot(place).render(<Shell isWhole={isWhole} />);
}
