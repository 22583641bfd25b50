/*
 * Checks which address the event screen loads: an id alone is enough, a query string survives, a
 * login address gives way to its `return_url`, and no input yields an empty string.
 */
import { expect, test } from 'vitest';
import { getEventPageUrl } from './useEventWebView';

const STORE = 'https://quvo.com.localhost';

test.each([
  [{ id: 'spring' }, `${STORE}/event/spring`],
  [{ id: 'spring', initialUrl: `${STORE}/event/spring?a=1` }, `${STORE}/event/spring?a=1`],
  [{ initialUrl: `${STORE}/auth/authorize?return_url=${encodeURIComponent(`${STORE}/event/fall?b=2`)}` }, `${STORE}/event/fall?b=2`],
  // An address without an event id opens unchanged.
  [{ initialUrl: '/event/a/b' }, `${STORE}/event/a/b`],
  [{}, ''],
])('the event screen given %o shows %s', (page, url) => {
  expect(getEventPageUrl(page)).toBe(url);
});
