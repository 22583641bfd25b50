/*
 * Checks where `FeatureFlagProvider` takes its flags from: defaults first, then the stored list,
 * then the server's answer, which is also stored for later. The simulated server counts requests,
 * which shows when the flags are asked for again.
 */
import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { Storage } from '#/store/Storage';
import { useSlice } from '#/store/useQuerySelector';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { FeatureFlagProvider, useFeatureFlagState } from './FeatureFlags';

beforeEach(() => host.reset());

const settle = (ms = 80) => pause(ms);

const FLAGS = 'FEATURE_FLAG_LIST_ASYNC_STORAGE_KEY';
/**
 * `isFetched` stays false as long as the server hasn't delivered flags, even if stored ones are in
 * use.
 */
const DEFAULTS = {
  'app-auto-charge-enabled': false,
  'app-search-typing-page': 'A',
  'app-generate-invite-url-type': 'af',
  'app-contents-home-preview': 'NONE',
  isFetched: false,
};
const endpoint = { service: 'api', method: 'POST', path: '/v2/feature-flag' } as const;
const typingPageB = [{ flagKey: 'app-search-typing-page', flagValue: 'B' }];

// The middle rows hold malformed data: an object instead of a list, then entries that are null, a
// number or lack a value. They must be skipped without an error.
test.each([
  { stored: undefined, expected: DEFAULTS },
  { stored: { flagKey: 'x' }, expected: DEFAULTS },
  { stored: [null, 7, { flagKey: 'app-search-typing-page' }], expected: DEFAULTS },
  { stored: typingPageB, expected: { ...DEFAULTS, 'app-search-typing-page': 'B' } },
])('without the server, flags come from the stored list $stored or the defaults', async ({ stored, expected }) => {
  await Storage.setItem(FLAGS, stored);
  await host.store.answer(endpoint, { drop: true });
  const view = await runHook(createQueryClient(), useFeatureFlagState, undefined, FeatureFlagProvider);
  // Most rows expect the defaults, which may already be there at the start. Without the pause, the
  // poll could pass before the stored list has been read.
  await settle(150);
  await expect.poll(() => view.current).toEqual(expected);
  expect(await Storage.getItem(FLAGS)).toEqual(stored);
});

test("the server's flags replace the stored ones, and are requested again for another user and in the background", async () => {
  await Storage.setItem(FLAGS, typingPageB);
  // The server writes `flag_key` and `flag_value`, while the stored list has `flagKey` and
  // `flagValue`.
  const data = [{ flag_key: 'app-contents-home-preview', flag_value: 'A' }];
  await host.store.answer(endpoint, { body: { success: true, data } });
  const view = await runHook(
    createQueryClient(),
    () => ({
      flags: useFeatureFlagState(),
      setAccount: useSlice('Account').write,
    }),
    undefined,
    FeatureFlagProvider,
  );
  await expect.poll(() => view.current.flags).toMatchObject({ 'app-contents-home-preview': 'A', isFetched: true });
  // The server's list replaces the stored one as a whole, so the earlier typing page entry is
  // gone.
  expect(await Storage.getItem(FLAGS)).toEqual([{ flagKey: 'app-contents-home-preview', flagValue: 'A' }]);

  const requests = async () => (await host.store.requests()).filter(({ path }) => path === endpoint.path).length;
  expect(await requests()).toBe(1);
  view.current.setAccount(account => ({ ...account, user: { id: 'reader', idx: 1 } }));
  await expect.poll(requests).toBe(2);
  // Lets the second request finish with the old answer before the answer is changed.
  await settle();
  // This answer carries the value `B` but reports no success, so the flag must stay `A`.
  await host.store.answer(endpoint, { body: { success: false, data: [{ ...data[0], flag_value: 'B' }] } });
  host.background();
  await expect.poll(requests).toBe(3);
  // `A` is already the current value, so the test waits until a wrongly accepted `B` would have
  // shown.
  await settle();
  expect(view.current.flags).toMatchObject({ 'app-contents-home-preview': 'A', isFetched: true });
});
