import { hashKey, notifyManager, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useMemo, useSyncExternalStore } from 'react';
import { initialSlices, type SliceName, type Slices } from './slices';

type Update<Value> = Value | ((current: Value) => Value);

interface Slice<Value> {
  read: () => Value;
  write: (update: Update<Value>) => void;
  subscribe: (onChange: () => void) => () => void;
}

function createSlice<Name extends SliceName>(client: QueryClient, name: Name): Slice<Slices[Name]> {
  const queryKey = [name];
  const hash = hashKey(queryKey);
  const readers = new Set<() => void>();
  const tellReaders = notifyManager.batchCalls(() => readers.forEach(tell => tell()));
  let stopWatching = () => {};
  const read = () => client.getQueryData<Slices[Name]>(queryKey) ?? initialSlices[name];
  return {
    read,
    write: update => void client.setQueryData<Slices[Name]>(queryKey, typeof update === 'function' ? update(read()) : update),
    subscribe(onChange) {
      if (readers.size === 0) stopWatching = client.getQueryCache().subscribe(({ query }) => query.queryHash === hash && tellReaders());
      readers.add(onChange);
      return () => {
        readers.delete(onChange);
        if (readers.size === 0) stopWatching();
      };
    },
  };
}

const slicesOfClients = new WeakMap<QueryClient, { [Name in SliceName]?: Slice<Slices[Name]> }>();

/** One slice for each query client and name, so that the cache has a single listener. */
function getSlice<Name extends SliceName>(client: QueryClient, name: Name): Slice<Slices[Name]> {
  let slices: { [Key in Name]?: Slice<Slices[Key]> } | undefined = slicesOfClients.get(client);
  if (!slices) slicesOfClients.set(client, (slices = {}));
  return (slices[name] ??= createSlice(client, name));
}

/** Reads and writes a slice without rendering the component when it changes. */
export function useSlice<Name extends SliceName>(name: Name): Pick<Slice<Slices[Name]>, 'read' | 'write'> {
  return getSlice(useQueryClient(), name);
}

const whole = (value: unknown) => value;

/**
 * Returns the slice's value and its setter, which takes a new value or an updater of the latest one. With `select`, the
 * component renders again only when the selected part changes. `select` must return a part of the slice or a primitive
 * value.
 */
export function useQuerySelector<Name extends SliceName, Selected = Slices[Name]>(
  name: Name,
  select: (value: Slices[Name]) => Selected = whole as () => Selected,
) {
  const { read, subscribe, write } = getSlice(useQueryClient(), name);
  const value = useSyncExternalStore(subscribe, () => select(read()));
  // Callers use the returned array and the setter as hook dependencies, so both must stay the same.
  return useMemo(() => [value, write] as const, [value, write]);
}
