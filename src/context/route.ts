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

/** What the screen was opened with. The name says which screen's parameters these are. */
export const useRouteParams = <Name extends RouteName>(_name: Name): Readonly<RouteParams[Name]> => useRoute().params as RouteParams[Name];

/** The name under which analytics knows a route's screen; a book's full lists are named after what they list. */
export function getScreenName({ name, params }: { name: string; params?: object }): string {
  if (name === RouteName.ContentsHomeVerticalBookList) {
    const { section } = params as { section: { type: ContentsHomeSectionType } };
    return ContentsHomeSectionScreenName[section.type];
  }
  return routeNameEventScreenKeyGuard(name) ? RouteNameEventScreenMap[name] : '';
}

/** The analytics name of the screen around the caller. What lies over all screens has none. */
export function useScreenName(): string {
  const route = use(NavigationRouteContext);
  return route ? getScreenName(route) : '';
}
