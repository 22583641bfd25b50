import { URL } from 'react-native-url-polyfill';
import { unreadableAddresses } from './unreadable';
import { convertQuvoUrl, readPageUrl } from './urls';

/** The address that another one, of a login or a sign-on page, leads on to. */
const nestedUrl = ({ searchParams }: URL) => searchParams.get('redirect_uri') || searchParams.get('return_url') || '';

/** The query of the page that the address leads to in the end. */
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
    // Some pages encode it twice.
    return decodeURI(nestedUrl(new URL(url)));
  } catch {
    unreadableAddresses.call({ url }, 'getRedirectUrlOrReturnUrl: invalid url');
    return '';
  }
}

/** However often it was encoded. Addresses are told apart by ASCII alone: other escapes stay, and none can fail. */
function decodeFully(text: string): string {
  const decoded = text.replace(/%[0-7][\da-f]/gi, decodeURIComponent);
  return decoded === text ? text : decodeFully(decoded);
}

/** The page and every one that its query carries, at any depth and under any name: the store may lead on to each. */
export function getCarriedUrls(text: string): URL[] {
  const url = readPageUrl(text) ?? readPageUrl(convertQuvoUrl(text));
  // What shows no query may be encoded once more as a whole: it counts both ways.
  const decoded = text.includes('?') ? text : decodeFully(text);
  const carried = decoded === text ? [...(url?.searchParams.values() ?? [])] : [decoded];
  return [...(url ? [url] : []), ...carried.flatMap(getCarriedUrls)];
}

/** The path as the most lenient of servers reads it. */
function getPlainPath({ host, pathname }: URL): string {
  const path = decodeFully(pathname).replace(/[/\\?#]+/g, '/');
  return (URL.parse(`https://${host}${path}`)?.pathname ?? path).toLowerCase();
}

/** The changes of id, password and e-mail; and the deletion, whose screen opens for that word wherever it stands. */
const MATCH_ACCOUNT_CHANGE = /inapp\/account\/|secede/;

/** Whether the address may end at one of the pages behind the account settings. */
export const leadsToAccountChange = (address: string): boolean =>
  getCarriedUrls(address).some(url => MATCH_ACCOUNT_CHANGE.test(url.host + url.pathname) || MATCH_ACCOUNT_CHANGE.test(getPlainPath(url)));
