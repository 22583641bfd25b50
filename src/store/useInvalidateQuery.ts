import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { removeHiddenQueries } from './forget-queries';

/**
 * Refetches the queries on screen whose key starts with `queryKey`, then removes the entry of exactly this key unless
 * it is on screen.
 */
export function useInvalidateQuery(queryKey: QueryKey, afterwards?: () => unknown) {
  const client = useQueryClient();
  return async () => {
    await client.invalidateQueries({ queryKey });
    removeHiddenQueries(client, { queryKey, exact: true });
    await afterwards?.();
  };
}
