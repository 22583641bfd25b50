/*
 * Runs the app, feature flag and window contexts, together with a few hooks, in a real React root
 * against a fake host. Each test mounts a small reader through watch, which notes a value per
 * drawing, then sends host events or calls setters and looks at the newest value or the number of
 * drawings. Storage and server answers are prepared before mounting, because the providers load
 * them as they start. The host is reset before each test and the root unmounted after it.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, Fragment, type PropsWithChildren, useEffect, useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { getAllComments } from '#/api/comments';
import { Storage } from '#/store/Storage';
import { createQueryClient } from '#/store/query-client';
import { useQuerySelector } from '#/store/useQuerySelector';
import { AppProvider, useApp, useAppDispatch } from './AppContext';
import { FeatureFlagProvider, useFeatureFlagState } from './FeatureFlags';
import { useDebounceValue } from '#/hooks/useDebounceValue';
import { useIsAppBecomeActiveState } from './useIsAppBecomeActiveState';
import { useSafeAreaInsets, useWindowInfo, useWindowInfoEvent, WindowInfoProvider } from './WindowInfo';

let root: Root;

beforeEach(() => {
  host.reset();
  root = createRoot(document.createElement('div'));
});
afterEach(() => root.unmount());

/** Notes what a hook gives in each drawing below a provider. */
async function watch<Value>(Provider: ComponentType<PropsWithChildren>, useValue: () => Value) {
  const values: Value[] = [];
  function Reader() {
    const value = useValue();
    // Without a dependency list the effect runs after every committed drawing of Reader, so the
    // length of values counts drawings even when the value is the same.
    useEffect(() => void values.push(value));
    return null;
  }
  root.render(
    <QueryClientProvider client={createQueryClient()}>
      <Provider>
        <Reader />
      </Provider>
    </QueryClientProvider>,
  );
  // root.render returns before anything is committed, so the first value has to be awaited. After
  // this, last() can't be empty.
  await vi.waitFor(() => expect(values).not.toEqual([]));
  // last reads the array at the time of the call, so tests must call it again after each change
  // rather than keep its result.
  return { values, last: () => values.at(-1) as Value };
}

/**
 * Waits in real time. It is needed before checking that something did not happen, since there is
 * no event to wait for in that case.
 */
const settle = (milliseconds = 80) => new Promise(resolve => setTimeout(resolve, milliseconds));

test('a stored full-edition mode wins over the channel, and every value is stored', async () => {
  await Storage.setItem('ZELKAN_STATE', true);
  const { last } = await watch(AppProvider, () => ({ ...useApp(), ...useAppDispatch() }));
  await vi.waitFor(() => expect(last().isZelkan).toBe(true));
  last().updateIsZelkan(false);
  await vi.waitFor(() => expect(last().isZelkan).toBe(false));
  expect(await Storage.getItem('ZELKAN_STATE')).toBe(false);
});

test("equal features draw nothing again; the host's splash event and app state do", async () => {
  const { last, values } = await watch(AppProvider, () => ({ ...useApp(), ...useAppDispatch() }));
  await settle();
  const drawings = values.length;
  // The copy has equal contents but a new identity, so an unchanged count shows that features are
  // compared by content.
  last().updateFeature({ ...last().feature });
  await settle();
  expect(values).toHaveLength(drawings);

  host.emit('RNScreenManager', 'splashScreenVisibleChanged', true);
  await vi.waitFor(() => expect(last().isSplashHidden).toBe(true));

  host.device({ os: 'android' });
  // On Android the host's own answer decides: while it says that the app is in front, a background
  // event leaves the state active. With the answer false, the same event below gives 'background'.
  host.answer('RNScreenManager', 'isInForeground', true);
  host.background();
  await settle();
  expect(last().state).toBe('active');
  host.foreground();
  host.answer('RNScreenManager', 'isInForeground', false);
  host.background();
  await vi.waitFor(() => expect(last().state).toBe('background'));
});

test('a return to the foreground is told once', async () => {
  const { values } = await watch(Fragment, useIsAppBecomeActiveState);
  host.background();
  await settle();
  host.foreground();
  await settle();
  // The values are listed in drawing order, so true appears once, and only after the return. Any
  // extra drawing would also fail this check.
  expect(values).toEqual([false, false, true]);
});

test('a burst of window events redraws once, with the last size and the rotation', async () => {
  const { last, values } = await watch(WindowInfoProvider, () => {
    useWindowInfoEvent();
    return { ...useWindowInfo(), safeArea: useSafeAreaInsets() };
  });
  const before = last();
  for (const width of [500, 700, 900]) host.emit('RNScreenManager', 'screenSize', { width });
  host.emit('RNScreenManager', 'deviceRotation', 90);
  // 300 ms is shorter than the 500 ms debounce, so only the first drawing may exist here.
  await settle(300);
  expect(values).toHaveLength(1);
  await vi.waitFor(() => expect(last()).toMatchObject({ width: 900, isLargeLayout: true, deviceRotation: 90 }));
  expect(last().height).toBe(before.height);
  expect(last().safeArea).toBe(before.safeArea);

  const drawings = values.length;
  host.emit('RNScreenManager', 'screenSize', { width: 900 });
  // 600 ms outlasts the debounce, so a redraw caused by the repeated width would have shown by
  // now.
  await settle(600);
  expect(values).toHaveLength(drawings);
});

test('a delayed value follows only what stays', async () => {
  const { last } = await watch(Fragment, () => {
    const [text, setText] = useState('a');
    return { delayed: useDebounceValue(text, 100), setText };
  });
  last().setText('ab');
  await settle(50);
  last().setText('abc');
  // 'ab' was set at 0 ms and would be due at 100, but 'abc' restarted the wait at about 50. At
  // about 120 ms the value is therefore still 'a', and 'abc' is due at about 150.
  await settle(70);
  expect(last().delayed).toBe('a');
  await vi.waitFor(() => expect(last().delayed).toBe('abc'));
});

const FLAGS = 'FEATURE_FLAG_LIST_ASYNC_STORAGE_KEY';
/**
 * The keys are written out instead of taken from FlagKey, so a changed flag name or default makes
 * these tests fail.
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

// The rows cover nothing stored, an object in place of a list, a list of unusable entries and one
// valid flag. Only the last changes a default, and isFetched stays false in all of them because no
// server answer is applied.
test.each([
  { stored: undefined, expected: DEFAULTS },
  { stored: { flagKey: 'x' }, expected: DEFAULTS },
  { stored: [null, 7, { flagKey: 'app-search-typing-page' }], expected: DEFAULTS },
  { stored: typingPageB, expected: { ...DEFAULTS, 'app-search-typing-page': 'B' } },
])('without the server, flags come from the stored list $stored or the defaults', async ({ stored, expected }) => {
  await Storage.setItem(FLAGS, stored);
  await host.store.answer(endpoint, { drop: true });
  const { last } = await watch(FeatureFlagProvider, useFeatureFlagState);
  await settle(150);
  expect(last()).toEqual(expected);
  // Without a successful answer nothing is written, so even an unusable stored value stays as it
  // was.
  expect(await Storage.getItem(FLAGS)).toEqual(stored);
});

test("the server's flags win over the stored ones and are asked for again for another user and in the background", async () => {
  await Storage.setItem(FLAGS, typingPageB);
  const data = [{ flag_key: 'app-contents-home-preview', flag_value: 'A' }];
  await host.store.answer(endpoint, { body: { success: true, data } });
  const { last } = await watch(FeatureFlagProvider, () => ({
    flags: useFeatureFlagState(),
    setAccount: useQuerySelector('Account')[1],
  }));
  await vi.waitFor(() => expect(last().flags).toMatchObject({ 'app-contents-home-preview': 'A', isFetched: true }));
  // The server's list replaces the stored one as a whole, so the typing page entry is gone. The
  // answer's flag_key and flag_value are stored as flagKey and flagValue.
  expect(await Storage.getItem(FLAGS)).toEqual([{ flagKey: 'app-contents-home-preview', flagValue: 'A' }]);

  const requests = async () => (await host.store.requests()).filter(({ path }) => path === endpoint.path).length;
  // A count of one shows that the refetch on mount joined the query's first request.
  expect(await requests()).toBe(1);
  last().setAccount(account => ({ ...account, user: { id: 'reader', idx: 1 } }));
  await vi.waitFor(async () => expect(await requests()).toBe(2));
  // The second request has to finish first. The background refetch would otherwise join it, and
  // the count would never reach 3.
  await settle();
  // The unsuccessful answer carries 'B' on purpose: if the success check were skipped, the last
  // expectation would see 'B' instead of 'A'.
  await host.store.answer(endpoint, { body: { success: false, data: [{ ...data[0], flag_value: 'B' }] } });
  host.background();
  await vi.waitFor(async () => expect(await requests()).toBe(3));
  await settle();
  expect(last().flags).toMatchObject({ 'app-contents-home-preview': 'A', isFetched: true });
});

test("a book id can't lead a request elsewhere", async () => {
  // The outcome of the call doesn't matter here, only the path that was requested, so a rejection
  // is ignored.
  await getAllComments('7/best?x=', 0).catch(() => {});
  const paths = (await host.store.requests()).map(({ path }) => path);
  // The slash, question mark and equals sign are encoded, which keeps the whole id inside one path
  // segment.
  expect(paths.at(-1)).toBe('/serial-comment/7%2Fbest%3Fx%3D/aggregate');
});
