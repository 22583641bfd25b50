/*
 * Checks which commands reach the host when a route comes to the front, on Android and on iOS. Two
 * registered views and a reader are mounted under the provider. The reader hands its function out
 * through show, and told calls it and notes what the host received at once and a little later.
 */
import { useEffect, useRef } from 'react';
import { type HostInstance, requireNativeComponent } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { ScreenViewManagerProvider, useNativeScreenView, useScreenViewManagerDispatch } from './native-screen-views';

const NativeView = requireNativeComponent('RNLargeImageView');
const Commands = { attach: 'attach', viewAppear: 'viewAppear', viewDisappear: 'viewDisappear' };

function Registered({ name, nativeTag }: { name: string; nativeTag: number }) {
  const view = useRef<HostInstance>(null);
  const { updateRefs } = useScreenViewManagerDispatch();
  useEffect(() => {
    updateRefs({ [name]: { view: view.current, nativeTag, Commands } });
    // An unmounted view leaves its name in the registry with undefined as the value, so code that
    // walks the registry must expect empty entries.
    return () => updateRefs({ [name]: undefined });
  }, [name, nativeTag, updateRefs]);
  return <NativeView ref={view as never} />;
}

let show: (routeName: string) => void;

function Reader() {
  const showNativeScreenView = useNativeScreenView();
  useEffect(() => {
    show = showNativeScreenView;
  }, [showNativeScreenView]);
  return null;
}

async function told(routeName: string) {
  host.clear();
  show(routeName);
  // Counted before any timer can run, which tells a direct command from a deferred one.
  const atOnce = host.calls().length;
  await pause(20);
  return { atOnce, calls: host.calls().map(({ method, args }) => [method, ...args]) };
}

beforeEach(() => host.reset());

// Android gets a single attach with the view's tag, 7, at once. iOS gets nothing at once, then
// viewAppear for Library and viewDisappear for Other.
test.each([
  { os: 'android', inFront: { atOnce: 1, calls: [['attach', 7]] } },
  { os: 'ios', inFront: { atOnce: 0, calls: [['viewAppear'], ['viewDisappear']] } },
] as const)('tells the $os host which of its views is in front', async ({ os, inFront }) => {
  host.device({ os });
  render(
    <ScreenViewManagerProvider>
      <Registered name="Library" nativeTag={7} />
      <Registered name="Other" nativeTag={8} />
      <Reader />
    </ScreenViewManagerProvider>,
  );
  // The views register in effects after render, so the first tries may come too early and are
  // repeated.
  await expect.poll(() => told('Library')).toEqual(inFront);
  // No view is registered under this name, so both systems get the same direct call.
  expect(await told('ContentsHome')).toEqual({ atOnce: 1, calls: [['resignNativeScreen']] });
});
