import { CancelledError, type InfiniteData, type QueryClient, type QueryKey } from '@tanstack/react-query';

/** Reloads a list on screen as its first page only. The loaded pages stay until that succeeds. Returns whether it did. */
export async function reloadFirstPage(client: QueryClient, queryKey: QueryKey): Promise<boolean> {
  const query = client.getQueryCache().find<InfiniteData<unknown>>({ queryKey, exact: true });
  // By default, a refetch requests as many pages as are loaded.
  const options = { ...query?.options, pages: 1 };
  return Promise.resolve(query?.fetch(options, { cancelRefetch: true })).then(
    () => true,
    // A cancelled reload is no failure: no screen needs the list.
    failure => failure instanceof CancelledError,
  );
}
