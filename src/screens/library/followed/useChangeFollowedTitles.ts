import { useQueryClient } from '@tanstack/react-query';
import { useInfiniteUserInterestBookQuery, type UserInterestBookQueryVariables } from '#/api/graphql/followed-titles';
import { useStableCallback } from '#/hooks/useStableCallback';
import { getListVariables, type InterestContentsPages } from '#/models/library/followed-titles/pages';
import { joinPages } from '#/models/library/pages';
import { useSlice } from '#/store/useQuerySelector';

type Change = (pages: InterestContentsPages, variables: UserInterestBookQueryVariables) => InterestContentsPages;

/** Changes the cached list of followed titles as if the server had sent it so. */
export function useChangeFollowedTitles() {
  const client = useQueryClient();
  const { read: readOrder } = useSlice('InterestContents');
  const { read: readCategories } = useSlice('InterestContentsCategoryIncludes');

  return useStableCallback((change: Change): void => {
    const variables = getListVariables({ categoryIncludes: readCategories(), orderFilter: readOrder().orderFilter });
    const queryKey = useInfiniteUserInterestBookQuery.getKey(variables);
    const query = client.getQueryCache().find<InterestContentsPages>({ exact: true, queryKey });
    // A list that isn't loaded is left alone: a single cached title would pass for the whole list.
    if (!query?.state.data) return;
    const { dataUpdatedAt, fetchMeta, fetchStatus } = query.state;
    const changed = change(query.state.data, variables);
    query.setData(changed, { manual: true, updatedAt: dataUpdatedAt });
    // A running request would restore the old list, and an emptied list can't be scrolled to load more. Both need a new request.
    if (fetchStatus === 'idle' && joinPages(changed.pages).items.length > 0) return;
    query.fetch(undefined, { cancelRefetch: true, meta: fetchMeta ?? undefined }).catch(() => {});
  });
}
