import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { push } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';

/** Opens a book's detail page above the current screen, even if that shows the same book. */
export function useOpenBookContentsHome() {
  const navigation = useNavigation();
  return (params: RouteParams['ContentsHome']) => push(navigation, RouteName.ContentsHomeStack, { screen: RouteName.ContentsHome, params });
}
