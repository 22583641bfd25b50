import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { followUser } from './late-answers';

/** Applies a change that the server accepted to the cached response, after any running request: that may return older data. */
export async function changeLoaded<Data>(client: QueryClient, queryKey: QueryKey, change: (data: Data) => Data): Promise<void> {
  const isSameUser = followUser();
  await client
    .getQueryCache()
    .find({ queryKey })
    ?.promise?.catch(() => {});
  // After the wait, the cached data may belong to another user.
  if (isSameUser()) client.setQueryData<Data>(queryKey, data => data && change(data));
}
