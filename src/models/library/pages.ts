import type { Pages } from '#/api/graphql/operation-hooks';
import type { LibraryPage } from '#/api/graphql/selections';

const PAGE_SIZE = 10;

export const FIRST_PAGE = { limit: PAGE_SIZE, offset: 0 };

/** Response for either library list: a page under its query's name. */
type Answer<Entry> = Record<string, LibraryPage<Entry>>;
export type LibraryPages<Entry = unknown> = Pages<Answer<Entry>, { pagination: typeof FIRST_PAGE }>;

export function joinPages<Entry>(answers: readonly Answer<Entry>[]): LibraryPage<Entry> {
  const pages = answers.flatMap(answer => Object.values(answer));
  const items = pages.flatMap(page => page.items);
  // The last page has the latest total, but an empty page has 0.
  return { items, totalItemCount: Math.max(pages.at(-1)?.totalItemCount ?? 0, items.length) };
}

/**
 * Returns the position of the next page, or `undefined` at the end. The offset is the number of loaded books, since
 * books that were added or removed meanwhile have shifted the rest.
 */
export function getNextPage(answers: readonly Answer<unknown>[]) {
  const { items, totalItemCount } = joinPages(answers);
  return totalItemCount > items.length ? { pagination: { limit: PAGE_SIZE, offset: items.length } } : undefined;
}
