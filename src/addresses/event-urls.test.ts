import { expect, test } from 'vitest';
import { host } from '#host';
import { generateEventUrl, getEventId, isEventUrl, normalizeEventUrl } from './event-urls';
import { unreadableAddresses } from './unreadable';

const STORE = 'https://quvo.com.localhost';

test("reads an event's id, also from a login page's return address", () => {
  const readers: string[] = [];
  const stop = unreadableAddresses.add((_, reader) => readers.push(reader));
  const login = `${STORE}/account/login?return_url=${encodeURIComponent(`${STORE}/event/spring-sale?a=1`)}`;
  expect([getEventId(login), getEventId('/event/3')]).toEqual(['spring-sale', '3']);
  expect(['', '/', '/detail'].map(end => isEventUrl(`${STORE}/event/3${end}`))).toEqual([true, false, false]);
  expect(['http://quvo.com/event/3', 'https://evil.example/event/3?from=.quvo.com'].map(isEventUrl)).toEqual([true, false]);
  expect(readers).toEqual([]);
  expect(getEventId(`${STORE}/event/3/`)).toBe(`${STORE}/event/3/`);
  expect(readers).toEqual(['getEventId: invalid url']);
  stop();
});

test("an event page's address carries the app's platform, theme, layout and version", () => {
  host.answer('RNConstants', 'binaryVersion', '9.1');
  expect(normalizeEventUrl({ eventUrl: generateEventUrl({ eventId: '15' }), isCompactLayout: true, tab: 'b' })).toBe(
    `${STORE}/event/15?features=cart&tab=b&in_app_os=android&in_app_theme=light&in_app_type=mobile&in_app_version=9.1&is_zelkan=false`,
  );
  expect(generateEventUrl({ eventId: '..' })).toBe('');
  host.reset();
});
