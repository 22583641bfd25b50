/*
 * Returns a function that opens the filter sheet's route, with parameters whose type is tied to
 * that route.
 */
import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';

export function useOpenLibraryFilterSheet() {
  const navigation = useNavigation();
  return (params: RouteParams['LibraryFilterSheet']) => navigate(navigation, RouteName.LibraryFilterSheet, params);
}
