import { useState } from 'react';

/**
 * Returns a key that changes when a link opens the screen that is already open, so that its page starts afresh. With
 * `url` it changes only if the address is the same: another one loads in the same web view, with the way back.
 */
export function useFreshPage(params: object, url = ''): number {
  const [shown, setShown] = useState({ key: 0, params, url });
  if (shown.params === params && shown.url === url) return shown.key;
  const key = shown.key + Number(shown.url === url);
  setShown({ key, params, url });
  return key;
}
