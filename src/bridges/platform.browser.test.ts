/*
 * Sets the simulated device's system, store and version, then checks the catalogue name and the
 * API level test derived from them.
 */
import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { getQuvoPlatform, isAndroidAPIOlderThan29 } from './platform';

beforeEach(() => host.reset());

test.each([
  ['ios', 'app', 'ios'],
  ['android', 'play', 'android'],
  ['android', 'one', 'zelkan_on'],
] as const)('%s from the %s store requests the catalogue "%s"', (os, channel, platform) => {
  host.device({ os, channel });
  expect(getQuvoPlatform(true)).toBe(platform);
});

test('Android 10, with API level 29, counts as older than 29', () => {
  const isOlder = (os: 'android' | 'ios', systemVersion: string) => {
    host.device({ os, systemVersion });
    return isAndroidAPIOlderThan29();
  };
  // 29 is the last level that counts as older. The iOS case shows that the system is checked too:
  // 15 is below 29, yet the result is false.
  expect([isOlder('android', '29'), isOlder('android', '30'), isOlder('ios', '15')]).toEqual([true, false, false]);
});
