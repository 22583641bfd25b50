import { URL } from 'react-native-url-polyfill';
import { unreadableAddresses } from './unreadable';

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
