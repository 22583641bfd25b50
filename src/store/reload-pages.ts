import { CancelledError, type InfiniteData, type QueryClient, type QueryKey } from '@tanstack/react-query';

/** Reloads a list on screen as its first page only. Loaded pages stay until then or on failure. Returns whether it succeeded. */
export async function reloadFirstPage(client: QueryClient, queryKey: QueryKey): Promise<boolean> {
  const query = client.getQueryCache().find<InfiniteData<unknown>>({ queryKey, exact: true });
  // By default, a refetch requests as many pages as are loaded.
  const options = { ...query?.options, pages: 1 };
  return Promise.resolve(query?.fetch(options, { cancelRefetch: true })).then(
    () => true,
    // A cancelled reload is no failure: the list was dropped because no screen needs it.
    failure => failure instanceof CancelledError,
  );
}
