import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { followUser } from './late-answers';

/** Applies a saved change to the cached response. Waits for a running request, which may return older data. */
export async function changeLoaded<Data>(client: QueryClient, queryKey: QueryKey, change: (data: Data) => Data): Promise<void> {
  const isSameUser = followUser();
  await client
    .getQueryCache()
    .find({ queryKey })
    ?.promise?.catch(() => {});
  // After the wait, the cached data may belong to another user.
  if (isSameUser()) client.setQueryData<Data>(queryKey, data => data && change(data));
}
