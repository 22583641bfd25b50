/**
 * Renames object keys at every depth, through arrays too, and leaves the values alone. `bookId`
 * becomes `book_id` and back, but `top_10` becomes `top10`, which `toSnakeCase` can't restore.
 */
type Json = unknown;

const convert = (value: Json, rename: (key: string) => string): Json => {
  if (Array.isArray(value)) return value.map(item => convert(item, rename));
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [rename(key), convert(item, rename)]));
};

export const toSnakeCase = (value: Json) => convert(value, key => key.replace(/[A-Z]/g, letter => `_${letter.toLowerCase()}`));

export const toCamelCase = (value: Json) => convert(value, key => key.replace(/_([a-z0-9])/g, (_, letter: string) => letter.toUpperCase()));
