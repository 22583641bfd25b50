import { useState } from 'react';
import { isInAppUrl } from '#/web-view/page-visit';

/**
 * Returns a key that changes when a link opens the screen that is already open, so that its page starts afresh. With
 * `url` it stays the same for another address, which loads in the same web view, with the way back. If the last address
 * has opened in the browser, there is no page to go back to, and the key changes.
 */
export function useFreshPage(params: object, url = ''): number {
  const [shown, setShown] = useState({ key: 0, params, url });
  if (shown.params === params && shown.url === url) return shown.key;
  const key = shown.key + Number(shown.url === url || !isInAppUrl(shown.url));
  setShown({ key, params, url });
  return key;
}
