/** Start of an address's query or fragment, even if the address is encoded inside another. */
const MARK = /(?:[?#]|%(?:25)*(?:3f|23))/.source;
/** Rest of an address, up to the end of the line or of the quotation around it. Spaces don't end it. */
const REST = /.*?(?="(?:[\s,:)\]}]|$)|$)/.source;
/** An address is a word with a slash, with or without a scheme, or a "?" at the start of a line. */
const QUERY_OF_PATH = new RegExp(`(^(?=\\?)|(?:^|[\\s"])[^\\s"/]*/[^\\s"]*?)${MARK}${REST}`, 'gim');
/** Query parameters, whatever precedes them. */
const PARAMETERS = new RegExp(`(?:${MARK}|&)[\\w.[\\]-]+(?:=|%(?:25)*3d)${REST}`, 'gim');
const CREDENTIALS = /(\/\/)[^/"\s]*@|(^|[\s"'])[^\s"'/:]+:[^\s"'/]*@/g;

const toPublicText = (text: string) => text.replace(QUERY_OF_PATH, '$1').replace(PARAMETERS, '').replace(CREDENTIALS, '$1$2');

/**
 * For reports outside the app: keeps only host and path of addresses, since the rest can sign a user in. Searches plain
 * records and lists; other values stay as they are.
 */
export function toPublicDetails<Value>(value: Value): Value;
export function toPublicDetails(value: unknown): unknown {
  if (typeof value === 'string') return toPublicText(value);
  if (Array.isArray(value)) return value.map(toPublicDetails);
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, toPublicDetails(entry)]));
}

/** Copies an error without its extra fields and the private parts of its message, which the stack repeats. */
export function toPublicError({ message, name, stack }: Error): Error {
  const told = toPublicDetails(message);
  return Object.assign(new Error(told), { name, stack: stack?.replace(message, () => told) });
}
