import { QueryClient } from '@tanstack/react-query';
import { initialSlices } from './slices';

/** The one cache of server data and client slices. Nothing is retried, and a phone without network fails at once. */
export function createQueryClient() {
  const client = new QueryClient({
    defaultOptions: {
      queries: { networkMode: 'always', refetchOnWindowFocus: false, retry: false },
      mutations: { networkMode: 'always', retry: false },
    },
  });
  // A slice lives as long as the app. A write that changes nothing draws nothing again, except that each renewal of the
  // account counts, even by an equal record.
  for (const name of Object.keys(initialSlices)) {
    client.setQueryDefaults([name], { gcTime: Infinity, staleTime: Infinity, structuralSharing: name !== 'Account' });
  }
  return client;
}

export const queryClient = createQueryClient();
