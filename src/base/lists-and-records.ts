import { RootStackName } from './route-names';

export const CountType = { Increase: 'Increase', Decrease: 'Decrease' } as const;

export type CountType = keyof typeof CountType;

export const calculator = (value: number, type: CountType, step = 1) => (type === CountType.Increase ? value + step : value - step);

/** The numbers from 0 on, `count` of them. */
export const times = (count: number) => Array.from({ length: count }, (_, index) => index);

/** Cuts the list into rows of `size` items; the last one may be shorter. */
export function arrayToDoubleArray<T>(list: readonly T[], size: number): T[][] {
  return Array.from({ length: Math.ceil(list.length / size) }, (_, row) => list.slice(row * size, (row + 1) * size));
}

/** Whether a book detail stack is open: its routes' keys carry its name, whatever screen they show. */
export const isContentsHomeStackScreen = (routes: readonly { key: string }[]) =>
  routes.some(({ key }) => key.includes(RootStackName.ContentsHomeStack));

/** Of a record whose keys come from outside: "constructor" is no entry. */
export const entryOf = <Value>(record: Readonly<Record<string, Value>> | null | undefined, key: string): Value | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;

/** The wrapper of a list section that needs none. */
export const defaultWrap = <T>(value: T) => value;

type TextTree = string | TextTree[] | { [key: string]: TextTree };

/** A deep copy with texts for leaves. Absent members and items are dropped, or become "" with `keepsAbsent`. */
export function convertValueAsString(value: unknown, keepsAbsent = false): TextTree {
  const isKept = (member: unknown) => keepsAbsent || member !== undefined;
  if (value === undefined || value === null) return '';
  if (Array.isArray(value)) return value.filter(isKept).map(item => convertValueAsString(item, keepsAbsent));
  if (typeof value !== 'object') return String(value);
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, member]) => isKept(member))
      .map(([key, member]) => [key, convertValueAsString(member, keepsAbsent)]),
  );
}
