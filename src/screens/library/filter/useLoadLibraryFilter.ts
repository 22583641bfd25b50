/*
 * Picks the query that belongs to the tab and, when it settles, merges the response into the
 * stored filter. The category includes are derived from the same merged filter, so the two slices
 * agree.
 */
import { type UserInterestBookFilterQuery, useUserInterestBookFilterQuery } from '#/api/graphql/followed-titles';
import { type RecentReadFilterQuery, useRecentReadFilterQuery } from '#/api/graphql/recently-read';
import { getCategoryIncludes, renewLibraryFilter } from '#/models/library/library-filter';
import { LibraryTabType } from '#/models/library/library-tabs';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';

const RECENT_KEY = useRecentReadFilterQuery.getKey();
const FOLLOWED_KEY = useUserInterestBookFilterQuery.getKey();

/**
 * Loads a list's genres and categories, and keeps the user's choice as far as it still exists. A failed request changes
 * nothing, since the list works without a filter.
 */
export function useLoadLibraryFilter(type: LibraryTabType) {
  const isRecentHome = type === LibraryTabType.RecentHome;
  // Both query hooks run on each render, as hooks must, and enabled lets only the tab's own query
  // load.
  const recentFilter = useRecentReadFilterQuery(undefined, { enabled: isRecentHome });
  const followedFilter = useUserInterestBookFilterQuery(undefined, { enabled: !isRecentHome });
  const { isLoading, refetch } = isRecentHome ? recentFilter : followedFilter;
  const [libraryFilter] = useQuerySelector(`${type}LibraryFilter`);
  const filter = useSlice(`${type}LibraryFilter`);
  const { write: setCategoryIncludes } = useSlice(`${type}CategoryIncludes`);

  useQuerySettled<RecentReadFilterQuery | UserInterestBookFilterQuery>(isRecentHome ? RECENT_KEY : FOLLOWED_KEY, result => {
    // A failed request arrives here without a result, and both slices stay as they are.
    if (!result) return;
    // read takes the stored filter at the moment the request settles, so a choice applied while it
    // was running is kept.
    const renewed = renewLibraryFilter(filter.read(), result);
    setCategoryIncludes(getCategoryIncludes(renewed));
    filter.write(renewed);
  });

  return { isLoading, libraryFilter, refetchLibraryFilter: refetch };
}
