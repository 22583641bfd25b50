/*
 * Adds books to the cart or removes them, then updates the cached cart count and the first book's
 * state. Responses and refusals are shown only if the user who asked is still the current one.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { addCart, type CartSelection, removeCart } from '#/api/cart';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { followUser } from '#/store/late-answers';
import { QueryKey } from '#/store/QueryKey';
import { ToastType } from '#/ui/toast/contents';
import { showRefusal, showToggleToast } from './toggle-toasts';

const ADD_CART_FAILED_LIMIT_EXCEED = 'ADD_CART_FAILED_LIMIT_EXCEED';

type CartViewType = 'buy' | 'rent';

/** The returned function resolves once the book's page is updated. The toast's button calls `onView`. */
export function useAddOrRemoveCart(onView: (type?: CartViewType) => void, isRemoving = false) {
  const client = useQueryClient();
  const { mutateAsync } = useMutation({ mutationKey: QueryKey.Cart, mutationFn: isRemoving ? removeCart : addCart });

  return async ({ bookIds = [], excludedBookIds = [], seriesIds = [], type }: Partial<CartSelection>): Promise<void> => {
    // Starts the login without waiting for it. The change isn't repeated afterwards, so the user
    // has to press again.
    if (!(await isSignedIn())) return void signIn();
    const isSameUser = followUser();
    // `rental` becomes `rent`, another given type becomes `buy`, and a missing type stays
    // `undefined`.
    const view = () => onView(type && (type === 'rental' ? 'rent' : 'buy'));
    const tellRefusal = (error: unknown) => isSameUser() && showRefusal(ToastType.Cart, error, ADD_CART_FAILED_LIMIT_EXCEED, view);
    // `tellRefusal` is the second argument of `then`, so it gets failures of the request but not
    // errors thrown while handling its answer.
    await mutateAsync({ bookIds, excludedBookIds, seriesIds, type }).then(async answer => {
      // Another user has another cart, so the response is ignored.
      if (!answer?.data || !isSameUser()) return;
      const { count, successMessage } = answer.data;
      showToggleToast(ToastType.Cart, successMessage, view);
      client.setQueryData(QueryKey.CartItemCount, { count });
      // Only the first book is refreshed. A selection with series alone refreshes none.
      if (bookIds[0]) await client.refetchQueries({ queryKey: QueryKey.GetInCart(bookIds[0]), exact: true });
    }, tellRefusal);
  };
}
