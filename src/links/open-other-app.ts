import { isCustomScheme, isOwnScheme } from '#/addresses/deeplinks';
import { readIntentLink } from '#/addresses/intent-links';
import { openOutside } from './open-outside';

/** Whether browsers load the address themselves. Others belong to apps. */
export const isPageAddress = (url: string): boolean => /^(?:https?:|about:|blob:|data:|$)/i.test(url);

/**
 * Opens a link to another app, such as a bank's, without asking the system first: that denies every app that the host
 * doesn't list. Returns false for web pages and for links to this app or its sibling.
 */
export function openOtherApp(link: string): boolean {
  const intent = readIntentLink(link);
  const url = intent?.url ?? link;
  if (isCustomScheme(url) || (!intent && isPageAddress(url))) return false;
  // The system opens this app for its scheme even without slashes, past the checks of `loadCustomUrl`.
  if (!isOwnScheme(url.replace(/:\/?/, '://'))) void openOutside(url, intent?.fallbackUrl);
  return true;
}
