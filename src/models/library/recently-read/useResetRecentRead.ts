/*
 * Clears what the app holds about recently read books. One callback forgets the cached filter and
 * list queries. The other puts the shared filter and category slices back to their starting values
 * and then calls the first, so both choices are already reset when the queries go.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useInfiniteRecentReadQuery, useRecentReadFilterQuery } from '#/api/graphql/recently-read';
import { forgetQueries } from '#/store/forget-queries';
import { DEFAULT_LIBRARY_FILTER } from '#/store/library-filter-state';
import { useSlice } from '#/store/useQuerySelector';

export function useResetRecentRead() {
  const client = useQueryClient();
  const { write: setFilter } = useSlice('RecentHomeLibraryFilter');
  const { write: setCategoryIncludes } = useSlice('RecentHomeCategoryIncludes');

  const removeRecentReadQueries = useCallback(() => {
    // `getKey()` gets no variables, so the key names no particular filter.
    forgetQueries(client, { queryKey: useRecentReadFilterQuery.getKey() });
    forgetQueries(client, { queryKey: useInfiniteRecentReadQuery.getKey() });
  }, [client]);

  /** Resets the lists and their filter for another user. */
  const resetRecentHomeData = useCallback(() => {
    setFilter(DEFAULT_LIBRARY_FILTER);
    setCategoryIncludes([]);
    removeRecentReadQueries();
  }, [removeRecentReadQueries, setFilter, setCategoryIncludes]);

  return { removeRecentReadQueries, resetRecentHomeData };
}
