/*
 * Keeps a list of failed query keys in the query cache itself, under `listKey`, so that components
 * sharing the client see the same list.
 */
import { hashKey, type QueryKey as Key, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useInvalidateQuery } from '#/store/useInvalidateQuery';

/** Lists a failed query for an error boundary, and removes it after its recovery. */
export function useErrorBoundaryQueryCache(listKey: Key, queryKey: Key) {
  const client = useQueryClient();
  const [ownKey] = useState(queryKey);
  const invalidate = useInvalidateQuery(ownKey);
  return {
    addErrorBoundaryQueryCache() {
      void invalidate();
      client.setQueryData<Key[]>(listKey, (failed = []) => [...failed, ownKey]);
    },
    removeErrorBoundaryQueryCache() {
      // Hashes compare keys by content, as equal keys may be different arrays. Filtering also
      // removes repeated entries.
      const isOther = (key: Key) => hashKey(key) !== hashKey(ownKey);
      client.setQueryData<Key[]>(listKey, failed => (failed?.every(isOther) ? failed : failed?.filter(isOther)));
    },
  };
}
