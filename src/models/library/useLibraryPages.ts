import { hashKey, type QueryKey, type UseInfiniteQueryResult, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { LibraryPage } from '#/api/graphql/selections';
import { useStableCallback } from '#/hooks/useStableCallback';
import { removeHiddenQueries } from '#/store/forget-queries';

/** One shared object, so that an empty list stays the same value between renders. */
const NOTHING: LibraryPage<never> = { items: [], totalItemCount: 0 };

/** Returns the books of all loaded pages and the callback that loads the next one, for a library list and its edit screen. */
export function useLibraryPages<Book>(queryKey: QueryKey, query: UseInfiniteQueryResult<LibraryPage<Book>>) {
  const client = useQueryClient();
  const { data = NOTHING, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoading, isLoadingError } = query;

  // The query already observes the new list, so the others are removed: choosing their order or filter again loads from
  // the server.
  const [operation] = queryKey;
  const list = hashKey(queryKey);
  useEffect(() => removeHiddenQueries(client, { queryKey: [operation] }), [client, list, operation]);

  return {
    books: data.items,
    /** Whether the list failed to load and has no books. Loaded books stay when a later request fails. */
    isError: isLoadingError,
    isFetchingNextPage,
    isLoading,
    /** Whether the list reloads from its first page while the old books are still shown. */
    isReloading: isFetching && !isFetchingNextPage && !isLoading,
    itemCount: data.totalItemCount,
    queryKey,
    /** Loads the next page. Rejects if the request fails, so that the list can repeat it. */
    onEndReached: useStableCallback(async () => {
      if (hasNextPage) await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    }),
  };
}
