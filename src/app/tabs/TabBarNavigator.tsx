/*
 * Builds the tab navigator and hosts the listeners that must work whichever tab is open. Screens,
 * their order and their components come from `TabBarRouteName` and `TAB_ENTRIES`, and `TabBar`
 * replaces the library's own bar. The `history` back behaviour makes the tab state record visited
 * tabs, which `useHardwareBack` reads to decide whether the host should handle the back key.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { memo, useEffect, useState } from 'react';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { getScreenName, useRouteParams } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import { useAppPushEvent } from '#/links/useAppPushEvent';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { useHostRequests } from './host-requests';
import { TAB_ENTRIES } from './tab-entries';
import { TabBar } from './TabBar';
import { useDeeplinkFallback, useSilentlyUpdateNotificationUnreadCount, useUpdateLastModifiedInterestBook } from './upkeep';
import { useHardwareBack } from './useHardwareBack';
import { useReaderUserProperties } from './useReaderUserProperties';

const Tab = createBottomTabNavigator();

/**
 * Starts with the index from the route and then follows the host's events. `useState` reads
 * `initialIndex` on the first render alone, so a later change of the route's params has no effect
 * here.
 */
function useLibraryTabIndex(initialIndex?: number) {
  const [index, setIndex] = useState(initialIndex);
  useEffect(() => {
    const subscription = LibraryBridge.registerLibraryTabChangedEventListener(setIndex);
    return () => subscription.remove();
  }, []);
  return index;
}

/** The app's main shell stays mounted, so that links, push messages and the host can open screens at any time. */
export const TabBarNavigator = memo(function TabBarNavigator() {
  const navigation = useNavigation<NavigationProp<Pick<RouteParams, 'Root'>>>();
  const { initialRouteName, initialLibraryTabIndex } = useRouteParams('Root');
  const initialTabIndex = useLibraryTabIndex(initialLibraryTabIndex);

  // These hooks are called for their effects. They belong here rather than in a tab's screen,
  // since tabs are mounted lazily and one that was never opened would not listen.
  useDeeplinkFallback();
  useHostRequests();
  useAppPushEvent();
  useSilentlyUpdateNotificationUnreadCount();
  useUpdateLastModifiedInterestBook();
  useReaderUserProperties();
  // Gets the navigation of this screen, not that of the tabs. The hook finds the tabs' history
  // nested in the state of the first route.
  useHardwareBack(navigation);

  return (
    <Tab.Navigator
      backBehavior="history"
      initialRouteName={initialRouteName}
      // The app opens on the last tab. If that tab fails, the others must stay usable.
      screenLayout={({ children, route }) => <FatalErrorBoundary screenName={getScreenName(route)}>{children}</FatalErrorBoundary>}
      screenOptions={{ headerShown: false }}
      tabBar={props => <TabBar focusedIndex={props.state.index} navigation={props.navigation} />}
    >
      {Object.values(TabBarRouteName).map(name => (
        <Tab.Screen
          key={name}
          name={name}
          component={TAB_ENTRIES[name].component}
          initialParams={name === RouteName.Library ? { initialTabIndex } : undefined}
        />
      ))}
    </Tab.Navigator>
  );
});
