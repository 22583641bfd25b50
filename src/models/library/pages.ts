import type { Pages } from '#/api/graphql/operation-hooks';
import type { LibraryPage } from '#/api/graphql/selections';

const PAGE_SIZE = 10;

export const FIRST_PAGE = { limit: PAGE_SIZE, offset: 0 };

/** Either list's answer: a page under the name of its query. */
type Answer<Entry> = Record<string, LibraryPage<Entry>>;
export type LibraryPages<Entry = unknown> = Pages<Answer<Entry>, { pagination: typeof FIRST_PAGE }>;

/** All pages as one. */
export function joinPages<Entry>(answers: readonly Answer<Entry>[]): LibraryPage<Entry> {
  const pages = answers.flatMap(answer => Object.values(answer));
  const items = pages.flatMap(page => page.items);
  // Each page tells the total anew, and the last one knows best; but one that comes empty tells none.
  return { items, totalItemCount: Math.max(pages.at(-1)?.totalItemCount ?? 0, items.length) };
}

/**
 * Where the list goes on, or nothing at its end. Books that came or went since a page was loaded have moved the rest, so
 * that only the number of those at hand tells the place.
 */
export function getNextPage(answers: readonly Answer<unknown>[]) {
  const { items, totalItemCount } = joinPages(answers);
  return totalItemCount > items.length ? { pagination: { limit: PAGE_SIZE, offset: items.length } } : undefined;
}
