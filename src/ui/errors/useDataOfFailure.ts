import { notifyManager, type Query, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useStableCallback } from '#/hooks/useStableCallback';
import { removeHiddenQueries } from '#/store/forget-queries';

/** Slices are no answers of the server. */
const isAnswer = ({ options }: Query) => options.queryFn !== undefined;

/** What failed to be drawn may be drawn with other data: `onNewData` hears when an answer has changed since. */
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

  /** Nobody shows the data that failed any more: drawn again, the screen would only find it as it was. */
  const askAgain = () => {
    removeHiddenQueries(client, { predicate: isAnswer });
    void client.invalidateQueries({ predicate: isAnswer });
  };
  return { askAgain };
}
