import { Logger } from '#/base/Logger';

/**
 * Answers are read here, once: a record with a gap is filled in, or it is left out and costs its row at most. A type that
 * wants a field has a reader that provides it, so that nothing further on has to doubt either.
 */

/** Yields nothing for what can't be used. */
export type Reader<Value> = (value: unknown) => Value | undefined;
type Optional<Value> = Reader<Value> & { isOptional: true };
type Fields<Of> = { [Name in keyof Of]-?: undefined extends Of[Name] ? Optional<Of[Name]> : Reader<Of[Name]> };

/** Servers name some ids by a number. */
export const text: Reader<string> = value => (typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined);

/** An id, a name or an address, of which an empty one is none. */
export const key: Reader<string> = value => text(value) || undefined;

export const id: Reader<string | number> = value => (typeof value === 'number' ? value || undefined : key(value));

export const number: Reader<number> = value => {
  const result = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof result === 'number' && Number.isFinite(result) ? result : undefined;
};

const FLAGS = new Map<unknown, boolean>([true, 1, 'true', '1'].map(yes => [yes, true]));
for (const no of [false, 0, 'false', '0']) FLAGS.set(no, false);
export const flag: Reader<boolean> = value => FLAGS.get(value);

/** A number counts milliseconds. */
export const date: Reader<string> = value => {
  if (typeof value !== 'number') return text(value);
  const time = new Date(value);
  return Number.isNaN(time.getTime()) ? undefined : time.toISOString();
};

/** For what only has to be there. */
export const anything: Reader<unknown> = value => value ?? undefined;

export const oneOf =
  <Value extends string>(values: Readonly<Record<string, Value>>): Reader<Value> =>
  value =>
    Object.values(values).find(own => own === value);

/** A field that may be absent, and is so when it can't be used. */
export const optional = <Value>(read: Reader<Value>): Optional<Value> =>
  Object.assign((value: unknown) => read(value), { isOptional: true } as const);

export const orElse =
  <Value, Other>(read: Reader<Value>, other: Other): Reader<Value | Other> =>
  value =>
    read(value) ?? other;

export const orNull = <Value>(read: Reader<Value>) => orElse(read, null);

/** For a record that is as good as empty when it isn't sent. */
export const evenIfMissing =
  <Value>(read: Reader<Value>): Reader<Value> =>
  value =>
    read(value ?? {});

/** Only the items that can be used; an absent list is an empty one. */
export const list =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value =>
    (Array.isArray(value) ? value : []).flatMap(item => {
      const own = read(item);
      if (own === undefined) Logger.warn(`Left out: ${JSON.stringify(item)?.slice(0, 200)}`);
      return own === undefined ? [] : [own];
    });

/** Where no list says something else than an empty one. */
export const listIfSent =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value =>
    Array.isArray(value) ? list(read)(value) : undefined;

/** A list that is nothing without an item. */
export const some =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  value => {
    const items = list(read)(value) ?? [];
    return items.length ? items : undefined;
  };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Fields that the type doesn't name stay as they are. */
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

/** For a field that another one stands in for where it is missing. */
export const orField =
  <Of extends object>(name: keyof Of & string, other: keyof Of & string, read: Reader<Of>): Reader<Of> =>
  value =>
    isRecord(value) ? (read(value) ?? read({ ...value, [name]: value[other] })) : undefined;

/** A record that can do without each of these fields, but not without all of them. */
export const withAny =
  <Of extends object>(names: readonly (keyof Of)[], read: Reader<Of>): Reader<Of> =>
  value => {
    const own = read(value);
    return own && names.some(name => own[name]) ? own : undefined;
  };
