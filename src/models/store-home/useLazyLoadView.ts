import { useEffect } from 'react';
import { getView, type ViewAnswer } from '#/api/store-home-views';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { ErrorBoundaryQueryCacheScope, QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { buildSections, type GenreHomeSection } from './sections';
import { useErrorBoundaryQueryCache } from './useErrorBoundaryQueryCache';

const NO_SECTIONS: GenreHomeSection[] = [];

const toPage = (answer: ViewAnswer | null) =>
  answer?.success ? { sections: buildSections(answer.data.view.resources), viewId: answer.data.view.id } : undefined;

/** The sections of a store-home page, loaded each time `refetch` is called. A failure is shown by the store home as a whole. */
export function useLazyLoadView(resourceUrl = '') {
  const queryKey = QueryKey.GenreHomeView(resourceUrl);
  const { addErrorBoundaryQueryCache, removeErrorBoundaryQueryCache } = useErrorBoundaryQueryCache(
    ErrorBoundaryQueryCacheScope.GenreHome,
    queryKey,
  );
  const [, { data, isLoading, refetch }] = useLazyQuery(queryKey, async () => (resourceUrl ? getView(resourceUrl) : null), {
    onSettled: page => {
      if (!page) addErrorBoundaryQueryCache();
    },
    select: toPage,
    staleTime: Infinity,
  });

  const noteRecovery = useEffectEvent(removeErrorBoundaryQueryCache);
  useEffect(() => {
    if (data) noteRecovery();
  }, [data]);

  return { isLoading, refetch, sections: data?.sections ?? NO_SECTIONS, viewId: data?.viewId ?? 0 };
}
