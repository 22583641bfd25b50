/*
 * Gives callbacks that clear the followed titles from the query cache, either for one sort order
 * or for all of them. Each one also drops the category filter query, whose counts describe the
 * same lists. The full reset first puts the stored filter and categories back to their defaults
 * and then drops the lists.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useInfiniteUserInterestBookQuery, useUserInterestBookFilterQuery } from '#/api/graphql/followed-titles';
import { forgetQueries } from '#/store/forget-queries';
import { DEFAULT_LIBRARY_FILTER } from '#/store/library-filter-state';
import { useSlice } from '#/store/useQuerySelector';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES } from './pages';

export function useResetInterestContents() {
  const client = useQueryClient();
  const { write: setFilter } = useSlice('InterestContentsLibraryFilter');
  const { write: setCategoryIncludes } = useSlice('InterestContentsCategoryIncludes');

  /** Drops only the lists sorted by update, with any category filter. */
  const removeInterestContentsQueries = useCallback(() => {
    forgetQueries(client, { queryKey: useUserInterestBookFilterQuery.getKey() });
    // The empty `categoryIncludes` in this key also matches lists with categories, such as [7],
    // but another `orderFilter` doesn't match.
    forgetQueries(client, { queryKey: useInfiniteUserInterestBookQuery.getKey(INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES) });
  }, [client]);

  /** Drops the lists in all sort orders. */
  const forgetFollowedTitles = useCallback(() => {
    forgetQueries(client, { queryKey: useUserInterestBookFilterQuery.getKey() });
    forgetQueries(client, { queryKey: useInfiniteUserInterestBookQuery.getKey() });
  }, [client]);

  /** Resets the lists and their filter for another user. */
  const resetInterestContentsData = useCallback(() => {
    setFilter(DEFAULT_LIBRARY_FILTER);
    // An empty list means no category filter, which agrees with the default filter set above.
    setCategoryIncludes([]);
    forgetFollowedTitles();
  }, [forgetFollowedTitles, setFilter, setCategoryIncludes]);

  return { forgetFollowedTitles, removeInterestContentsQueries, resetInterestContentsData };
}
