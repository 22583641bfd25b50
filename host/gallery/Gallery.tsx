/**
 * Draws the gallery's outer window: a menu of links, and an iframe for each colour scheme shown.
 * The choices live in the query string, so a link reloads the window and no state is kept here.
 * The glob only supplies names: './pages/badges.tsx' becomes 'badges', and no page module is
 * loaded.
 */
const pages = Object.keys(import.meta.glob('./pages/*.tsx')).map(file => file.replace(/^.*\/|\.tsx$/g, ''));
const WIDTHS = { phone: 390, tablet: 820 };

interface Props {
  page: string;
  /** `null` shows both colour schemes and the menu. */
  theme: string | null;
  width?: number;
}

export function Gallery({ page, theme, width = WIDTHS.phone }: Props) {
  // The change is spread last, so it replaces the current page or width. The theme is absent
  // unless given, so menu links keep showing both schemes.
  const address = (change: Record<string, string>) => `?${new URLSearchParams({ page, width: String(width), ...change })}`;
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
