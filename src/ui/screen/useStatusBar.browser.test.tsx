import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { useStatusBar } from './useStatusBar';

const Stack = createStackNavigator<{ Library: undefined; Settings: undefined }>();
const navigation = createNavigationContainerRef<{ Library: undefined; Settings: undefined }>();

function First() {
  useStatusBar();
  return null;
}
function Second() {
  useStatusBar({ style: 'light', backgroundColor: 'transparent' });
  return null;
}

const WHITE = 0xffffffff;
/** Returns the status bar styles that the host has received since the last call. */
function told() {
  const calls = host.calls('RNScreenManager').filter(({ method }) => method === 'setStatusBarStyle');
  host.clear();
  return calls.map(({ args: [style, colour] }) => [style, (colour as number) >>> 0]);
}
const showSheet = (screenName: string) => ActionSheetHandler.showActionSheet({ items: [], onPressItem: () => {}, screenName });

beforeEach(() => {
  host.theme('light');
  ActionSheetHandler.setEvent(() => {});
});
afterEach(() => ActionSheetHandler.setEvent());

test('the focused screen styles the status bar, except under its own action sheet', async () => {
  host.clear();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Library" component={First} />
        <Stack.Screen name="Settings" component={Second} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await expect.poll(told).toEqual([['dark', WHITE]]);
  host.theme('dark');
  await expect.poll(told).toEqual([['light', 0xff1a1a1a]]);

  showSheet('library');
  host.theme('light');
  await pause(100);
  expect(told()).toEqual([]);
  ActionSheetHandler.onHide();
  await expect.poll(told).toEqual([['dark', WHITE]]);

  showSheet('library');
  navigation.navigate('Settings');
  await expect.poll(told).toEqual([['light', 0]]);
  ActionSheetHandler.onHide();
  await pause(100);
  expect(told()).toEqual([]);
  navigation.goBack();
  await expect.poll(told).toEqual([['dark', WHITE]]);
});
