/*
 * Tests the error boundary inside a stack navigator, which it needs because it calls
 * `useNavigation` and its offline page moves to the `Library` screen. `draw` renders the boundary
 * with the given props, and a test calls it again to change them. The first test goes through a
 * service error and back to the content, the second through offline and online states set on
 * `host`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Analytics } from '#/analytics/Analytics';
import { host } from '#host';
import { render } from '#host/testing/render';
import { NetworkErrorBoundary, type NetworkErrorHandle } from './NetworkErrorBoundary';

const Stack = createStackNavigator();
/**
 * A plain object serves as the ref, so that a test can call the handle from outside a component.
 */
const handle: { current: NetworkErrorHandle | null } = { current: null };

const draw = (props: ComponentProps<typeof NetworkErrorBoundary>) =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Screen">
          {() => (
            <NetworkErrorBoundary ref={handle} {...props}>
              <Text>내용</Text>
            </NetworkErrorBoundary>
          )}
        </Stack.Screen>
        <Stack.Screen name="Library">{() => <Text>서재</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

const text = (value: string) => page.getByText(value);
const refreshButton = text('새로고침');

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

test('data that failed to load can be requested again, and then the content returns', async () => {
  const logEvent = vi.spyOn(Analytics, 'logEvent');
  const onRefresh = vi.fn();
  const callback = vi.fn();
  draw({ onRefresh, screenName: 'search' });
  await expect.element(text('내용')).toBeVisible();
  // Without an error the handle returns before it reaches the callback, so nothing is loaded
  // needlessly.
  await handle.current!.onRefreshNetwork(callback);
  expect(callback).not.toHaveBeenCalled();

  draw({ isServiceError: true, onRefresh, screenName: 'search', transformY: 100 });
  await expect.element(page.getByTestId('networkErrorIndicator')).toBeVisible();
  // The page replaces the spinner only after `REFRESHING_TIME_MS`, so this has to wait rather than
  // look once.
  await expect.element(text('일시적인 오류가 발생했습니다.')).toBeVisible();
  expect(text('다운로드된 콘텐츠 보러 가기').elements()).toEqual([]);
  // The layer's `top` of 100 counts from the window's top only because the stack hides its header.
  expect(page.getByTestId('networkErrorBoundary').element().getBoundingClientRect().top).toBe(100);
  await refreshButton.click();
  expect(onRefresh).toHaveBeenCalledOnce();
  expect(logEvent).toHaveBeenCalledWith('search', 'select', 'refresh');

  // `isRefreshing` is enough to bring the spinner back, even when the boundary's own waiting time
  // is over.
  draw({ isServiceError: true, isRefreshing: true, onRefresh });
  await expect.element(page.getByTestId('networkErrorIndicator')).toBeVisible();
  draw({ onRefresh });
  await expect.element(text('내용')).toBeVisible();
});

test('the offline page leads to the downloaded books, until a network check succeeds', async () => {
  // Both errors apply in the first render, and the offline texts must win over `isServiceError`.
  host.online(false);
  draw({ isServiceError: true, onRefresh: () => {} });
  await expect.element(text('오프라인 상태입니다.')).toBeVisible();
  await expect.element(text('다운로드된 콘텐츠 보러 가기')).toBeVisible();
  host.online(true);
  await refreshButton.click();
  // The service error is still set, so a successful check swaps the offline texts for its own
  // instead of showing the content.
  await expect.element(text('일시적인 오류가 발생했습니다.')).toBeVisible();

  host.online(false);
  await refreshButton.click();
  await expect.element(text('다운로드된 콘텐츠 보러 가기')).toBeVisible();
  await text('다운로드된 콘텐츠 보러 가기').click();
  await expect.element(text('서재')).toBeVisible();
  // The press tells the library to move to its shelf in addition to navigating, and the text above
  // proves only the navigation.
  expect(host.calls('RNLibraryManager').map(({ method }) => method)).toContain('defaultShelfMoveRequired');
});
