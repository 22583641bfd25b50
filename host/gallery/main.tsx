/**
 * What the app draws, piece by piece, in both schemes beside each other: /gallery/gallery.html
 *
 * To add a page, put a file into pages/ that exports a `title` and a component `Page`. It is shown inside the app's
 * providers and overlay hosts, each scheme in a window of its own. `parts.tsx` has what pages are laid out with.
 *
 * ?page=pictures&theme=dark&width=390 picks the page (its file name), the scheme (both without it) and the width in
 * points. With a theme there is nothing but the page: screenshots take that.
 */
import '../globals';
import '../fonts.css';
import './gallery.css';
import { createRoot } from 'react-dom/client';

const pages = Object.keys(import.meta.glob('./pages/*.tsx')).map(file => file.replace(/^.*\/|\.tsx$/g, ''));
const WIDTHS = { phone: 390, tablet: 820 };

const asked = new URLSearchParams(window.location.search);
const page = asked.get('page') ?? 'pictures';
const theme = asked.get('theme');
const width = Number(asked.get('width') ?? WIDTHS.phone);

const address = (change: Record<string, string>) => `?${new URLSearchParams({ page, width: String(width), ...change })}`;

function Gallery() {
  const themes = theme ? [theme] : ['light', 'dark'];
  return (
    <>
      {!theme && (
        <nav>
          {pages.map(name => (
            <a key={name} href={address({ page: name })} aria-current={name === page ? 'page' : undefined}>
              {name}
            </a>
          ))}
          <hr />
          {Object.entries(WIDTHS).map(([name, points]) => (
            <a key={name} href={address({ width: String(points) })} aria-current={points === width ? 'true' : undefined}>
              {name}
            </a>
          ))}
        </nav>
      )}
      {themes.map(scheme => (
        <iframe key={scheme} title={scheme} src={address({ theme: scheme })} style={{ width }} />
      ))}
    </>
  );
}

const root = createRoot(document.getElementById('root')!);
if (window === window.top) root.render(<Gallery />);
else void import('./frame').then(({ Frame }) => root.render(<Frame page={page} theme={theme === 'dark' ? 'dark' : 'light'} />));
