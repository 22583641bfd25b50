/*
 * Turns `GENRES` into nodes of one shape. Only the page nodes carry a view address, id and
 * layouts; genres and tabs have null there.
 */
import { hostOf } from '../hosts.ts';
import { GENRES, viewId } from './pages/index.ts';
import type { Page } from './pages/page.ts';

/** The store home as a tree: genres, their tabs, and the pages of those. */
export function buildNavigation(domain: string, edition: string) {
  // Restarts with each call. Children are built before their parent, so a first tab with three
  // pages gets id 4, after its pages 1 to 3.
  let lastId = 0;
  const node = (title: string, children: object[] = [], page?: Page) => ({
    id: (lastId += 1),
    title,
    children,
    resourceUrl: page ? `https://${hostOf('api', domain)}/v2/views/${page.name}?platform=${edition}&camel_case=true` : null,
    viewId: page ? viewId(page) : null,
    viewLayout: page?.layout ?? null,
    sectionLayouts: page?.sections.map(({ layout }) => layout) ?? null,
    imageUrl: null,
  });
  return GENRES.map(genre =>
    node(
      genre.title,
      genre.tabs.map(tab =>
        node(
          tab.title,
          tab.pages.map(page => node(page.title, [], page)),
        ),
      ),
    ),
  );
}
