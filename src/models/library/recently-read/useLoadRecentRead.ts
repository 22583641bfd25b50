import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { type Pages, type RecentReadQuery, type RecentReadQueryVariables, useInfiniteRecentReadQuery } from '#/api/graphql';
import { Analytics } from '#/analytics/Analytics';
import { droppable } from '#/bridges/host-module';
import { useKeptList } from '#/models/library/useKeptList';
import { removeHiddenQueries } from '#/store/forget-queries';
import { reloadFirstPage } from '#/store/reload-pages';
import { useQuerySettled } from '#/store/useLazyQuery';
import { buildRecentRecordWithLibraryBook } from './items';
import { listEntriesOnce } from './renewal';

const { getKey } = useInfiniteRecentReadQuery;

const PAGE_SIZE = 10;

export const INITIAL_RECENT_READ_QUERY_VARIABLES: RecentReadQueryVariables = {
  categoryIncludes: [],
  pagination: { limit: PAGE_SIZE, offset: 0 },
};

type RecentReadPages = Pages<RecentReadQuery, RecentReadQueryVariables>;

const toListData = ({ pages }: RecentReadPages) => ({
  books: listEntriesOnce(pages.flatMap(page => page.recentRead.items)).map(buildRecentRecordWithLibraryBook),
  itemCount: pages.at(-1)?.recentRead.totalItemCount ?? 0,
  pageCount: pages.length,
});

type Options = { categoryIncludes: number[]; enabled?: boolean; isEditMode?: boolean; screenName: string };

/** The read records under a category filter, page by page. */
export function useLoadRecentRead({ categoryIncludes, enabled = true, isEditMode = false, screenName }: Options) {
  const client = useQueryClient();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const variables = { ...INITIAL_RECENT_READ_QUERY_VARIABLES, categoryIncludes };
  const queryKey = getKey(variables);

  const query = useInfiniteRecentReadQuery(variables, {
    enabled,
    getNextPageParam: (lastPage, _, lastParam) => {
      const offset = (lastParam?.pagination?.offset ?? 0) + PAGE_SIZE;
      if (lastPage.recentRead.totalItemCount <= offset) return undefined;
      return { categoryIncludes, pagination: { limit: PAGE_SIZE, offset } };
    },
    select: toListData,
  });
  const { data, dataUpdatedAt, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage } = query;
  const shown = useKeptList(data);

  // The query has turned to its new filter by now: a filter chosen again later loads from the server.
  const filter = categoryIncludes.join();
  useEffect(() => removeHiddenQueries(client, { queryKey: getKey() }), [client, filter]);

  useQuerySettled<RecentReadPages>(queryKey, pages => {
    setIsRefreshing(false);
    if (!pages || isEditMode) return;
    Analytics.logEvent(screenName, 'load', 'recent_read', {
      isEditMode,
      isPullToRefresh: isRefreshing,
      itemCount: pages.pages[0]?.recentRead.totalItemCount,
      offset: pages.pageParams.at(-1)?.pagination?.offset ?? 0,
    });
  });

  const loadNextPage = async () => {
    const result = hasNextPage && (await fetchNextPage({ cancelRefetch: false }));
    if (result && result.isFetchNextPageError) throw result.error;
  };

  // A list that was loaded afresh starts at its top again.
  const [listKey, setListKey] = useState(0);
  if (!isEditMode && dataUpdatedAt && data?.pageCount === 1 && listKey !== dataUpdatedAt) setListKey(dataUpdatedAt);

  return {
    data: shown?.books ?? [],
    /** There is nothing to show. What was loaded stays when a later load fails. */
    isError: query.isLoadingError,
    isFetching,
    isFetchingNextPage,
    isLoading: query.isLoading && !shown,
    isRefetchLoading: isFetching && !isRefreshing && !isFetchingNextPage,
    isRefreshing,
    itemCount: shown?.itemCount ?? 0,
    listKey,
    /** Rejected when the page failed to load: the list may then ask for it again. */
    onEndReached: () => droppable(loadNextPage()),
    onPrepareRefresh: () => setIsRefreshing(true),
    onRefresh: () => reloadFirstPage(client, queryKey),
  };
}
