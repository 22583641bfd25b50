import { URL } from 'react-native-url-polyfill';
import { VADOZIZEZ_SERVER_API_URL } from './base-urls';
import { QUVO_DOMAIN } from './build-environment';
import { isOnStoreHost, MATCH_QUVO_DOMAIN } from './url-patterns';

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

export const isPath = (url: string): boolean => url.startsWith('/');

/** Whether a client of the store server gets there by it: a path, or an address in full. */
export const isOnStoreServer = (url: string): boolean => url.startsWith(`${VADOZIZEZ_SERVER_API_URL}/`) || /^\/(?!\/)/.test(url);

/** Whether one of the store's own domains stands anywhere in the text: no proof of where a page comes from. */
export const isQuvoUrl = (url: string): boolean => url.search(MATCH_QUVO_DOMAIN) >= 0;

export const convertProtocolUrl = (url: string): string => (url.startsWith('http') ? url : `https://${url.replace(/^\/+/, '')}`);

/** Completes what names no host to an address of the store. */
export function convertQuvoUrl(url: string): string {
  // A path leads to the store whatever its query speaks of.
  const place = isPath(url) ? url.split('?')[0]! : url;
  if (isQuvoUrl(place)) return convertProtocolUrl(url);
  if (/^http/i.test(url)) return url;
  return `https://${QUVO_DOMAIN}${isPath(url) ? '' : '/'}${url}`;
}

/**
 * Reads the address of a page that comes from outside; what is judged and handed on is this, never the text. None for a
 * file, a script or a call, which are no pages.
 */
export function readPageUrl(text: string): URL | undefined {
  const url = URL.parse(text) ?? URL.parse(convertQuvoUrl(text));
  if (!url || !/^https?:$/.test(url.protocol)) return undefined;
  // The store gives a session for "https" alone.
  if (isOnStoreHost(url.href)) url.protocol = 'https:';
  return url;
}

/** The store's active images are served smaller under this name. */
export function normalizeImageUrl(url: string): string {
  const completed = convertProtocolUrl(url);
  return completed.includes(`active.${QUVO_DOMAIN}`) ? `${completed}@webp` : completed;
}
