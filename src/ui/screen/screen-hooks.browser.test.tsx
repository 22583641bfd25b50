import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { FlagKey } from '#/api/feature-flags';
import { Logger } from '#/base/Logger';
import { QueryKey } from '#/store/QueryKey';
import { queryClient } from '#/store/query-client';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { render } from '#host/testing/render';
import { useNotifyRender, useNotifyRenderFinishedCallback, useNotifyRenderStarted } from './render-time';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { useNetworkConnected } from '../network-error/useNetworkConnected';
import { useRootView } from './useRootView';
import { useToastPosition } from './useToastPosition';

type Screens = { First: undefined; Second: undefined };
const Stack = createStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

const openScreens = (First: () => React.ReactNode, Second: () => React.ReactNode) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="First">{() => <First />}</Stack.Screen>
        <Stack.Screen name="Second">{() => <Second />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('the focused screen colours the root view and places the toasts', async () => {
  const setPosition = vi.spyOn(ToastHandler, 'setPosition');
  const colours = () => host.calls('RNScreenManager').flatMap(({ method, args }) => (method === 'setRootViewBackground' ? args : []));
  openScreens(
    function First() {
      useRootView();
      useToastPosition({ bottom: 57 });
      return null;
    },
    function Second() {
      useRootView({ alpha: 0.5, backgroundTheme: VizeDezoz.black });
      useToastPosition();
      return null;
    },
  );
  await expect.poll(colours).toEqual(['#ffffffff']);
  host.theme('dark');
  await expect.poll(colours).toEqual(['#ffffffff', '#ff1a1a1a']);
  navigation.navigate('Second');
  await expect.poll(() => colours().at(-1)).toBe('#80000000');
  host.theme('light');
  navigation.goBack();
  await expect.poll(colours).toEqual(['#ffffffff', '#ff1a1a1a', '#80000000', '#ffffffff']);
  expect(setPosition.mock.calls).toEqual([[{ bottom: 57 }], [{ bottom: 0 }], [{ bottom: 57 }]]);
});

test('a probe warns as asked, by a toast rather than a dialog', async () => {
  const showToast = vi.spyOn(ToastHandler, 'showToast').mockImplementation(() => {});
  const showModal = vi.spyOn(ModalHandler, 'showModal').mockImplementation(() => {});
  let network!: ReturnType<typeof useNetworkConnected>;
  function Probe() {
    const state = useNetworkConnected();
    useEffect(() => void (network = state));
    return null;
  }
  render(<Probe />);
  host.online(false);
  expect(await network.retryNetworkCheck()).toBe(false);
  expect([showToast.mock.calls.length, showModal.mock.calls.length]).toEqual([0, 0]);
  await network.retryNetworkCheck({ showDisconnectedModal: true, showDisconnectedToast: true });
  await network.retryNetworkCheck({ showDisconnectedModal: true });
  expect([showToast.mock.calls.length, showModal.mock.calls]).toEqual([1, [['Offline']]]);
  await expect.poll(() => network.isNetworkConnected).toBe(false);
});

test('a flag that is read is reported once, also one that the server doesn’t know', async () => {
  await host.store.answer({ path: `/v2/feature-flag/${FlagKey.AppContentsHomePreview}` }, { status: 404 });
  const Reader = () => useFeatureFlag(FlagKey.AppContentsHomePreview);
  render(<Reader />);
  await expect.poll(() => queryClient.getQueryState(QueryKey.FeatureFlag(FlagKey.AppContentsHomePreview))?.status).toBe('success');
  render([<Reader key="1" />, <Reader key="2" />]);
  const requests = await host.store.requests();
  expect(requests.filter(({ path }) => path.startsWith('/v2/feature-flag/'))).toHaveLength(1);
});

test('a screen’s render time runs from its last start to the first layout of its content', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  const now = vi.spyOn(Date, 'now').mockReturnValue(1000);
  let tracking!: ReturnType<typeof useNotifyRender> & { finish: () => void };
  function Screen({ condition }: { condition: boolean }) {
    useNotifyRenderStarted('library');
    const notify = useNotifyRender();
    const finish = useNotifyRenderFinishedCallback({ condition, key: 'library', postfix: 'logged_in' });
    useEffect(() => void (tracking = { ...notify, finish }));
    return null;
  }
  const result = () => queryClient.getQueryData(QueryKey.PerformanceResults);
  render(<Screen condition={false} />);
  tracking.notifyRenderFinished('other');
  tracking.finish();
  expect([result(), error.mock.calls.length]).toEqual([undefined, 1]);

  now.mockReturnValue(1200);
  tracking.notifyRenderStarted('library');
  expect(error).toHaveBeenLastCalledWith('[Performance] already started tracking performanceKey: library');
  render(<Screen condition />);
  now.mockReturnValue(1500);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
  tracking.notifyRenderStarted('library');
  now.mockReturnValue(9000);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
});
