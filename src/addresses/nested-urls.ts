import { URL } from 'react-native-url-polyfill';
import { unreadableAddresses } from './unreadable';
import { isOnStoreHost } from './url-patterns';
import { decodeAscii, readPageUrl } from './urls';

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

/** Decodes ASCII characters, however often they were encoded. */
const decodeFully = (text: string) => decodeAscii(text.replace(/%(?:25)+/g, '%'));

/** Returns the pages that the page may go on to, such as after a login. */
const returnPages = ({ searchParams }: URL): URL[] =>
  [...searchParams].flatMap(([name, address]) => (/redirect.*uri|return.*url/is.test(name) && readPageUrl(address)) || []);

/**
 * Whether the page changes the id, password or e-mail, deletes the account, or may go on to such a page. Call
 * `staysOnStore` first, since it limits the depth.
 */
export function leadsToAccountChange(page: URL): boolean {
  // The setter also resolves "../" that was encoded.
  const { pathname } = Object.assign(new URL(page.href), { pathname: decodeFully(page.pathname) });
  return /inapp\/+account\/|secede/i.test(pathname) || returnPages(page).some(leadsToAccountChange);
}

/** Whether the page and all its return addresses are on store hosts. Those nested deeper than `depth` count as foreign. */
export const staysOnStore = (page: URL, depth = 2): boolean =>
  isOnStoreHost(page.origin) && returnPages(page).every(next => depth > 0 && staysOnStore(next, depth - 1));
