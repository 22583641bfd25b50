/*
 * Gives the recently read list its books and total count, loaded in pages. The query collects the
 * pages, `toBooks` joins them into one list without repeated entries, and `useLibraryPages` builds
 * the result from the query and its key.
 */
import { type RecentReadQueryVariables, useInfiniteRecentReadQuery } from '#/api/graphql/recently-read';
import { FIRST_PAGE, getNextPage, joinPages } from '../pages';
import { useLibraryPages } from '../useLibraryPages';
import { buildRecentRecordWithLibraryBook } from './items';
import { listEntriesOnce, type RecentReadPages } from './renewal';

const { getKey } = useInfiniteRecentReadQuery;

function toBooks({ pages }: RecentReadPages) {
  const { items, totalItemCount } = joinPages(pages);
  return { items: listEntriesOnce(items).map(buildRecentRecordWithLibraryBook), totalItemCount };
}

/** Loads the read records page by page. Only an `enabled` list loads by itself. */
export function useLoadRecentRead({ categoryIncludes, enabled }: { categoryIncludes: readonly number[]; enabled?: boolean }) {
  const variables: RecentReadQueryVariables = { categoryIncludes: [...categoryIncludes], pagination: FIRST_PAGE };
  const query = useInfiniteRecentReadQuery(variables, {
    enabled,
    // Counts records before `listEntriesOnce` drops repeats: two episodes of one series show as
    // one entry but move the offset by two.
    getNextPageParam: (_, pages) => getNextPage(pages),
    select: toBooks,
  });
  return useLibraryPages(getKey(variables), query);
}
