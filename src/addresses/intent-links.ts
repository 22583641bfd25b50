import { readPageUrl } from './urls';

interface IntentLink {
  /** The wrapped address, which starts with the scheme of the app that it opens. */
  url: string;
  /** Page for users without that app. */
  fallbackUrl?: string;
}

/**
 * Reads a link like "intent://pay#Intent;scheme=card;S.browser_fallback_url=https%3A%2F%2Fcard.example;end". Android opens
 * the wrapped addresses, but not the link itself. Returns `undefined` for other addresses.
 */
export function readIntentLink(link: string): IntentLink | undefined {
  const [, address = '', settings = ''] = /^intent:(\/\/.*)#Intent;(.*)$/is.exec(link) ?? [];
  const scheme = /(?:^|;)scheme=([\w+.-]+)(?:;|$)/.exec(settings)?.[1];
  const fallback = /(?:^|;)S\.browser_fallback_url=([^;]+)/.exec(settings)?.[1];
  const fallbackUrl = fallback && readPageUrl(fallback)?.href;
  const url = scheme ? `${scheme}:${address}` : fallbackUrl;
  return url ? { url, fallbackUrl } : undefined;
}
