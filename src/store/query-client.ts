import { notifyManager, QueryClient } from '@tanstack/react-query';
import { initialSlices } from './slices';

// The library's own timer fires a frame later on phones: a touched switch would jump back until then.
notifyManager.setScheduler(queueMicrotask);

/** Creates the cache for server data and client slices. Requests are never retried, and fail at once without a network. */
export function createQueryClient() {
  const client = new QueryClient({
    defaultOptions: {
      queries: { networkMode: 'always', refetchOnWindowFocus: false, retry: false },
      mutations: { networkMode: 'always', retry: false },
    },
  });
  // A slice lives as long as the app. Writing an equal value renders nothing again, except for the account, where each
  // update counts.
  for (const name of Object.keys(initialSlices)) {
    client.setQueryDefaults([name], { gcTime: Infinity, staleTime: Infinity, structuralSharing: name !== 'Account' });
  }
  return client;
}

export const queryClient = createQueryClient();
