import { createStackNavigator, type StackNavigationOptions, type StackScreenProps } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';

export type ScreenProps<Name extends RouteName> = StackScreenProps<Pick<RouteParams, Name>, Name>;

interface RouteEntry<Name extends RouteName> {
  /** Most screens take no props and read their parameters with `useRouteParams`. */
  component: ComponentType<ScreenProps<Name>>;
  options?: StackNavigationOptions;
  /** Routes with the same id share one screen. A new id opens a new screen. */
  getId?: (route: { params?: RouteParams[Name] }) => string | undefined;
}

/** Screens of one stack, in the order of registration. */
export type RouteTable = { [Name in RouteName]?: RouteEntry<Name> };

type Params = Record<string, object | undefined>;

/** The navigator of every stack of the app. */
export const Stack = createStackNavigator<Params>();

export const drawRoutes = (table: RouteTable, initialParams?: object) =>
  Object.entries(table).map(([name, route]) => {
    const { component, getId, options } = route as RouteEntry<RouteName>;
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={component as ComponentType<StackScreenProps<Params>>}
        getId={getId as (route: { params?: object }) => string | undefined}
        initialParams={initialParams}
        options={options}
      />
    );
  });
