import type { Pages } from '#/api/graphql/operation-hooks';
import type { LibraryPage } from '#/api/graphql/selections';

const PAGE_SIZE = 10;

export const FIRST_PAGE = { limit: PAGE_SIZE, offset: 0 };

/** The response for either library list: a page under the name of its query. */
type Answer<Entry> = Record<string, LibraryPage<Entry>>;
export type LibraryPages<Entry = unknown> = Pages<Answer<Entry>, { pagination: typeof FIRST_PAGE }>;

export function joinPages<Entry>(answers: readonly Answer<Entry>[]): LibraryPage<Entry> {
  const pages = answers.flatMap(answer => Object.values(answer));
  const items = pages.flatMap(page => page.items);
  // Each page repeats the total, and the last page has the latest. But an empty page reports 0.
  return { items, totalItemCount: Math.max(pages.at(-1)?.totalItemCount ?? 0, items.length) };
}

/**
 * Returns the position of the next page, or `undefined` at the end. Books added or removed since a page was loaded have
 * shifted the rest, so the offset is the number of loaded books.
 */
export function getNextPage(answers: readonly Answer<unknown>[]) {
  const { items, totalItemCount } = joinPages(answers);
  return totalItemCount > items.length ? { pagination: { limit: PAGE_SIZE, offset: items.length } } : undefined;
}
