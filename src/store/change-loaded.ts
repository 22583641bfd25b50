import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { followUser } from './late-answers';

/**
 * Applies a change that the server has accepted to the cached response. A running request may return older data, so the
 * change waits for it.
 */
export async function changeLoaded<Data>(client: QueryClient, queryKey: QueryKey, change: (data: Data) => Data): Promise<void> {
  const isSameUser = followUser();
  await client
    .getQueryCache()
    .find({ queryKey })
    ?.promise?.catch(() => {});
  // After the wait, the cached data may belong to another user.
  if (isSameUser()) client.setQueryData<Data>(queryKey, data => data && change(data));
}
