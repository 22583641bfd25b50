/** Reads an entry by a key from outside the app, ignoring inherited names such as "constructor". */
export const entryOf = <Value>(record: Readonly<Record<string, Value>> | null | undefined, key: string): Value | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;
