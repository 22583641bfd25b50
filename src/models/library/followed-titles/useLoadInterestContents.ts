import { useInfiniteUserInterestBookQuery, useUserInterestBookFilterQuery } from '#/api/graphql/followed-titles';
import { useQuerySelector } from '#/store/useQuerySelector';
import { updateSelectedCount } from '../library-filter';
import { getNextPage, joinPages } from '../pages';
import { listOnce } from '../stable-list';
import { useLibraryPages } from '../useLibraryPages';
import { buildInterestContentsWithLibraryBook } from './items';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, type InterestContentsPages } from './pages';

const { getKey } = useInfiniteUserInterestBookQuery;

function toBooks({ pages }: InterestContentsPages) {
  const { items, totalItemCount } = joinPages(pages);
  return { items: listOnce(items, ({ bookId }) => bookId).map(buildInterestContentsWithLibraryBook), totalItemCount };
}

/** The followed titles in the chosen order, page by page. Only a list that is `enabled` loads by itself. */
export function useLoadInterestContents({ categoryIncludes, enabled }: { categoryIncludes: readonly number[]; enabled?: boolean }) {
  const [orderFilter] = useQuerySelector('InterestContents', ({ orderFilter }) => orderFilter);
  const [filterCount] = useQuerySelector('InterestContentsLibraryFilter', updateSelectedCount);
  const { isFetching: isCounting, isSuccess: isCounted } = useUserInterestBookFilterQuery(undefined, { enabled: false });
  const variables = { ...INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, categoryIncludes: [...categoryIncludes], orderFilter };
  const query = useInfiniteUserInterestBookQuery(variables, {
    enabled,
    getNextPageParam: (_, pages) => getNextPage(pages),
    select: toBooks,
  });
  const pages = useLibraryPages(getKey(variables), query);
  // The categories also count what came and went beyond the loaded pages. They are asked anew at each change of the list, and
  // their count is an old one until they have answered.
  return { ...pages, itemCount: (isCounted && !isCounting && filterCount) || pages.itemCount };
}
