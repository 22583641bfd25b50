import { type QueryKey, useQueryClient } from '@tanstack/react-query';

/** Refetches what is shown of the key and of all keys that begin with it, then drops the key's own entry. */
export function useInvalidateQuery(queryKey: QueryKey, afterwards?: () => unknown) {
  const client = useQueryClient();
  return async () => {
    await client.invalidateQueries({ queryKey });
    client.removeQueries({ queryKey, exact: true });
    await afterwards?.();
  };
}
