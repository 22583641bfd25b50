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

/** `_name` only sets the type of the parameters. */
export const useRouteParams = <Name extends RouteName>(_name: Name): Readonly<RouteParams[Name]> => useRoute().params as RouteParams[Name];

/** Returns a screen's name in analytics. A book's full lists are named after their contents. */
export function getScreenName({ name, params }: { name: string; params?: object }): string {
  if (name === RouteName.ContentsHomeVerticalBookList) {
    const { section } = params as { section: { type: ContentsHomeSectionType } };
    return ContentsHomeSectionScreenName[section.type];
  }
  return routeNameEventScreenKeyGuard(name) ? RouteNameEventScreenMap[name] : '';
}

/** Returns the surrounding screen's name in analytics, or an empty text outside all screens. */
export function useScreenName(): string {
  const route = use(NavigationRouteContext);
  return route ? getScreenName(route) : '';
}
