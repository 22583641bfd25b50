/*
 * Checks that Android and iOS payloads end up in the same push fields, including when the payload
 * is sparse or its JSON is broken.
 */
import { expect, test } from 'vitest';
import { AOSAppPush, IOSAppPush } from './app-push';

test('pushes of all senders and platforms have the same fields', () => {
  const fcmInfo = { uri: 'U', url: 'V', t: 'T', message: 'M', tag: 'C', extra: '{"appboy_image_url":"I"}' };
  // `uri` and `url` are both set to show the precedence: the link must be 'U', not 'V'.
  expect(new AOSAppPush({ id: 'local-1', data: { fcmInfo } })).toMatchObject({
    isLocalPush: true,
    isRemotePush: false,
    isBrazePush: true,
    pushUrl: 'U',
    title: 'T',
    body: 'M',
    pushCategory: 'C',
    imageUrl: 'I',
  });
  // Broken JSON must cost only the image, not the whole push.
  expect(new AOSAppPush({ data: { fcmInfo: { url: 'V', extra: 'no JSON' } } })).toMatchObject({ pushUrl: 'V', imageUrl: undefined });
  expect(new AOSAppPush({})).toMatchObject({ isBrazePush: false, isLocalPush: false, pushUrl: undefined, title: undefined });
  const data = { pushId: '7', abUri: 'A', deeplinkUrl: 'D', aps: { alert: 'text' }, ab: { att: { url: 'I' } } };
  expect(new IOSAppPush({ id: 'remote-1', data })).toMatchObject({
    isRemotePush: true,
    isBrazePush: true,
    pushId: '7',
    pushUrl: 'A',
    body: 'text',
    title: undefined,
    imageUrl: 'I',
  });
});
