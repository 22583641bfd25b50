import { findFocusedRoute, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { routeNameEventScreenKeyGuard } from '#/analytics/names';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import { AccountBridge } from '#/bridges/AccountBridge';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useNativeScreenView } from '#/context/native-screen-views';
import { whenScreensAreThere } from '#/context/navigate';
import { getScreenName } from '#/context/route';
import { linking } from '#/links/linking';
import { appNavigation } from '#/store/late-answers';
import { ActionSheetController } from '#/ui/action-sheet/ActionSheetController';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { expectRepeatedPress } from '#/ui/primitives/repeated-press';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';
import { closeOverlays } from '../account/close-overlays';
import { routingInstrumentation } from '../errors/crash-reporting';
import { loadScreens } from './later';
import { useReportPerformance, useReportTotalViewCountIfPossible } from './navigation-reports';
import { RootStackNavigator, type RootStackNavigatorProps } from './RootStackNavigator';
import { isSameState } from './same-state';

/** Delays links until all screens have loaded. The first render waits too, except on the store home without a link. */
const linkingFrom = (firstTab: TabBarRouteName): typeof linking => ({
  ...linking,
  getInitialURL() {
    const url = linking.getInitialURL!();
    if (url === null && firstTab === RouteName.GenreHome) return url;
    return loadScreens().then(
      () => url,
      () => url,
    );
  },
  subscribe: listener => linking.subscribe!(url => whenScreensAreThere(() => listener(url))),
});

type ShownRoute = NonNullable<ReturnType<typeof findFocusedRoute>>;

export function Navigation({ initialRouteName, initialLibraryTabIndex }: RootStackNavigatorProps) {
  const handledState = useRef<NavigationState>(undefined);
  /** The last screen that was reported to analytics. */
  const shownRoute = useRef<ShownRoute>(undefined);
  const tabIndex = useRef<number>(Object.values(TabBarRouteName).indexOf(initialRouteName));
  const showNativeScreenView = useNativeScreenView();
  const [links] = useState(() => linkingFrom(initialRouteName));
  useReportPerformance();
  useReportTotalViewCountIfPossible();
  useEffect(() => AccountBridge.departures.add(closeOverlays), []);

  /** Reports a screen view, but not again when a lower screen closes or the container repeats its first state. */
  const countView = (route: ShownRoute) => {
    const { current: shown } = shownRoute;
    shownRoute.current = route;
    if (!shown || route.key !== shown.key || route.params !== shown.params) Analytics.logScreenView(getScreenName(route));
  };

  const onReady = () => {
    routingInstrumentation?.registerNavigationContainer(appNavigation);
    const route = appNavigation.getCurrentRoute();
    if (route) countView(route);
  };

  const onStateChange = (state: NavigationState | undefined) => {
    if (!state || isSameState(state, handledState.current)) return;
    handledState.current = state;
    expectRepeatedPress();
    const route = findFocusedRoute(state);
    if (!route) return;

    ToastHandler.hideToast();
    TooltipHandler.hideTooltip();
    LibraryBridge.closeBook();
    // A nested stack is focused before its first screen exists. The next state has that screen.
    if (!routeNameEventScreenKeyGuard(route.name)) return;

    ActionSheetHandler.hideActionSheet();
    countView(route);
    ScreenBridge.emitNavigationChanged(state);

    const focusedTab = state.routes[0]?.state?.index;
    if (focusedTab === undefined) return;
    if (focusedTab === tabIndex.current) showNativeScreenView(route.name);
    tabIndex.current = focusedTab;
  };

  return (
    <NavigationContainer ref={appNavigation} linking={links} onReady={onReady} onStateChange={onStateChange}>
      <RootStackNavigator initialRouteName={initialRouteName} initialLibraryTabIndex={initialLibraryTabIndex} />
      <ActionSheetController />
    </NavigationContainer>
  );
}
