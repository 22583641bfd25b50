import { CancelledError, type InfiniteData, type QueryClient, type QueryKey } from '@tanstack/react-query';

/** Loads a paged list that is on screen anew, down to its first page. All that was loaded stays until then, or if it fails, which the answer tells. */
export async function reloadFirstPage(client: QueryClient, queryKey: QueryKey): Promise<boolean> {
  const query = client.getQueryCache().find<InfiniteData<unknown>>({ queryKey, exact: true });
  // The library's own reload asks for as many pages as there are.
  const options = { ...query?.options, pages: 1 };
  return Promise.resolve(query?.fetch(options, { cancelRefetch: true })).then(
    () => true,
    // A list that nobody waits for any more was dropped.
    failure => failure instanceof CancelledError,
  );
}
