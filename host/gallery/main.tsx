/**
 * The app's components, piece by piece, in both colour schemes side by side: /gallery/gallery.html
 *
 * To add a page, put a file into pages/ that exports a `title` and a component `Page`. It is shown inside the app's
 * providers and overlay hosts, each scheme in an iframe. `parts.tsx` has components for the layout of pages.
 *
 * ?page=pictures&theme=dark&width=390 sets the page (its file name), the scheme and the width in points. A scheme hides
 * the menu, for screenshots; without one, both are shown.
 */
import './own-storage';
import '../globals';
import '../fonts.css';
import './gallery.css';
import { createRoot } from 'react-dom/client';
import { Gallery } from './Gallery';

const asked = new URLSearchParams(window.location.search);
const page = asked.get('page') ?? 'pictures';
const theme = asked.get('theme');
const root = createRoot(document.getElementById('root')!);

if (window === window.top) {
  root.render(<Gallery page={page} theme={theme} width={Number(asked.get('width')) || undefined} />);
} else {
  // Only the iframes load the app, so the menu still shows when a page is broken.
  const { frame } = await import('./frame');
  root.render(await frame(page, theme === 'dark' ? 'dark' : 'light'));
}
