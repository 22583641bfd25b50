/** Where the rest of an address begins, also of one that stands encoded in another. */
const QUERY = /[?#]|%(?:25)*(?:3f|23)/i;
const ADDRESS = /\b[a-z][a-z\d+.-]*:\/\/[^\s"'<>]*/gi;
const CREDENTIALS = /^([^/]+\/\/)[^/@]*@/;

const withoutQuery = (address: string) => address.split(QUERY)[0]!.replace(CREDENTIALS, '$1');

/**
 * What a report may tell outside of the app: of addresses host and path alone, since the rest can sign a user in.
 * Takes plain records and lists; anything else is left as it is.
 */
export function toPublicDetails<Value>(value: Value): Value;
export function toPublicDetails(value: unknown): unknown {
  if (typeof value === 'string') return /^[/?]\S*$/.test(value) ? withoutQuery(value) : value.replace(ADDRESS, withoutQuery);
  if (Array.isArray(value)) return value.map(toPublicDetails);
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, toPublicDetails(entry)]));
}
