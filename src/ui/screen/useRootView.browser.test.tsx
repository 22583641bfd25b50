import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { beforeEach, expect, test, vi } from 'vitest';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { host } from '#host';
import { render } from '#host/testing/render';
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
