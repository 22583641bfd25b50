import { hashKey, type QueryKey, type UseInfiniteQueryResult, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { LibraryPage } from '#/api/graphql/selections';
import { useStableCallback } from '#/hooks/useStableCallback';
import { removeHiddenQueries } from '#/store/forget-queries';

/** Shared, so that an empty list stays the same value between renders. */
const NOTHING: LibraryPage<never> = { items: [], totalItemCount: 0 };

/** Returns the loaded books of a library list, for the list and its edit screen. */
export function useLibraryPages<Book>(queryKey: QueryKey, query: UseInfiniteQueryResult<LibraryPage<Book>>) {
  const client = useQueryClient();
  const { data = NOTHING, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoading, isLoadingError } = query;

  // Removes hidden lists, so that they load again when they are chosen. The query already observes the new list by then.
  const [operation] = queryKey;
  const list = hashKey(queryKey);
  useEffect(() => removeHiddenQueries(client, { queryKey: [operation] }), [client, list, operation]);

  return {
    books: data.items,
    /** Whether the first load failed. Loaded books stay when a later load fails. */
    isError: isLoadingError,
    isFetchingNextPage,
    isLoading,
    /** Whether the list reloads from its first page, while the old books are still shown. */
    isReloading: isFetching && !isFetchingNextPage && !isLoading,
    itemCount: data.totalItemCount,
    queryKey,
    /** Loads the next page. Rejects if that fails, so that the list can retry. */
    onEndReached: useStableCallback(async () => {
      if (hasNextPage) await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    }),
  };
}
