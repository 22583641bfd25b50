import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { DebugView } from './DebugView';

const posts = async () => (await host.store.requests()).filter(request => request.service === 'debug-view');

beforeEach(() => host.reset());

test('events wait until the debug view is switched on, and are then sent in order', async () => {
  const view = new DebugView('amp');
  view.setUserId('7');
  view.logEvent('first', { itemId: 1, items: [{ bookId: 2 }] });
  view.logEvent('second');
  await expect.poll(() => host.calls('RNConstants')).not.toEqual([]);
  view.setUserProperty('app_theme', 'dark');
  await pause(50);
  expect(await posts()).toEqual([]);
  view.setState('ENABLED');
  view.setState('ENABLED');
  await expect.poll(posts).toHaveLength(2);
  const [first, second] = await posts();
  expect(first).toMatchObject({ method: 'POST', path: '/logs' });
  expect(first!.body).toMatchObject({
    app_info: { app_id: 'com.quvo.books', app_version: '1.0.0', code_bundle_id: 'local' },
    device_info: { device_id: expect.any(String), device_nick: '책상 위 휴대폰' },
    device_nick: '책상 위 휴대폰',
    event_name: 'first',
    event_params: { item_id: 1, items: [{ book_id: 2 }] },
    tool_signature: 'amp',
    user_info: { user_id: '7' },
    user_properties: { app_theme: 'dark' },
    version: 1,
  });
  expect(second!.body).toMatchObject({ event_name: 'second', event_params: {} });
});

test('while the debug view is off, events go to the log display only', async () => {
  const display = vi.spyOn(Logger, 'display').mockImplementation(() => {});
  const view = new DebugView('firebase', true);
  view.logEvent('queued');
  view.setState('DISABLED');
  view.logEvent('dropped');
  view.setState('ENABLED');
  view.logEvent('sent');
  await expect.poll(posts).toHaveLength(1);
  expect((await posts())[0]!.body).toMatchObject({ event_name: 'sent' });
  expect(display.mock.calls.map(([, entry]) => entry.eventName)).toEqual(['queued', 'dropped', 'sent']);
});
