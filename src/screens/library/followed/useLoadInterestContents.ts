import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useInfiniteUserInterestBookQuery } from '#/api/graphql';
import { useStableCallback } from '#/hooks/useStableCallback';
import { buildInterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import {
  getNextPage,
  INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES,
  type InterestContentsPages,
  parseUserInterestBookQueryData,
} from '#/models/library/followed-titles/pages';
import { listOnce } from '#/models/library/stable-list';
import { updateSelectedCount } from '#/models/library/library-filter';
import { removeHiddenQueries } from '#/store/forget-queries';
import { reloadFirstPage } from '#/store/reload-pages';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';

const { getKey } = useInfiniteUserInterestBookQuery;

function toList({ pages }: InterestContentsPages) {
  const { items, totalItemCount } = parseUserInterestBookQueryData(pages);
  return { books: listOnce(items.map(buildInterestContentsWithLibraryBook), ({ bookId }) => bookId), totalItemCount };
}

/** Always the same one, for whoever keeps what was loaded. */
const NOTHING: ReturnType<typeof toList> = { books: [], totalItemCount: 0 };

interface Options {
  categoryIncludes: readonly number[];
  enabled?: boolean;
  isEditMode?: boolean;
  isFocusedTab?: boolean;
  refetchLibraryFilter?: () => Promise<unknown>;
  screenName: string;
}

/** The followed titles in the chosen order, page by page. The list and its edit screen share what is loaded. */
export function useLoadInterestContents({
  categoryIncludes,
  enabled = true,
  isEditMode = false,
  isFocusedTab = false,
  refetchLibraryFilter,
  screenName,
}: Options) {
  const client = useQueryClient();
  const [orderFilter] = useQuerySelector('InterestContents', ({ orderFilter }) => orderFilter);
  const [filterCount] = useQuerySelector('InterestContentsLibraryFilter', updateSelectedCount);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [listKey, setListKey] = useState(0);
  const variables = { ...INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, categoryIncludes: [...categoryIncludes], orderFilter };
  const queryKey = getKey(variables);

  const query = useInfiniteUserInterestBookQuery(variables, {
    enabled,
    getNextPageParam: (_, pages) => {
      const next = getNextPage(pages);
      return next && { ...variables, ...next };
    },
    select: toList,
  });
  const { data: { books, totalItemCount } = NOTHING, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage } = query;

  // The query has turned to its new list by now: an order or a filter chosen again later loads from the server.
  const list = `${orderFilter} ${categoryIncludes.join()}`;
  useEffect(() => {
    if (!isEditMode) removeHiddenQueries(client, { queryKey: getKey() });
  }, [client, isEditMode, list]);

  useQuerySettled<InterestContentsPages>(queryKey, pages => {
    setIsRefreshing(false);
    if (!pages || isEditMode) return;
    const state = client.getQueryState(queryKey);
    // A list that was loaded afresh starts at its top again.
    if (!state?.fetchMeta?.fetchMore) setListKey(state?.dataUpdatedAt ?? 0);
    if (isFocusedTab) {
      Analytics.logEvent(screenName, 'load', 'interest', {
        isEditMode,
        isPullToRefresh: isRefreshing,
        itemCount: pages.pages[0]?.userInterestBook.totalItemCount ?? 0,
        offset: pages.pageParams.at(-1)?.pagination?.offset ?? 0,
      });
    }
    void refetchLibraryFilter?.();
  });

  // A list has no end to reach when all that was loaded has been unfollowed.
  const isDrained = books.length === 0 && hasNextPage && !isFetching && !query.isError;
  useEffect(() => {
    if (isDrained) void fetchNextPage();
  }, [fetchNextPage, isDrained]);

  return {
    data: books,
    /** Whether the list was emptied, and loads anew by itself. */
    isEmptied: () => client.getQueryData(queryKey) === undefined,
    /** There is nothing to show. What was loaded stays when a later load fails. */
    isError: query.isLoadingError,
    isFetchingNextPage,
    isLoading: query.isLoading,
    isRefetchLoading: isFetching && !isFetchingNextPage && !isRefreshing,
    isRefreshing,
    // The categories may have failed to load.
    itemCount: filterCount || totalItemCount,
    listKey,
    onEndReached: useStableCallback(async () => {
      if (hasNextPage) await fetchNextPage({ cancelRefetch: false, throwOnError: true });
    }),
    onPrepareRefresh: () => setIsRefreshing(true),
    onRefresh: useStableCallback(() => reloadFirstPage(client, queryKey)),
  };
}
