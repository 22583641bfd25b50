import { useEffect } from 'react';
import { getView, type ViewAnswer } from '#/api/store-home-views';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ErrorBoundaryQueryCacheScope, QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { buildSections, type GenreHomeSection } from './sections';
import { useErrorBoundaryQueryCache } from './useErrorBoundaryQueryCache';

const NO_SECTIONS: GenreHomeSection[] = [];

/** A page without sections counts as missing. */
function toPage(answer: ViewAnswer | null) {
  const sections = answer ? buildSections(answer.data.view.resources) : NO_SECTIONS;
  return answer && sections.length > 0 ? { sections, viewId: answer.data.view.id } : undefined;
}

/** Returns the sections of a page, which load at each `refetch`. */
export function useView(resourceUrl: string, onFailed?: () => void) {
  const [, { data, fetchStatus, refetch, status }] = useLazyQuery(
    QueryKey.GenreHomeView(resourceUrl),
    async () => (resourceUrl ? getView(resourceUrl) : null),
    {
      onSettled: page => {
        if (!page) onFailed?.();
      },
      select: toPage,
      staleTime: Infinity,
    },
  );
  return {
    isFailed: !data && status !== 'pending' && fetchStatus === 'idle',
    /** Whether the page was never requested, or was dropped from the cache. */
    isMissing: status === 'pending' && fetchStatus === 'idle',
    isThere: data !== undefined,
    refetch,
    sections: data?.sections ?? NO_SECTIONS,
    viewId: data?.viewId ?? 0,
  };
}

/** Returns a store-home page. If it fails to load, the error page replaces the whole store home. */
export function useLazyLoadView(resourceUrl = '') {
  const { addErrorBoundaryQueryCache, removeErrorBoundaryQueryCache } = useErrorBoundaryQueryCache(
    ErrorBoundaryQueryCacheScope.GenreHome,
    QueryKey.GenreHomeView(resourceUrl),
  );
  const { isMissing, isThere, refetch, sections, viewId } = useView(resourceUrl, addErrorBoundaryQueryCache);

  const noteRecovery = useStableCallback(removeErrorBoundaryQueryCache);
  useEffect(() => {
    if (isThere) noteRecovery();
  }, [isThere, noteRecovery]);

  return { isMissing, refetch, sections, viewId };
}
