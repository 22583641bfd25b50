/*
 * Runs `useSettings` against a fake host and checks what reaches the slice and what is pushed
 * back. `start` lets a test decide when a read ends, so that a change can come before the answer,
 * after it or after a failure. Slice values are polled, since the hook must render again before
 * they show.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import type { HostSettings } from '#/bridges/host-contract';
import { createQueryClient } from '#/store/query-client';
import { intiSettingState } from '#/store/slices';
import { useQuerySelector } from '#/store/useQuerySelector';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useSettings } from './settings-sync';

const STORED: HostSettings = {
  ...intiSettingState,
  isAppLockEnabledOnPasscodeLock: true,
  isReadingNoteSyncEnabledOnViewer: false,
  themeMode: 'dark',
};

beforeEach(() => host.reset());

/** Starts the sync with a host that responds to each read only when the test says so. */
async function start() {
  const reads: { resolve(settings: object): void; reject(error: Error): void }[] = [];
  host.answer('RNSettingsManager', 'getSettings', () => new Promise((resolve, reject) => reads.push({ resolve, reject })));
  const view = await runHook(createQueryClient(), () => {
    useSettings();
    return useQuerySelector('Settings');
  });
  // Gives the promises behind a read time to finish, including the `finally` that clears the
  // shared read. A change made sooner after a failure would join the failed read instead of
  // starting another.
  const settle = () => pause(20);
  return {
    change: (change: Partial<HostSettings>) => view.current[1](current => ({ ...current, ...change })),
    // The sync shares one read among its callers, so `pop` finds the pending one. It throws if
    // none was begun, which fails the test.
    answer: (settings: object) => (reads.pop()!.resolve(settings), settle()),
    fail: () => (reads.pop()!.reject(new Error('busy')), settle()),
    current: () => view.current[0],
  };
}

const pushed = () =>
  host
    .calls('RNSettingsManager')
    .filter(({ method }) => method === 'syncSettings')
    .map(({ args }) => args[0]);

test("takes over the host's settings, and sends each later change to the host once", async () => {
  const { answer, change, current } = await start();
  await answer(STORED);
  await expect.poll(current).toEqual(STORED);
  // Taking over the stored values writes the slice, and the observer sends that write back, hence
  // one push of the same settings.
  expect(pushed()).toEqual([STORED]);
  change({ isAppPushEnabledOnApp: true });
  change({ isAppPushEnabledOnApp: false });
  expect(pushed().slice(1)).toEqual([{ ...STORED, isAppPushEnabledOnApp: true }, STORED]);
});

test("sends nothing to the host if its settings equal the app's", async () => {
  const { answer } = await start();
  await answer({ themeMode: 'system', isAppPushEnabledOnApp: false });
  expect(pushed()).toEqual([]);
});

test('merges changes made before the host responds into its stored settings', async () => {
  const { answer, change, current } = await start();
  change({ themeMode: 'light' });
  change({ isReadingNoteSyncEnabledOnViewer: false });
  change({ isReadingNoteSyncEnabledOnViewer: true });
  expect(pushed()).toEqual([]);
  await answer(STORED);
  // Recorded changes are spread last in the merge, so `light` beats the stored `dark`, and the
  // last value, true, beats the stored false.
  const expected = { ...STORED, themeMode: 'light', isReadingNoteSyncEnabledOnViewer: true };
  await expect.poll(current).toEqual(expected);
  expect(pushed()).toEqual([expected]);
});

test('overwrites nothing after a failed read, and reads again with the next change', async () => {
  const { answer, change, fail } = await start();
  await fail();
  change({ isBookCoverHiddenOnLibrary: true });
  // The first change stays recorded through this second failure, so the single push at the end
  // carries both changes.
  await fail();
  expect(pushed()).toEqual([]);
  change({ isAppPushEnabledOnApp: true });
  await answer(STORED);
  await expect.poll(pushed).toEqual([{ ...STORED, isBookCoverHiddenOnLibrary: true, isAppPushEnabledOnApp: true }]);
});

test.each([
  [{ themeMode: 'dark' }, 'dark'],
  [{ themeMode: 'system' }, 'system_light'],
  [{}, 'system_light'],
])('%o is reported as the theme "%s"', async (settings, theme) => {
  const report = vi.spyOn(Analytics, 'setUserProperties').mockResolvedValue();
  const { answer } = await start();
  await answer(settings);
  await expect.poll(() => report).toHaveBeenCalledWith(expect.objectContaining({ app_theme: theme, device_width: expect.any(Number) }));
});
