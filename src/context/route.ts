import { NavigationRouteContext, useRoute } from '@react-navigation/native';
import { use } from 'react';
import {
  ContentsHomeSectionScreenName,
  type ContentsHomeSectionType,
  RouteNameEventScreenMap,
  routeNameEventScreenKeyGuard,
} from '#/analytics/names';
import { RouteName } from '#/base/route-names';
import type { RouteParams } from './route-params';

/** Returns the parameters that the screen was opened with. `_name` only sets their type. */
export const useRouteParams = <Name extends RouteName>(_name: Name): Readonly<RouteParams[Name]> => useRoute().params as RouteParams[Name];

/** Returns the name of a route's screen in analytics. A book's full lists are named after their contents. */
export function getScreenName({ name, params }: { name: string; params?: object }): string {
  if (name === RouteName.ContentsHomeVerticalBookList) {
    const { section } = params as { section: { type: ContentsHomeSectionType } };
    return ContentsHomeSectionScreenName[section.type];
  }
  return routeNameEventScreenKeyGuard(name) ? RouteNameEventScreenMap[name] : '';
}

/** Returns the analytics name of the screen around the component, or an empty text outside all screens. */
export function useScreenName(): string {
  const route = use(NavigationRouteContext);
  return route ? getScreenName(route) : '';
}
