/**
 * What the app draws, piece by piece, in both schemes beside each other: /gallery/gallery.html
 *
 * To add a page, put a file into pages/ that exports a `title` and a component `Page`. It is shown inside the app's
 * providers and overlay hosts, each scheme in a window of its own. `parts.tsx` has what pages are laid out with.
 *
 * ?page=pictures&theme=dark&width=390 picks the page (its file name), the scheme (both without it) and the width in
 * points. With a theme there is nothing but the page: screenshots take that.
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
  // The menu doesn't need the app, and still shows when a page is broken.
  const { frame } = await import('./frame');
  root.render(await frame(page, theme === 'dark' ? 'dark' : 'light'));
}
