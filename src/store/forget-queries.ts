import type { QueryClient, QueryFilters } from '@tanstack/react-query';

/** Removes what no screen shows. A screen whose query is removed waits for an answer that nobody brings it. */
export function removeHiddenQueries(client: QueryClient, { predicate, ...filters }: QueryFilters): void {
  client.removeQueries({ ...filters, predicate: query => query.getObserversCount() === 0 && (predicate?.(query) ?? true) });
}

/**
 * Drops answers of the server, and the loads that are on their way: what screens show is emptied in place and loads
 * anew, the rest goes. Whoever waits for a load that is cut off gets the answer to the new one.
 */
export function forgetQueries(client: QueryClient, filters: QueryFilters): void {
  // Hidden queries are emptied as well: a list may still offer the one that it showed before.
  void client.resetQueries(filters);
  removeHiddenQueries(client, filters);
}
