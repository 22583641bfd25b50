import { memo, useEffect, useLayoutEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { RouteName, type TabBarRouteName } from '#/base/route-names';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useApp } from '#/context/AppContext';
import { TabBarNavigator } from '../tabs/TabBarNavigator';
import { loadScreens } from './later';
import { guardScreen } from './NavigatorErrorBoundary';
import { drawRoutes, Stack } from './route-table';
import { ROOT_ROUTES } from './routes';
import { DefaultNavigatorScreenOptions } from './screen-options';

export interface RootStackNavigatorProps {
  initialRouteName: TabBarRouteName;
  initialLibraryTabIndex?: number;
}

export const RootStackNavigator = memo(function RootStackNavigator({ initialRouteName, initialLibraryTabIndex }: RootStackNavigatorProps) {
  const { isZelkan } = useApp();

  // A layout effect doesn't wait for other effects, so that touches count at once.
  useLayoutEffect(() => ScreenBridge.hideLaunchScreen(), []);

  useEffect(() => {
    Analytics.logAppOpen({
      appVersion: ConstantsBridge.getBinaryVersion(),
      codeBundleId: ConstantsBridge.getCodeBundleId(),
      isZelkan,
    });
    requestIdleCallback(() => fire(loadScreens()), { timeout: 1000 });
    // The opening of the app is reported once per mount, not when the full-edition mode changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return (
    <Stack.Navigator screenLayout={guardScreen} screenOptions={DefaultNavigatorScreenOptions}>
      <Stack.Screen name={RouteName.Root} component={TabBarNavigator} initialParams={{ initialRouteName, initialLibraryTabIndex }} />
      {ROOT_ROUTES.map(({ key, routes }, index) => (
        <Stack.Group key={index} navigationKey={key} screenOptions={DefaultNavigatorScreenOptions}>
          {drawRoutes(routes)}
        </Stack.Group>
      ))}
    </Stack.Navigator>
  );
});
