import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import type { RouteParams } from './route-params';

/** The navigation object of a screen or a navigator. */
export interface Navigator {
  dispatch(action: NavigationAction): void;
  getState(): NavigationState | undefined;
}

let load: (() => Promise<unknown>) | undefined;

/** Makes navigation wait for `loadScreens`. `undefined` means that the screens' code has loaded. */
export function openAfter(loadScreens: typeof load): void {
  load = loadScreens;
}

export function whenScreensAreThere(open: () => void): void {
  if (load) void load().then(open, open);
  else open();
}

type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name] ? [params?: RouteParams[Name]] : [params: RouteParams[Name]];

/** Goes back to an open route with new parameters, or opens the route. Tabs can be reached from every screen. */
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
