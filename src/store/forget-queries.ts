import type { QueryClient, QueryFilters } from '@tanstack/react-query';

/** Removes queries that no screen shows. A screen would wait forever for a removed query. */
export function removeHiddenQueries(client: QueryClient, { predicate, ...filters }: QueryFilters): void {
  client.removeQueries({ ...filters, predicate: query => query.getObserversCount() === 0 && (predicate?.(query) ?? true) });
}

/**
 * Drops cached responses and running requests. Queries on screen are emptied and load again, the others are removed.
 * Callers that wait for a cancelled request get the new response.
 */
export function forgetQueries(client: QueryClient, filters: QueryFilters): void {
  // Hidden queries are emptied too, since a list may still use its previous query's data as a placeholder.
  void client.resetQueries(filters);
  removeHiddenQueries(client, filters);
}
