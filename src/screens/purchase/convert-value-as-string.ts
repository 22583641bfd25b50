type TextTree = string | TextTree[] | { [key: string]: TextTree };

/** Returns a deep copy with strings as leaves, without `undefined` members and items. */
export function convertValueAsString(value: unknown): TextTree {
  if (value === undefined || value === null) return '';
  if (Array.isArray(value)) return value.filter(item => item !== undefined).map(convertValueAsString);
  if (typeof value !== 'object') return String(value);
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, member]) => member !== undefined)
      .map(([key, member]) => [key, convertValueAsString(member)]),
  );
}
