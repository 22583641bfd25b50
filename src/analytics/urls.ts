import { URL, URLSearchParams } from 'react-native-url-polyfill';
import { MATCH_CART_PAGE, MATCH_CHECKOUT_PAGE, MATCH_QUVO_DOMAIN, MATCH_WISH_PAGE } from '#/api/url-patterns';

export interface ParsedUrl {
  host: string;
  /** A repeated key keeps its last value. */
  params: Record<string, string>;
  pathname: string;
  protocol: string;
}

/** Fails on a text that is no absolute URL. */
export function parseUrl(url: string): ParsedUrl {
  const { host, pathname, protocol, searchParams } = new URL(url);
  return { host, params: Object.fromEntries(searchParams), pathname, protocol };
}

export const convertProtocolUrl = (url: string): string =>
  url.startsWith('http') ? url : `https://${url.replace(/^\/+/, '')}`;

/** Whether one of the store's own domains stands anywhere in the text: no proof of where a page comes from. */
export const isQuvoUrl = (url: string): boolean => url.search(MATCH_QUVO_DOMAIN) >= 0;

/** Whether the URL, or an own one that it carries in its query, is that page. */
function leadsTo(page: RegExp, url: string): boolean {
  if (!url) return false;
  const completed = convertProtocolUrl(url);
  if (!isQuvoUrl(completed)) return false;
  const [address = '', query = ''] = completed.split('?');
  if (address.search(page) >= 0) return true;
  return [...new URLSearchParams(query).values()].some(value => isQuvoUrl(value) && value.search(page) >= 0);
}

export const isCartUrl = (url: string): boolean => leadsTo(MATCH_CART_PAGE, url);
export const isWishUrl = (url: string): boolean => leadsTo(MATCH_WISH_PAGE, url);
export const isCheckoutUrl = (url: string): boolean => leadsTo(MATCH_CHECKOUT_PAGE, url);
