import { URL } from 'react-native-url-polyfill';
import { unreadableAddresses } from './unreadable';
import { isOnStoreHost } from './url-patterns';
import { readPageUrl } from './urls';

/** Returns the address that a login or sign-on page goes on to. */
const nestedUrl = ({ searchParams }: URL) => searchParams.get('redirect_uri') || searchParams.get('return_url') || '';

/** Returns the query of the innermost return address, or else of the address itself. */
export function getQueryString(url: string): string {
  if (!url) return '';
  try {
    const parsed = new URL(url);
    const nested = nestedUrl(parsed);
    return nested ? getQueryString(nested) : parsed.searchParams.toString();
  } catch {
    unreadableAddresses.call({ url }, 'getQueryString: invalid url');
    return '';
  }
}

export function getRedirectUriOrReturnUrl(url: string): string {
  if (!url) return '';
  try {
    // Some pages encode the return address twice.
    return decodeURI(nestedUrl(new URL(url)));
  } catch {
    unreadableAddresses.call({ url }, 'getRedirectUrlOrReturnUrl: invalid url');
    return '';
  }
}

/** Decodes ASCII characters, however often they were encoded. Other escapes stay, so decoding can't fail. */
const decodeFully = (text: string) =>
  text.replace(/%(?:25)*([2-7][\da-f])/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)));

/** Whether the address may lead to a change of id, password or e-mail, or to account deletion. */
export const leadsToAccountChange = (address: string): boolean => /inapp[\\/]+account[\\/]|secede/i.test(decodeFully(address));

/** Whether the page and all its return addresses are on store hosts. Those nested deeper than `depth` count as foreign. */
export function staysOnStore({ origin, searchParams }: URL, depth = 2): boolean {
  const named = [...searchParams].filter(([name]) => /redirect.*uri|return.*url/is.test(name));
  const pages = named.flatMap(([, address]) => readPageUrl(address) ?? []);
  return isOnStoreHost(origin) && pages.every(page => depth > 0 && staysOnStore(page, depth - 1));
}
