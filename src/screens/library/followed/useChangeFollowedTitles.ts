import { useQueryClient } from '@tanstack/react-query';
import { useInfiniteUserInterestBookQuery, type UserInterestBookQueryVariables } from '#/api/graphql/followed-titles';
import { useStableCallback } from '#/hooks/useStableCallback';
import { INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, type InterestContentsPages } from '#/models/library/followed-titles/pages';
import { joinPages } from '#/models/library/pages';
import { useSlice } from '#/store/useQuerySelector';

type Change = (pages: InterestContentsPages, variables: UserInterestBookQueryVariables) => InterestContentsPages;

/** Changes the loaded list in place, as if the server had sent it so. */
export function useChangeFollowedTitles() {
  const client = useQueryClient();
  const { read: readOrder } = useSlice('InterestContents');
  const { read: readCategories } = useSlice('InterestContentsCategoryIncludes');

  return useStableCallback((change: Change): void => {
    const variables = { ...INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES, ...readOrder(), categoryIncludes: readCategories() };
    const queryKey = useInfiniteUserInterestBookQuery.getKey(variables);
    const query = client.getQueryCache().find<InterestContentsPages>({ exact: true, queryKey });
    // A list that was never loaded stays so: a single title in it would pass for all of them.
    if (!query?.state.data) return;
    const { dataUpdatedAt, fetchMeta, fetchStatus } = query.state;
    const changed = change(query.state.data, variables);
    query.setData(changed, { manual: true, updatedAt: dataUpdatedAt });
    // A load under way would bring back the list that it began with, and one that holds nothing more has no end to reach.
    if (fetchStatus === 'idle' && joinPages(changed.pages).items.length > 0) return;
    query.fetch(undefined, { cancelRefetch: true, meta: fetchMeta ?? undefined }).catch(() => {});
  });
}
