import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import type { RouteName } from '#/base/route-names';

export interface RouteEntry {
  name: RouteName;
  component: ComponentType<any>;
  options?: StackNavigationOptions;
  /** Routes of one id are one screen; a fresh id opens another each time. */
  getId?: (route: { params?: object }) => string | undefined;
}
