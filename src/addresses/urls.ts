import { URL } from 'react-native-url-polyfill';
import { VADOZIZEZ_SERVER_API_URL } from './base-urls';
import { QUVO_DOMAIN } from './build-environment';
import { isOnStoreHost, MATCH_QUVO_DOMAIN } from './url-patterns';

export interface ParsedUrl {
  host: string;
  /** A repeated query key keeps its last value. */
  params: Record<string, string>;
  pathname: string;
  protocol: string;
}

/** Throws for any text but an absolute URL. */
export function parseUrl(url: string): ParsedUrl {
  const { host, pathname, protocol, searchParams } = new URL(url);
  return { host, params: Object.fromEntries(searchParams), pathname, protocol };
}

export const isPath = (url: string): boolean => url.startsWith('/');

/** Whether the address is a path or a full address on the store server. */
export const isOnStoreServer = (url: string): boolean => url.startsWith(`${VADOZIZEZ_SERVER_API_URL}/`) || /^\/(?!\/)/.test(url);

/** Whether the text contains a store domain. This doesn't prove where a page comes from. */
export const isQuvoUrl = (url: string): boolean => url.search(MATCH_QUVO_DOMAIN) >= 0;

export const convertProtocolUrl = (url: string): string => (url.startsWith('http') ? url : `https://${url.replace(/^\/+/, '')}`);

/** Adds the store's host to an address without one. */
export function convertQuvoUrl(url: string): string {
  // A path's query is ignored: a store domain in it would make the path look like a full address.
  const place = isPath(url) ? url.split('?')[0]! : url;
  if (isQuvoUrl(place)) return convertProtocolUrl(url);
  if (/^http/i.test(url)) return url;
  return `https://${QUVO_DOMAIN}${isPath(url) ? '' : '/'}${url}`;
}

/** Decodes ASCII characters. Other escapes stay, so decoding can't fail. */
export const decodeAscii = (text: string): string =>
  text.replace(/%([2-7][\da-f])/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)));

/**
 * Reads a page's address from outside the app. Callers must check and pass on the returned URL, never the text. Returns
 * `undefined` for files, scripts and phone calls.
 */
export function readPageUrl(address: string): URL | undefined {
  // Some pages encode a return address twice.
  const text = /^https?%/i.test(address) ? decodeAscii(address) : address;
  // A path is read as browsers do, for which "/\other.example" is another site.
  const isPathLike = /^\W*[\\/]/.test(text);
  const url = URL.parse(text) ?? URL.parse(isPathLike ? text : convertQuvoUrl(text), `https://${QUVO_DOMAIN}`);
  if (!url || !/^https?:$/.test(url.protocol)) return undefined;
  // The store gives sessions only to "https" addresses.
  if (isOnStoreHost(url.href)) url.protocol = 'https:';
  return url;
}

/** Completes an image's address. The store serves its active images smaller with "@webp". */
export function normalizeImageUrl(url: string): string {
  const completed = convertProtocolUrl(url);
  return completed.includes(`active.${QUVO_DOMAIN}`) ? `${completed}@webp` : completed;
}
