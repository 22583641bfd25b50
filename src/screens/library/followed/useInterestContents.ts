import { useState } from 'react';
import { getTotalItemCount } from '#/models/library/library-filter';
import { LibraryTabType } from '#/models/library/library-tabs';
import { useRenewSubscription } from '#/models/account/useRenewSubscription';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useLoadLibraryFilter } from '../filter/useLoadLibraryFilter';
import { tellFailedReload } from '../list-frame/tell-failed-reload';
import { useLoadInterestContents } from './useLoadInterestContents';

interface Options {
  isFocusedTab: boolean;
  screenName: string;
}

/** The followed titles under the filter that the user chose, and what reloads them. */
export function useInterestContents({ isFocusedTab, screenName }: Options) {
  const [categoryIncludes] = useQuerySelector('InterestContentsCategoryIncludes');
  const filter = useLoadLibraryFilter(LibraryTabType.InterestContents);
  const { libraryFilter, refetchLibraryFilter } = filter;
  const { isError, onPrepareRefresh, onRefresh, ...list } = useLoadInterestContents({
    categoryIncludes,
    isFocusedTab,
    refetchLibraryFilter,
    screenName,
  });
  const renewSubscription = useRenewSubscription();

  const [isReloading, setIsReloading] = useState(false);

  const reload = async () => {
    void renewSubscription();
    // The filter first: what it no longer has changes what is asked for.
    await refetchLibraryFilter();
    return onRefresh();
  };

  return {
    ...list,
    categoryIncludes,
    /** The user follows nothing at all, under whatever filter. */
    isEmptyList: !isError && !list.isLoading && !filter.isLoading && list.data.length === 0 && getTotalItemCount(libraryFilter) === 0,
    isErrorInterestContents: isError,
    /** The list may be out of date. */
    isReloading,
    libraryFilter,
    refetchLibraryFilter,
    /** Pulled down by the user: the list stays until the new one is there. */
    onRefresh: () => {
      onPrepareRefresh();
      return tellFailedReload(reload());
    },
    onRefetchInterestContents: async () => {
      setIsReloading(true);
      await reload();
      setIsReloading(false);
    },
  };
}
