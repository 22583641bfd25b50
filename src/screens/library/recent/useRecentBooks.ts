import { LibraryTabType } from '#/models/library/library-tabs';
import { getTotalItemCount } from '#/models/library/library-filter';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { useRenewSubscription } from '#/models/account/useRenewSubscription';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useLoadLibraryFilter } from '../filter/useLoadLibraryFilter';
import { tellFailedReload } from '../list-frame/tell-failed-reload';

/** The recently read books under the filter that the user chose, and what reloads them. */
export function useRecentBooks(screenName: string) {
  const [categoryIncludes] = useQuerySelector('RecentHomeCategoryIncludes');
  const filter = useLoadLibraryFilter(LibraryTabType.RecentHome);
  const renewSubscription = useRenewSubscription();
  const { isError, onPrepareRefresh, onRefresh, ...list } = useLoadRecentRead({ categoryIncludes, screenName });

  const onRefetchRecentBooks = () => {
    void renewSubscription();
    void filter.refetchLibraryFilter();
    return onRefresh();
  };

  return {
    ...list,
    categoryIncludes,
    /** There is nothing to read on with under any filter. */
    isEmptyList: !isError && !list.isLoading && !filter.isLoading && list.itemCount === 0 && getTotalItemCount(filter.libraryFilter) === 0,
    isErrorRecentBooks: isError,
    libraryFilter: filter.libraryFilter,
    /** Pulled down by the user: the list stays until the new one is there. */
    onRefresh: () => {
      onPrepareRefresh();
      return tellFailedReload(onRefetchRecentBooks());
    },
    onRefetchRecentBooks,
  };
}
