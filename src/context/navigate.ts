import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import type { RouteParams } from './route-params';

/** Any navigation object: `useNavigation()` of a screen, or the one that a navigator hands out. */
export interface Navigator {
  dispatch(action: NavigationAction): void;
  getState(): NavigationState | undefined;
}

let load: (() => Promise<unknown>) | undefined;

/** Screens may come after the app has opened. Until then, whatever opens one calls `loadScreens` and waits for its end. */
export function openAfter(loadScreens: typeof load): void {
  load = loadScreens;
}

export function whenScreensAreThere(open: () => void): void {
  if (load) void load().then(open, open);
  else open();
}

type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name] ? [params?: RouteParams[Name]] : [params: RouteParams[Name]];

/** Goes back to the route when it is open, with new parameters, else opens it. A tab is reached from every screen. */
export function navigate<Name extends RouteName>(navigation: Navigator, name: Name, ...[params]: ParamsOf<Name>): void {
  whenScreensAreThere(() => {
    const isTabElsewhere = Object.hasOwn(TabBarRouteName, name) && !navigation.getState()?.routeNames.includes(name);
    navigation.dispatch(
      isTabElsewhere
        ? CommonActions.navigate(RouteName.Root, { screen: name, params }, { pop: true })
        : CommonActions.navigate(name, params, { pop: true }),
    );
  });
}

/** Opens the route on top, even when it is open already. */
export function push<Name extends RouteName>(navigation: Navigator, name: Name, ...[params]: ParamsOf<Name>): void {
  whenScreensAreThere(() => navigation.dispatch(StackActions.push(name, params)));
}
