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
import { useReloadAfterPull } from '#/ui/lists/useReloadAfterPull';
import { tellFailure } from '#/ui/network-error/check-network';
import { useLoadLibraryFilter } from '../filter/useLoadLibraryFilter';
import { useOpenLibraryFilterSheet } from '../filter/useOpenLibraryFilterSheet';

interface Options<Book> {
  /** Whether the number of books comes from the filter, which must then reload with the list. */
  isCountedByFilter?: boolean;
  /** Whether loads are logged. */
  isLogged?: boolean;
  pages: ReturnType<typeof useLibraryPages<Book>>;
  screenName: string;
  target: 'interest' | 'recent_read';
  type: LibraryTabType;
}

/** Loads and reloads one of the app's library lists, with its filter. */
export function useLibraryList<Book>({ isCountedByFilter, isLogged = true, pages, screenName, target, type }: Options<Book>) {
  const { isLoading, isReloading, queryKey, ...list } = pages;
  const client = useQueryClient();
  const filter = useLoadLibraryFilter(type);
  const { libraryFilter, refetchLibraryFilter } = filter;
  const openFilterSheet = useOpenLibraryFilterSheet();
  const renewSubscription = useRenewSubscription();
  /** How the list looks during a reload. An outdated one is hidden. */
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

  /** Resolves to whether the reload succeeded. */
  const loadAnew = (look: 'hidden' | 'shown') => {
    setReload(look);
    void renewSubscription();
    void refetchLibraryFilter();
    return reloadFirstPage(client, queryKey);
  };

  const refresh = async () => {
    const isSameUser = followUser();
    if (!(await loadAnew('shown')) && isSameUser()) await tellFailure();
  };
  const { onMomentumScrollEnd, onPull } = useReloadAfterPull(() => void refresh());

  return {
    ...list,
    /** Whether the list is empty under every filter. */
    isEmptyList: !list.isError && !isLoading && !filter.isLoading && list.books.length === 0 && getTotalItemCount(libraryFilter) === 0,
    isLoading: isLoading || reload === 'hidden' || (isReloading && !isRefreshing),
    isRefreshing,
    libraryFilter,
    /** Changes after a reload, to reset the list to its top. */
    listKey,
    refetchLibraryFilter,
    openFilter() {
      // After a failed request the sheet would be empty.
      if (getTotalItemCount(libraryFilter) === 0) void refetchLibraryFilter({ cancelRefetch: false });
      openFilterSheet({ type });
    },
    onReload: () => void loadAnew('hidden'),
    onMomentumScrollEnd,
    /** The list stays visible until the new one arrives, or if that fails. */
    onPull() {
      setReload('shown');
      onPull();
    },
    /** Refreshes like a pull, but at once on every phone. */
    onRefresh: refresh,
  };
}
