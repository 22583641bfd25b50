import { hashKey, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { QueryKey } from '#/store/QueryKey';

/**
 * Reloads update only the shown book's cache entry. The returned function starts copying them to the requested book's
 * entry, and returns a function that stops it.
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
