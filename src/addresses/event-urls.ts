import { QUVO_DOMAIN } from './build-environment';
import { normalizeUrl } from './normalize-url';
import { isPathSegment, pathSegment } from './path-segment';
import { unreadableAddresses } from './unreadable';
import { isOnStoreHost, MATCH_EVENT_PAGE } from './url-patterns';
import { convertQuvoUrl, parseUrl } from './urls';

const segmentsOf = (url: string) => parseUrl(url).pathname.split('/').slice(1);

/** Whether the address is on a store host and its path is just "/event/" and an id, without a final slash. */
export function isEventUrl(url: string): boolean {
  return isOnStoreHost(url) && MATCH_EVENT_PAGE.test(parseUrl(url).pathname) && segmentsOf(url).length === 2;
}

/** Returns the event's id, also from a login or sign-on page's return address, or else the address itself. */
export function getEventId(url: string): string | undefined {
  if (!url) return undefined;
  let type = 'initialUrl';
  try {
    let candidate = convertQuvoUrl(url);
    const { redirect_uri: redirectUri, return_url: returnUrl } = parseUrl(candidate).params;
    if (redirectUri) [type, candidate] = ['redirectUri', redirectUri];
    if (returnUrl) [type, candidate] = ['returnUrl', returnUrl];
    if (isEventUrl(candidate)) return segmentsOf(candidate).at(-1);
  } catch (error) {
    type = (error as Error).message;
  }
  unreadableAddresses.call({ type, url }, 'getEventId: invalid url');
  return url;
}

/** Returns an empty text if the event's id can't be part of a path. */
export const generateEventUrl = ({ eventId, queryString = '' }: { eventId: string; queryString?: string }): string =>
  isPathSegment(eventId) ? `https://${QUVO_DOMAIN}/event/${pathSegment(eventId)}${queryString && `?${queryString}`}` : '';

interface EventPage {
  eventUrl: string;
  isCompactLayout: boolean;
  tab?: string;
}

export const normalizeEventUrl = ({ eventUrl, isCompactLayout, tab }: EventPage): string =>
  eventUrl && normalizeUrl(eventUrl, { forInApp: { isCompactLayout }, query: { features: ['cart'], tab } });
