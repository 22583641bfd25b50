import { useInfiniteUserInterestBookQuery, useUserInterestBookFilterQuery } from '#/api/graphql/followed-titles';
import { useQuerySelector } from '#/store/useQuerySelector';
import { updateSelectedCount } from '../library-filter';
import { getNextPage, joinPages } from '../pages';
import { listOnce } from '../stable-list';
import { useLibraryPages } from '../useLibraryPages';
import { buildInterestContentsWithLibraryBook } from './items';
import { getListVariables, type InterestContentsPages } from './pages';

const { getKey } = useInfiniteUserInterestBookQuery;

function toBooks({ pages }: InterestContentsPages) {
  const { items, totalItemCount } = joinPages(pages);
  return { items: listOnce(items, ({ bookId }) => bookId).map(buildInterestContentsWithLibraryBook), totalItemCount };
}

/** Loads the followed titles page by page. Only an `enabled` list loads by itself. */
export function useLoadInterestContents({ categoryIncludes, enabled }: { categoryIncludes: readonly number[]; enabled?: boolean }) {
  const [orderFilter] = useQuerySelector('InterestContents', ({ orderFilter }) => orderFilter);
  const [filterCount] = useQuerySelector('InterestContentsLibraryFilter', updateSelectedCount);
  const { isFetching: isCounting, isSuccess: isCounted } = useUserInterestBookFilterQuery(undefined, { enabled: false });
  const variables = getListVariables({ categoryIncludes: [...categoryIncludes], orderFilter });
  const query = useInfiniteUserInterestBookQuery(variables, {
    enabled,
    getNextPageParam: (_, pages) => getNextPage(pages),
    select: toBooks,
  });
  const pages = useLibraryPages(getKey(variables), query);
  // The category counts include changes beyond the loaded pages. They reload after each change of the list, and are
  // outdated until then.
  return { ...pages, itemCount: (isCounted && !isCounting && filterCount) || pages.itemCount };
}
