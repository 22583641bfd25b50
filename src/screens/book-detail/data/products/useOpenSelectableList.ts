import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { signIn } from '#/models/account/sign-in';

/** Opens the list to pick episodes of a series from. That needs an account. */
export function useOpenSelectableList() {
  const navigation = useNavigation();
  return async ({ book, pagination, productItems, sortType }: RouteParams['ContentsHomeSelectableProductList']): Promise<void> => {
    if (!book.serial || !(await signIn())) return;
    navigate(navigation, RouteName.ContentsHomeSelectableProductList, { book, pagination, productItems, sortType });
  };
}
