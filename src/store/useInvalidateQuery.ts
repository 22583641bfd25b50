import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { removeHiddenQueries } from './forget-queries';

/** Refetches what is shown of the key and of all keys that begin with it, then drops the key's own entry unless it is shown. */
export function useInvalidateQuery(queryKey: QueryKey, afterwards?: () => unknown) {
  const client = useQueryClient();
  return async () => {
    await client.invalidateQueries({ queryKey });
    removeHiddenQueries(client, { queryKey, exact: true });
    await afterwards?.();
  };
}
