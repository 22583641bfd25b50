import type { QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * Drops what the cache holds under the key, and loads under way with it. A plain removal leaves the data with the
 * screens that show it, which go on offering it while they load anew: not after a change of user.
 */
export function forgetQueries(client: QueryClient, queryKey: QueryKey): void {
  for (const query of client.getQueryCache().findAll({ queryKey })) query.reset();
  client.removeQueries({ queryKey });
}
