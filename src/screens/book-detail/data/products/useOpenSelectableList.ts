import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { loadProducts } from './load-products';
import { getSellingBooks } from './selling-books';

type List = RouteParams['ContentsHomeSelectableProductList'];

/** The list as it is to whoever has just signed in, who may own some of it. */
async function renewList(list: List): Promise<List> {
  const { answer } = await loadProducts({ bookId: list.book.bookId, order: list.sortType });
  const { pagination, sellingBooks } = answer.data;
  return { ...list, pagination: pagination ?? {}, productItems: await getSellingBooks(sellingBooks) };
}

/** Opens the list to pick episodes of a series from. That needs an account. */
export function useOpenSelectableList() {
  const navigation = useNavigation();
  return async ({ book, pagination, productItems, sortType }: List): Promise<void> => {
    const list = { book, pagination, productItems, sortType };
    if (!book.serial) return;
    const wasSignedIn = await isSignedIn();
    if (!(await signIn())) return;
    const shown = wasSignedIn ? list : await renewList(list).catch(() => list);
    // The user may have gone on to another screen meanwhile.
    if (navigation.isFocused()) navigate(navigation, RouteName.ContentsHomeSelectableProductList, shown);
  };
}
