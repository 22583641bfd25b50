import { useState } from 'react';
import { generateEventUrl, getEventId, normalizeEventUrl } from '#/addresses/event-urls';
import { getQueryString } from '#/addresses/nested-urls';
import { normalizeShareUrl } from '#/addresses/normalize-url';
import { MATCH_EVENT_PAGE } from '#/addresses/url-patterns';
import { convertQuvoUrl } from '#/addresses/urls';
import { useWindowInfo } from '#/context/WindowInfo';
import { shareLink } from '#/links/share-link';
import type { LoadEvent } from '#/web-view/props';

interface EventPage {
  id?: string;
  initialUrl?: string;
  initialTitle?: string;
  /** One of the page's own tabs. */
  tab?: string;
}

/** Returns the address of the event's page, even if the given one leads there through a login. */
export function getEventPageUrl({ id, initialUrl = '' }: EventPage): string {
  const eventId = id || getEventId(initialUrl);
  if (!eventId) return '';
  // `getEventId` found no id, so the page opens as it is.
  if (eventId === initialUrl) return convertQuvoUrl(initialUrl);
  return generateEventUrl({ eventId, queryString: getQueryString(initialUrl) });
}

export function useEventWebView({ id, initialUrl = '', initialTitle, tab }: EventPage) {
  const [title, setTitle] = useState(initialTitle);
  const [currentUrl, setCurrentUrl] = useState(initialUrl);
  const { isCompactLayout } = useWindowInfo();
  const shareUrl = normalizeShareUrl(currentUrl);

  return {
    displayUrl: normalizeEventUrl({ eventUrl: getEventPageUrl({ id, initialUrl }), isCompactLayout, tab }),
    title,
    isShareVisible: MATCH_EVENT_PAGE.test(shareUrl),
    handlePressShareIcon: () => shareLink(shareUrl),
    onLoad: ({ nativeEvent: { url } }: LoadEvent) => {
      if (url) setCurrentUrl(url);
    },
    onLoadTitle: setTitle,
  };
}
