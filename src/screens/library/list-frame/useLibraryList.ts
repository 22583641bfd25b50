import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useRenewSubscription } from '#/models/account/useRenewSubscription';
import { getTotalItemCount } from '#/models/library/library-filter';
import type { LibraryTabType } from '#/models/library/library-tabs';
import { joinPages, type LibraryPages } from '#/models/library/pages';
import type { useLibraryPages } from '#/models/library/useLibraryPages';
import { followUser } from '#/store/late-answers';
import { reloadFirstPage } from '#/store/reload-pages';
import { useQuerySettled } from '#/store/useLazyQuery';
import { tellFailure } from '#/ui/network-error/check-network';
import { useLoadLibraryFilter } from '../filter/useLoadLibraryFilter';

interface Options<Book> {
  /** Whether the filter tells the number of books, and has to be as new as the list. */
  isCountedByFilter?: boolean;
  /** Whether loads are recorded now. */
  isLogged?: boolean;
  pages: ReturnType<typeof useLibraryPages<Book>>;
  screenName: string;
  target: 'interest' | 'recent_read';
  type: LibraryTabType;
}

/** A list that the app draws over the library, under the filter that the user chose: how it loads, reloads and fails. */
export function useLibraryList<Book>({ isCountedByFilter, isLogged = true, pages, screenName, target, type }: Options<Book>) {
  const { isLoading, isReloading, queryKey, ...list } = pages;
  const client = useQueryClient();
  const filter = useLoadLibraryFilter(type);
  const { libraryFilter, refetchLibraryFilter } = filter;
  const renewSubscription = useRenewSubscription();
  /** While it is loaded anew. One that may be out of date isn't shown for a moment. */
  const [reload, setReload] = useState<'hidden' | 'shown'>();
  const isRefreshing = reload === 'shown';
  const [listKey, setListKey] = useState(0);

  useQuerySettled<LibraryPages>(queryKey, loaded => {
    setReload(undefined);
    if (!loaded) return;
    const state = client.getQueryState(queryKey);
    if (!state?.fetchMeta?.fetchMore) setListKey(state?.dataUpdatedAt ?? 0);
    if (isLogged) {
      Analytics.logEvent(screenName, 'load', target, {
        isEditMode: false,
        isPullToRefresh: isRefreshing,
        itemCount: joinPages(loaded.pages).totalItemCount,
        offset: loaded.pageParams.at(-1)?.pagination?.offset ?? 0,
      });
    }
    if (isCountedByFilter) void refetchLibraryFilter({ cancelRefetch: false });
  });

  /** Tells whether it succeeded. */
  const loadAnew = (look: 'hidden' | 'shown') => {
    setReload(look);
    void renewSubscription();
    void refetchLibraryFilter();
    return reloadFirstPage(client, queryKey);
  };

  return {
    ...list,
    /** There is nothing under any filter. */
    isEmptyList: !list.isError && !isLoading && !filter.isLoading && list.books.length === 0 && getTotalItemCount(libraryFilter) === 0,
    isLoading: isLoading || reload === 'hidden' || (isReloading && !isRefreshing),
    isRefreshing,
    libraryFilter,
    /** Another one once the list was loaded afresh, which starts at its top again. */
    listKey,
    refetchLibraryFilter,
    onReload: () => void loadAnew('hidden'),
    /** Pulled down by the user: the list stays until the new one is there, or if that fails. */
    onRefresh: async () => {
      const isSameUser = followUser();
      if (!(await loadAnew('shown')) && isSameUser()) await tellFailure();
    },
  };
}
