import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { followUser } from './late-answers';

/** Puts what the server has just accepted into its earlier answer. One that is on its way may be from before, and is waited for. */
export async function changeLoaded<Data>(client: QueryClient, queryKey: QueryKey, change: (data: Data) => Data): Promise<void> {
  const isSameUser = followUser();
  await client
    .getQueryCache()
    .find({ queryKey })
    ?.promise?.catch(() => {});
  // What comes then may be the next user's.
  if (isSameUser()) client.setQueryData<Data>(queryKey, data => data && change(data));
}
