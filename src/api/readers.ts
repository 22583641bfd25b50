import { Logger } from '#/base/Logger';

/**
 * Readers check each response once, on arrival. A record with missing fields gets defaults or is left out, without
 * affecting others. Every required field has a reader, so later code can rely on the types.
 */

/** A reader returns `undefined` for an unusable value. */
export type Reader<Value> = (value: unknown) => Value | undefined;
type Optional<Value> = Reader<Value> & { isOptional: true };
type Fields<Of> = { [Name in keyof Of]-?: undefined extends Of[Name] ? Optional<Of[Name]> : Reader<Of[Name]> };

/** Accepts numbers as texts, since servers send some ids as numbers. */
export const text: Reader<string> = value => (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined);

/** Reads an id, a name or an address. An empty text counts as missing. */
export const key: Reader<string> = value => text(value) || undefined;

export const id: Reader<string | number> = value => (typeof value === 'number' ? value || undefined : key(value));

export const number: Reader<number> = value => {
  const result = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof result === 'number' && Number.isFinite(result) ? result : undefined;
};

const FLAGS = new Map<unknown, boolean>([true, 1, 'true', '1'].map(yes => [yes, true]));
for (const no of [false, 0, 'false', '0']) FLAGS.set(no, false);
export const flag: Reader<boolean> = value => FLAGS.get(value);

/** Reads a date. A number counts as milliseconds. */
export const date: Reader<string> = value => {
  if (typeof value !== 'number') return text(value);
  const time = new Date(value);
  return Number.isNaN(time.getTime()) ? undefined : time.toISOString();
};

/** Accepts any value except null and `undefined`. */
export const anything: Reader<unknown> = value => value ?? undefined;

export const oneOf =
  <Value extends string>(values: Readonly<Record<string, Value>>): Reader<Value> =>
  value =>
    Object.values(values).find(own => own === value);

/** An optional field is removed if its value is unusable. */
export const optional = <Value>(read: Reader<Value>): Optional<Value> =>
  Object.assign((value: unknown) => read(value), { isOptional: true } as const);

export const orElse =
  <Value, Other>(read: Reader<Value>, other: Other): Reader<Value | Other> =>
  value =>
    read(value) ?? other;

export const orNull = <Value>(read: Reader<Value>) => orElse(read, null);

/** Reads a missing record as an empty one. */
export const evenIfMissing =
  <Value>(read: Reader<Value>): Reader<Value> =>
  value =>
    read(value ?? {});

/** Leaves unusable items out of the list. A missing list counts as empty. */
export const list =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value =>
    (Array.isArray(value) ? value : []).flatMap(item => {
      const own = read(item);
      if (own === undefined) Logger.warn(`Unusable item left out: ${JSON.stringify(item)?.slice(0, 200)}`);
      return own === undefined ? [] : [own];
    });

/** Returns `undefined` for a missing list, where that differs from an empty one. */
export const listIfSent =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value =>
    Array.isArray(value) ? list(read)(value) : undefined;

/** Rejects a list without usable items. */
export const some =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value => {
    const items = list(read)(value) ?? [];
    return items.length ? items : undefined;
  };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Keeps fields without a reader unchanged. */
export const record = <Of extends object>(fields: Fields<Of>): Reader<Of> => {
  const readers = Object.entries(fields) as [string, Reader<unknown> & { isOptional?: true }][];
  return value => {
    if (!isRecord(value)) return undefined;
    const result = { ...value };
    for (const [name, read] of readers) {
      const own = read(value[name]);
      if (own !== undefined) result[name] = own;
      else if (read.isOptional) delete result[name];
      else return undefined;
    }
    return result as Of;
  };
};

/** Uses the field `other` if the field `name` is unusable. */
export const orField =
  <Of extends object>(name: keyof Of & string, other: keyof Of & string, read: Reader<Of>): Reader<Of> =>
  value =>
    isRecord(value) ? (read(value) ?? read({ ...value, [name]: value[other] })) : undefined;

/** Rejects a record in which all of the named fields are missing or empty. */
export const withAny =
  <Of extends object>(names: readonly (keyof Of)[], read: Reader<Of>): Reader<Of> =>
  value => {
    const own = read(value);
    return own && names.some(name => own[name]) ? own : undefined;
  };
