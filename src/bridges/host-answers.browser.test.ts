import { afterEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { AccountBridge } from './AccountBridge';
import { LibraryBridge } from './LibraryBridge';
import { SettingsBridge } from './SettingsBridge';

afterEach(() => {
  vi.useRealTimers();
  host.reset();
});

test.each([
  ['RNAccountManager', 'getSsoProxy', () => AccountBridge.getSsoProxy('https://quvo.com/')],
  ['RNAccountManager', 'getUser', AccountBridge.getUser],
  ['RNAccountManager', 'refreshAccessToken', AccountBridge.refreshAccessToken],
  ['RNLibraryManager', 'fetchBooks', LibraryBridge.fetchBooks],
  ['RNLibraryManager', 'getLastReadBook', () => LibraryBridge.getLastReadBook('1')],
  ['RNSettingsManager', 'getSettings', SettingsBridge.getSettings],
])('%s.%s fails if the host never answers', async (module, method, call) => {
  vi.useFakeTimers();
  host.answer(module, method, () => new Promise(() => {}));
  const outcome = expect(call()).rejects.toThrow(method);
  await vi.advanceTimersByTimeAsync(15_000);
  await outcome;
});
