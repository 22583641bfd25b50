import { expect, test } from 'vitest';
import { parsePageMessage, writeAppMessage } from './page-messages';

test.each([
  ['{"name":"close","messageId":3}', { name: 'close', args: [], messageId: 3 }],
  ['{"name":"openToast","args":["글"],"messageId":"a"}', { name: 'openToast', args: ['글'], messageId: 'a' }],
  ['{"name":"openToast","args":"글","messageId":1}', { name: 'openToast', args: [], messageId: 1 }],
  ['not json', undefined],
  ['null', undefined],
  ['3', undefined],
])('reads the message %s', (text, message) => {
  expect(parsePageMessage(text)).toEqual(message);
});

test('writes the keys of a message in the order that pages expect', () => {
  expect(writeAppMessage('webViewResume')).toBe('{"args":[],"inApp":true,"name":"webViewResume"}');
});
