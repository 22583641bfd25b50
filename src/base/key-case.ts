import { entryOf } from './entry-of';

type Style = 'camel' | 'snake';

export interface KeyCaseOptions {
  style?: Style;
  /** Whether to convert all keys, not only those in camel case. */
  force?: boolean;
  /** Whether to convert nested records too, except the values of excluded keys. */
  recursive?: boolean | { excludes: readonly string[] };
  /** Keys that keep their name. */
  excludes?: readonly string[] | RegExp | ((key: string) => boolean);
  /** New names for single keys. */
  exception?: Record<string, string | ((key: string) => string)>;
}

/** Letters outside ASCII have no case here and stay together. */
const WORDS = /[A-Z]?[a-z]+|[A-Z]+(?![a-z])|\d+|[\u0080-\uffff]+/g;

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

function convert(key: string, style: Style): string {
  const words = key.match(WORDS)?.map(word => word.toLowerCase());
  if (!words) return key;
  return style === 'snake' ? words.join('_') : words.map((word, at) => (at ? capitalised(word) : word)).join('');
}

function isExcluded(key: string, excludes: KeyCaseOptions['excludes']): boolean {
  if (typeof excludes === 'function') return excludes(key);
  if (excludes instanceof RegExp) return key.search(excludes) >= 0;
  return excludes?.includes(key) ?? false;
}

function rename(key: string, { style = 'camel', force, excludes, exception }: KeyCaseOptions): string {
  if (excludes) return isExcluded(key, excludes) ? key : convert(key, style);
  const name = entryOf(exception, key);
  if (name !== undefined) return typeof name === 'function' ? name(key) : name;
  return force || key === convert(key, 'camel') ? convert(key, style) : key;
}

function isWalkedInto(key: string, { recursive, excludes }: KeyCaseOptions): boolean {
  if (!recursive || isExcluded(key, excludes)) return false;
  return recursive === true || (Array.isArray(recursive.excludes) && !recursive.excludes.includes(key));
}

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

function walk(value: unknown, options: KeyCaseOptions): unknown {
  if (Array.isArray(value)) return value.map(element => walk(element, options));
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [rename(key, options), isWalkedInto(key, options) ? walk(inner, options) : inner]),
  );
}

/** Copies a value with its keys in camel case. */
export const camelize = <Result = unknown>(value: unknown, options?: KeyCaseOptions): Result =>
  walk(value, { style: 'camel', force: true, ...options }) as Result;

/** Copies a value with its keys in snake case. By default only keys in camel case change. */
export const decamelize = <Result = unknown>(value: unknown, options?: KeyCaseOptions): Result =>
  walk(value, { style: 'snake', force: false, ...options }) as Result;
