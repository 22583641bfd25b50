/** Whether the value converts to a finite number; an empty text counts as 0. */
export function isNumeric(value: unknown): value is number | string {
  return (typeof value === 'number' || typeof value === 'string') && Number.isFinite(Number(value));
}

export const isString = (value: unknown): value is string => typeof value === 'string';

const TRUE_VALUES: unknown[] = [true, 'true', 1, '1', 'on', 'yes'];

export const isTrue = (value: unknown) => TRUE_VALUES.includes(value);

/** Compares only the keys of `a`: further keys of `b` don't count. */
export function isShallowEqual<T extends object>(a: T, b: T) {
  return (Object.keys(a) as (keyof T)[]).every(key => Object.is(a[key], b[key]));
}

/** Two different prices mean that a discount applies. */
export const checkDiscountType = (a = 0, b = 0) => a !== b;
