/** Prefix that tells the phone's own storage keys from the app's. */
const PREFIX = 'phone/';

// Tests in Node have no local storage and need none.
const disk = typeof window === 'undefined' ? null : window.localStorage;

type Watcher<Value> = (value: Value, before: Value) => void;

export interface State<Value> {
  get(): Value;
  set(value: Value): void;
  watch(watcher: Watcher<Value>): () => void;
}

/** A value that lasts until the app is closed. */
export function state<Value>(initial: Value): State<Value> {
  let value = initial;
  const watchers = new Set<Watcher<Value>>();
  return {
    get: () => value,
    set: next => {
      const before = value;
      value = next;
      watchers.forEach(watcher => watcher(next, before));
    },
    watch: watcher => {
      watchers.add(watcher);
      return () => void watchers.delete(watcher);
    },
  };
}

/** Functions that reset each remembered value. */
const fresh: (() => void)[] = [];

/** A value that survives restarts of the app. */
export function remembered<Value>(key: string, initial: Value): State<Value> {
  const text = disk?.getItem(PREFIX + key);
  const value = state(text ? (JSON.parse(text) as Value) : initial);
  value.watch(next => disk?.setItem(PREFIX + key, JSON.stringify(next)));
  fresh.push(() => value.set(initial));
  return value;
}

/** A random id that stays until the phone is reset. */
export function rememberedId(key: string, prefix = ''): () => string {
  const value = remembered(key, '');
  const make = () => value.set(prefix + Math.random().toString(36).slice(2, 12));
  if (!value.get()) make();
  fresh.push(make);
  return value.get;
}

export function appStorage(): Record<string, string> {
  const keys = disk ? Object.keys(disk).filter(key => !key.startsWith(PREFIX)) : [];
  return Object.fromEntries(keys.map(key => [key, disk?.getItem(key) ?? '']));
}

export function forgetAppStorage(): void {
  Object.keys(appStorage()).forEach(key => disk?.removeItem(key));
}

export function forgetEverything(): void {
  forgetAppStorage();
  fresh.forEach(reset => reset());
}
