import { afterEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { AccountBridge } from './AccountBridge';
import { LibraryBridge } from './LibraryBridge';
import { SettingsBridge } from './SettingsBridge';

afterEach(() => {
  vi.useRealTimers();
  host.reset();
});

test.each<[module: string, method: string, call: () => Promise<unknown>, limit?: number]>([
  ['RNAccountManager', 'getSsoProxy', () => AccountBridge.getSsoProxy('https://quvo.com/'), 30_000],
  ['RNAccountManager', 'getUser', AccountBridge.getUser],
  ['RNAccountManager', 'refreshAccessToken', AccountBridge.refreshAccessToken, 30_000],
  ['RNAccountManager', 'tryPlatformLogout', () => AccountBridge.tryPlatformLogout('kakao'), 30_000],
  ['RNLibraryManager', 'fetchBooks', LibraryBridge.fetchBooks],
  ['RNLibraryManager', 'getLastReadBook', () => LibraryBridge.getLastReadBook('1')],
  ['RNSettingsManager', 'getSettings', SettingsBridge.getSettings],
])('%s.%s fails if the host never answers', async (module, method, call, limit = 15_000) => {
  vi.useFakeTimers();
  host.answer(module, method, () => new Promise(() => {}));
  const failed = vi.fn();
  call().catch(failed);
  await vi.advanceTimersByTimeAsync(limit - 1);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(String(failed.mock.lastCall)).toContain(method);
});
