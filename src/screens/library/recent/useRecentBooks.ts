import { LibraryTabType } from '#/models/library/library-tabs';
import { getTotalItemCount } from '#/models/library/library-filter';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { useRenewSubscription } from '#/models/account/useRenewSubscription';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useLoadLibraryFilter } from '../filter/useLoadLibraryFilter';

/** The recently read books under the filter that the user chose, and what reloads them. */
export function useRecentBooks(screenName: string) {
  const [categoryIncludes] = useQuerySelector('RecentHomeCategoryIncludes');
  const filter = useLoadLibraryFilter(LibraryTabType.RecentHome);
  const renewSubscription = useRenewSubscription();
  const { isError, isNextPageError, onPrepareRefresh, onRefresh, ...list } = useLoadRecentRead({ categoryIncludes, screenName });

  const onRefetchRecentBooks = () => {
    void renewSubscription();
    void filter.refetchLibraryFilter();
    onRefresh();
  };

  // Without a next page the list is still worth reading, and asks for the page again when it is scrolled.
  const isErrorRecentBooks = filter.isError || (isError && !isNextPageError);
  return {
    ...list,
    categoryIncludes,
    /** There is nothing to read on with under any filter. */
    isEmptyList:
      !isErrorRecentBooks && !list.isLoading && !filter.isLoading && list.itemCount === 0 && getTotalItemCount(filter.libraryFilter) === 0,
    isErrorRecentBooks,
    libraryFilter: filter.libraryFilter,
    /** Pulled down by the user: the list stays until the new one is there. */
    onRefresh: () => {
      onPrepareRefresh();
      onRefetchRecentBooks();
    },
    onRefetchRecentBooks,
  };
}
