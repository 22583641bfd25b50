/*
 * Mounts a hook inside a real navigator for a test and gives back live access to what it returned.
 * Each committed render of the page appends the hook's result to one array, and the getters of the
 * returned object read that array and the navigation state anew on every access.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { expect } from 'vitest';
import type { RouteName } from '#/base/route-names';
import { appNavigation } from '#/store/late-answers';
import { ActionSheetController } from '#/ui/action-sheet/ActionSheetController';
import { ModalController } from '#/ui/dialog/ModalController';
import { ToastController } from '#/ui/toast/ToastController';
import { render } from './render';

type Params = Record<string, object | undefined>;

const Stack = createStackNavigator<Params>();

/** Runs a hook on its own screen, with the app's dialogs and an empty screen for each route. */
export async function runOnScreen<Result>(useHook: () => Result, routes: readonly RouteName[] = []) {
  const drawings: Result[] = [];
  function Page() {
    const result = useHook();
    // With no dependency list, the effect runs after each commit. `void` drops the number that
    // `push` returns, which React would otherwise take for a cleanup function.
    useEffect(() => void drawings.push(result));
    return null;
  }
  render(
    <NavigationContainer ref={appNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Page" component={Page} />
        {routes.map(name => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
      <ActionSheetController />
      <ModalController />
      <ToastController />
    </NavigationContainer>,
  );
  // The first entry must exist before this returns, because `current` asserts that the array isn't
  // empty.
  await expect.poll(() => drawings.length).toBeGreaterThan(0);
  return {
    drawings,
    get current() {
      return drawings.at(-1)!;
    },
    get route() {
      const { name, params } = appNavigation.getCurrentRoute()!;
      return { name, params };
    },
    goBack: () => appNavigation.goBack(),
  };
}
