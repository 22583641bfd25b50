/** Of a record whose keys come from outside: "constructor" is no entry. */
export const entryOf = <Value>(record: Readonly<Record<string, Value>> | null | undefined, key: string): Value | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;
