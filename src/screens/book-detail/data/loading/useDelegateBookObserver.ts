import { hashKey, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { QueryKey } from '#/store/QueryKey';

/**
 * Reloads update only the cache entry of the shown book. The returned function copies them to the entry of the
 * requested book, until the function that it returns is called.
 */
export function useDelegateBookObserver(requestedId: string, shownId: string) {
  const client = useQueryClient();
  return useCallback(() => {
    const shownHash = hashKey(QueryKey.ContentsHomeDelegateBook(shownId));
    return client.getQueryCache().subscribe(event => {
      if (event.type !== 'updated' || event.action.type !== 'success' || event.query.queryHash !== shownHash) return;
      const { data } = event.query.state;
      if (data) client.setQueryData(QueryKey.ContentsHomeDelegateBook(requestedId), data);
    });
  }, [client, requestedId, shownId]);
}
