import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';

/** Opens the sheet with all that is known of a book. */
export function useOpenContentsHomeDetail(params: RouteParams['ContentsHomeDetail']) {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigate(navigation, RouteName.ContentsHomeDetail, params);
  };
}
