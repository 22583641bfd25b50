/*
 * Checks that values survive the trip through JSON, that keys can be handled in groups, and what
 * remains after clearing or a failure. The tests share one storage, so it is emptied before each
 * of them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { PhoneChoice, Storage } from './Storage';

beforeEach(async () => {
  await AsyncStorage.clear();
  vi.restoreAllMocks();
});

// Falsy values are the risky ones: an empty string is stored as two quote characters, so its text
// is not mistaken for a missing one.
test.each([false, '', 0, null, { a: [1] }])('%o comes back as it was stored', async value => {
  await Storage.setItem('KEY', value);
  expect(await Storage.getItem('KEY')).toEqual(value);
  await Storage.setItem('KEY', undefined);
  expect(await Storage.getItem('KEY')).toBeUndefined();
});

test('several keys are written, removed and read together', async () => {
  await Storage.setItem('OLD', 1);
  await Storage.multiSet([
    ['OLD', undefined],
    ['NEW', 'text'],
  ]);
  expect(await Storage.multiGet(['NEVER', 'NEW', 'OLD'])).toEqual([undefined, 'text', undefined]);
});

test("clearing keeps the phone's own choices, and values that are written right afterwards", async () => {
  for (const key of ['OLD', 'NEW', PhoneChoice.Zelkan]) await Storage.setItem(key, false);
  const cleared = Storage.clear();
  // This write starts before `clear` has finished, but after its removal was requested, so the 2
  // survives while `OLD` is gone.
  await Storage.setItem('NEW', 2);
  await cleared;
  expect(await Storage.multiGet(['OLD', 'NEW', PhoneChoice.Zelkan, PhoneChoice.AdultExclude])).toEqual([undefined, 2, false, undefined]);
});

test('failures are logged and yield no value', async () => {
  const log = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  await Storage.setItem('GOOD', 1);
  await AsyncStorage.setItem('BAD', '{');
  expect(await Storage.getItem('BAD')).toBeUndefined();
  // One unreadable text costs the whole group, so `GOOD` is lost here too.
  expect(await Storage.multiGet(['GOOD', 'BAD'])).toEqual([undefined, undefined]);
  vi.spyOn(AsyncStorage, 'removeItem').mockRejectedValue(new Error('disk'));
  // Storing `undefined` takes the removal path, hence the third message below.
  await Storage.setItem('GOOD', undefined);
  expect(log.mock.calls.map(([message]) => message)).toEqual(['Get item error.', 'multi get error.', 'Remove item error.']);
});
