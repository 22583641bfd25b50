import { notifyManager, type Query, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { removeHiddenQueries } from '#/store/forget-queries';

/** Whether the query holds a server response. Slices don't: they have no `queryFn`. */
const isAnswer = ({ options }: Query) => options.queryFn !== undefined;

/** Calls `onNewData` when a response has changed, since the failed part may render with the new data. */
export function useDataOfFailure(onNewData: () => void) {
  const client = useQueryClient();
  const tell = useStableCallback(onNewData);
  useEffect(() => {
    const cache = client.getQueryCache();
    const before = new Map(cache.getAll().map(query => [query, query.state.data]));
    return cache.subscribe(event => {
      if (event.type !== 'updated' || event.action.type !== 'success') return;
      const { query } = event;
      if (isAnswer(query) && query.state.data !== before.get(query)) notifyManager.schedule(tell);
    });
  }, [client, tell]);

  /** Removes responses that no component shows any more: rendering them again would only fail again. */
  const askAgain = () => {
    removeHiddenQueries(client, { predicate: isAnswer });
    void client.invalidateQueries({ predicate: isAnswer });
  };
  return { askAgain };
}
