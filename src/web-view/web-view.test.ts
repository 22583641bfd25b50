/*
 * Checks the text format of page messages and the flags of PageVisit, without rendering a web
 * view. Each visit test starts from a new PageVisit, tells it what happened and reads its flags
 * afterwards. The order of those calls matters, because they change the flags.
 */
import { expect, test } from 'vitest';
import { parsePageMessage, writeAppMessage } from './page-messages';
import { PageVisit } from './page-visit';

const STORE = 'https://quvo.com.localhost';

test.each([
  ['{"name":"close","messageId":3}', { name: 'close', args: [], messageId: 3 }],
  ['{"name":"openToast","args":["글"],"messageId":"a"}', { name: 'openToast', args: ['글'], messageId: 'a' }],
  ['{"name":"openToast","args":"글","messageId":1}', { name: 'openToast', args: [], messageId: 1 }],
  ['not json', undefined],
  ['null', undefined],
  ['3', undefined],
])('reads the message %s', (text, message) => {
  // Args that are absent or not a list come out as an empty list. Text that is not a JSON object
  // gives undefined instead of an exception.
  expect(parsePageMessage(text)).toEqual(message);
});

test('writes messages with their keys in the order that pages know', () => {
  expect(writeAppMessage('webViewResume')).toBe('{"args":[],"inApp":true,"name":"webViewResume"}');
});

test('a first address outside of the app leaves nothing to come back to', () => {
  expect(new PageVisit('https://somewhere.example/').isOver).toBe(true);
  expect(new PageVisit(`${STORE}/account/verify-adult`).isOver).toBe(true);
  for (const path of ['/cart', '/books/20010001', '/category/1000']) expect(new PageVisit(STORE + path).isOver).toBe(false);
});

test('only a book or event that opens before any page takes the place of the web view', () => {
  const visit = new PageVisit(`${STORE}/books/20010001`);
  // The elements are evaluated from left to right: the first call returns true and ends the visit,
  // so the second returns false.
  expect([visit.openedElsewhere(), visit.isOver, visit.openedElsewhere()]).toEqual([true, true, false]);
  const other = new PageVisit(`${STORE}/event/spring`);
  other.pageLoaded(`${STORE}/event/spring`);
  expect([other.openedElsewhere(), other.isOver]).toEqual([false, false]);
});

test('a verification is awaited only where nothing but a login was shown before it', () => {
  const visit = new PageVisit(`${STORE}/account/login?return_url=/event/spring`);
  visit.pageLoaded(`${STORE}/account/login`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([true, true]);
  // Once a page other than the login has loaded, opening a verification again leaves nothing
  // pending, although the flag was true before.
  visit.pageLoaded(`${STORE}/event/spring`);
  visit.adultVerificationOpened();
  expect([visit.isLoginPageOnly, visit.isAdultVerificationPending]).toEqual([false, false]);
});
