import { URL } from 'react-native-url-polyfill';

interface Page {
  title: string | null;
  url: string;
}

/** Returns an empty text for a page without a title. Android gives such a page its address as title, and a failed one too. */
export function getPageTitle({ title, url }: Page): string {
  // Android leaves out "http://", but not "https://".
  const isAddress = title && (/^https?:\/\//.test(title) || title.split('/')[0] === URL.parse(url)?.host);
  return isAddress ? '' : (title ?? '');
}
