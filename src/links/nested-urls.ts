import { URL } from 'react-native-url-polyfill';
import { Crashlytics } from '#/analytics/Crashlytics';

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
    Crashlytics.nonFatal({ url }, 'getQueryString: invalid url');
    return '';
  }
}

export function getRedirectUriOrReturnUrl(url: string): string {
  if (!url) return '';
  try {
    // Some pages encode it twice.
    return decodeURI(nestedUrl(new URL(url)));
  } catch {
    Crashlytics.nonFatal({ url }, 'getRedirectUrlOrReturnUrl: invalid url');
    return '';
  }
}
