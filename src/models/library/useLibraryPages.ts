import { hashKey, type QueryKey, type UseInfiniteQueryResult, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { LibraryPage } from '#/api/graphql/selections';
import { useStableCallback } from '#/hooks/useStableCallback';
import { removeHiddenQueries } from '#/store/forget-queries';

/** Always the same one, for whoever keeps what was loaded. */
const NOTHING: LibraryPage<never> = { items: [], totalItemCount: 0 };

/** What a list of the library and its edit screen share: the books of all pages loaded so far, and the way to the next. */
export function useLibraryPages<Book>(queryKey: QueryKey, query: UseInfiniteQueryResult<LibraryPage<Book>>) {
  const client = useQueryClient();
  const { data = NOTHING, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoading, isLoadingError } = query;

  // The query has turned to its new list by now: an order or a filter chosen again later loads from the server.
  const [operation] = queryKey;
  const list = hashKey(queryKey);
  useEffect(() => removeHiddenQueries(client, { queryKey: [operation] }), [client, list, operation]);

  return {
    books: data.items,
    /** There is nothing to show. What was loaded stays when a later load fails. */
    isError: isLoadingError,
    isFetchingNextPage,
    isLoading,
    /** From its first page on, while the old list is still there. */
    isReloading: isFetching && !isFetchingNextPage && !isLoading,
    itemCount: data.totalItemCount,
    queryKey,
    /** Rejected when the page failed to load: the list may then ask for it again. */
    onEndReached: useStableCallback(async () => {
      if (hasNextPage) await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    }),
  };
}
