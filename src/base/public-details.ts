/** Where the rest of an address begins, also of one that stands encoded in another. */
const MARK = /(?:[?#]|%(?:25)*(?:3f|23))/.source;
/** A blank doesn't end it: only the end of the line does, or of the quotation that the address stands in. */
const REST = /.*?(?="(?:[\s,:)\]}]|$)|$)/.source;
/** With or without a scheme, an address is a word with a slash, or a mark that begins the line. */
const QUERY_OF_PATH = new RegExp(`(^(?=\\?)|(?:^|[\\s"])[^\\s"/]*/[^\\s"]*?)${MARK}${REST}`, 'gim');
/** Whatever stands before them, these are parameters. */
const PARAMETERS = new RegExp(`(?:${MARK}|&)[\\w.[\\]-]+(?:=|%(?:25)*3d)${REST}`, 'gim');
const CREDENTIALS = /(\/\/)[^/"\s]*@|(^|[\s"'])[^\s"'/:]+:[^\s"'/]*@/g;

const toPublicText = (text: string) => text.replace(QUERY_OF_PATH, '$1').replace(PARAMETERS, '').replace(CREDENTIALS, '$1$2');

/**
 * What a report may tell outside of the app: of addresses host and path alone, since the rest can sign a user in.
 * Takes plain records and lists; anything else is left as it is.
 */
export function toPublicDetails<Value>(value: Value): Value;
export function toPublicDetails(value: unknown): unknown {
  if (typeof value === 'string') return toPublicText(value);
  if (Array.isArray(value)) return value.map(toPublicDetails);
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, toPublicDetails(entry)]));
}

/** So of an error, whose stack repeats its message. Nothing else that it carries is told. */
export function toPublicError({ message, name, stack }: Error): Error {
  const told = toPublicDetails(message);
  return Object.assign(new Error(told), { name, stack: stack?.replace(message, () => told) });
}
