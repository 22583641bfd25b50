/** Reads a record by a key from outside the app: inherited names such as "constructor" are no entries. */
export const entryOf = <Value>(record: Readonly<Record<string, Value>> | null | undefined, key: string): Value | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;
