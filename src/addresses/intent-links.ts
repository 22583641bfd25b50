import { decodeAscii, readPageUrl } from './urls';

interface IntentLink {
  /** The wrapped address, which starts with the scheme of the app that it opens. */
  url: string;
  /** Page for users without that app, or the app's page in the phone's app store. */
  fallbackUrl?: string;
}

/**
 * Reads a link like "intent://pay#Intent;scheme=card;S.browser_fallback_url=https%3A%2F%2Fcard.example;end" or
 * "intent:card://pay#Intent;package=card.app;end". Android opens the wrapped addresses, but not the link itself. Returns
 * `undefined` for other addresses.
 */
export function readIntentLink(link: string): IntentLink | undefined {
  const [, address = '', settings = ''] = /^intent:(.*)#Intent;(.*)$/is.exec(link) ?? [];
  const setting = (name: string) => new RegExp(`(?:^|;)${name}=([^;]+)`).exec(settings)?.[1];
  const scheme = /^[\w+.-]+$/.exec(setting('scheme') ?? '')?.[0];
  const app = /^[\w.]+$/.exec(setting('package') ?? '')?.[0];
  const fallback = setting('S.browser_fallback_url') ?? '';
  const appPage = /^market[:%]/i.test(fallback) ? decodeAscii(fallback) : app && `market://details?id=${app}`;
  const fallbackUrl = (/^https?[:%]/i.test(fallback) && readPageUrl(fallback)?.href) || appPage;
  const url = scheme ? `${scheme}:${address}` : /^[a-z][\w+.-]*:/i.test(address) ? address : fallbackUrl;
  return url ? { url, fallbackUrl } : undefined;
}
