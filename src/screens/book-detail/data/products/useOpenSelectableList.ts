import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { signIn } from '#/models/account/sign-in';
import { followScreen } from '#/store/late-answers';

type List = RouteParams['ContentsHomeSelectableProductList'];

/** Opens the list for selecting episodes, which needs an account. */
export function useOpenSelectableList() {
  const navigation = useNavigation();
  return async ({ book, pagination, productItems, sortType }: List): Promise<void> => {
    const isSameScreen = followScreen();
    if (!book.serial || !(await signIn()) || !isSameScreen()) return;
    // The list itself loads what the user owns, so the rows may date from before the login.
    navigate(navigation, RouteName.ContentsHomeSelectableProductList, { book, pagination, productItems, sortType });
  };
}
