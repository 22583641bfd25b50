import { notifyManager, type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useMemo, useSyncExternalStore } from 'react';
import { initialSlices, type SliceName, type Slices } from './slices';

type Update<Value> = Value | ((current: Value) => Value);

function sliceStore<Name extends SliceName>(client: QueryClient, name: Name) {
  const queryKey = [name];
  const read = () => client.getQueryData<Slices[Name]>(queryKey) ?? initialSlices[name];
  return {
    read,
    write(update: Update<Slices[Name]>) {
      client.setQueryData<Slices[Name]>(queryKey, typeof update === 'function' ? update(read()) : update);
    },
    subscribe(onChange: () => void) {
      const observer = new QueryObserver(client, { queryKey, enabled: false, initialData: initialSlices[name] });
      return observer.subscribe(notifyManager.batchCalls(onChange));
    },
  };
}

/** The slice's value and its setter, which takes a new value or an updater of the latest one. */
export function useQuerySelector<Name extends SliceName>(name: Name) {
  const client = useQueryClient();
  const store = useMemo(() => sliceStore(client, name), [client, name]);
  const value = useSyncExternalStore(store.subscribe, store.read);
  // Callers list the pair and the setter among their dependencies.
  return useMemo(() => [value, store.write] as const, [value, store]);
}
