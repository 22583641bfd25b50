import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { removeHiddenQueries } from './forget-queries';

/** Refetches queries on screen whose key starts with `queryKey`, then removes a hidden entry of exactly that key. */
export function useInvalidateQuery(queryKey: QueryKey, afterwards?: () => unknown) {
  const client = useQueryClient();
  return async () => {
    await client.invalidateQueries({ queryKey });
    removeHiddenQueries(client, { queryKey, exact: true });
    await afterwards?.();
  };
}
