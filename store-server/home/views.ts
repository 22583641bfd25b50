/*
 * Turns a page's section definitions into the response for a whole view or for a single section.
 * Both paths run `buildSections`, so a deferred section is built in full each time; `buildView`
 * then swaps its items for an address, and `itemsOfSection` finds the section again by its id.
 */
import type { Call } from '../exchange.ts';
import { PAGES, viewId } from './pages/index.ts';
import type { Page } from './pages/page.ts';
import { setScenes } from './scene.ts';

export const pageByName = (name: string) => PAGES.find(page => page.name === name) ?? null;

/** Builds all sections with their items, including deferred ones. */
function buildSections(call: Call, page: Page, edition: string) {
  const sceneOf = setScenes(call, edition);
  return page.sections.map(({ layout, title, build, isDeferred }, index) => {
    // The position in the page's full section list makes the id, so both paths agree on it: the
    // third section of view 4 gets 4 * 100 + 2 + 1 = 403. Reordering sections changes their ids.
    const id = viewId(page) * 100 + index + 1;
    return { isDeferred, resource: { id, title, layout, contents: {}, ...build(sceneOf(id)) } as Resource };
  });
}

interface Resource {
  id: number;
  layout: string;
  items?: object[];
}

export function buildView(call: Call, page: Page) {
  const edition = call.query.platform ?? '';
  const itemsUrl = (id: number) => `https://${call.place.domain}/api/section-items/${page.name}/${id}?platform=${edition}&camel_case=true`;
  return {
    id: viewId(page),
    resources: buildSections(call, page, edition).map(({ isDeferred, resource }) =>
      isDeferred ? { ...resource, items: [], itemsAsync: { resourceUrl: itemsUrl(resource.id), needLogin: false } } : resource,
    ),
  };
}

/** Builds one section with the items that the view left out. */
export const itemsOfSection = (call: Call, page: Page, id: number) =>
  buildSections(call, page, call.query.platform ?? '').find(({ resource }) => resource.id === id)?.resource;
