/*
 * Adds books to the wish list or removes them, and reports the result in a toast. A successful
 * change also refetches the query from which `useLoadInWish` reads the first book's state. Answers
 * that arrive after a change of user are ignored.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { CartSelection } from '#/api/cart';
import { AddWishlistStatus } from '#/api/graphql/enums';
import { useAddWishlistMutation, useRemoveWishlistMutation, useWishlistQuery } from '#/api/graphql/goods-and-wishes';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { followUser } from '#/store/late-answers';
import { ToastType } from '#/ui/toast/contents';
import { showRefusal, showToggleToast } from './toggle-toasts';
import { getWishQueryVariables } from './useLoadInWish';

/**
 * Without a type there are no filters. `purchase` filters by `isPurchaseable`, another type by
 * `isRentable`, and the unused filter is null.
 */
const filtersOf = (type: CartSelection['type']) =>
  type && {
    filters:
      type === 'purchase' ? { isPurchaseable: true as const, isRentable: null } : { isPurchaseable: null, isRentable: true as const },
  };

/** Refusals whose toast has a button that opens the wish list. */
const viewableStatuses: string[] = [AddWishlistStatus.MaxSizeExceeded, AddWishlistStatus.AlreadyInWishlist];

/** The returned function resolves once the book's page is updated. The toast's button calls `onView`. */
export function useAddOrRemoveWish(onView: () => void, isRemoving = false) {
  const client = useQueryClient();
  const { mutateAsync: add } = useAddWishlistMutation();
  const { mutateAsync: remove } = useRemoveWishlistMutation();

  const tellChange = async (message: string, bookId?: string) => {
    showToggleToast(ToastType.Wish, message, onView);
    if (!bookId) return;
    // The key must be built from the same variables as in `useLoadInWish`, a list with this one
    // book, since `exact` matches no other key.
    await client.refetchQueries({ queryKey: useWishlistQuery.getKey(getWishQueryVariables([bookId])), exact: true });
  };

  return async ({ bookIds = [], excludedBookIds = [], seriesIds = [], type }: Partial<CartSelection>): Promise<void> => {
    if (!(await isSignedIn())) return void signIn();
    const isSameUser = followUser();
    const selection = { bookIds: [...bookIds], excludedBookIds: [...excludedBookIds], seriesIds: [...seriesIds] };
    if (isRemoving) {
      // A failed removal becomes `undefined` and ends without a toast, unlike a failed addition,
      // which goes to `tellRefusal`.
      const answer = await remove(selection).catch(() => undefined);
      if (answer?.removeWishlist?.message && isSameUser()) await tellChange(answer.removeWishlist.message, bookIds[0]);
      return;
    }
    // A full list can be reported as an error code, handled here, or as the status of a normal
    // answer, handled below. Both toasts get the button.
    const tellRefusal = (error: unknown) => isSameUser() && showRefusal(ToastType.Wish, error, AddWishlistStatus.MaxSizeExceeded, onView);
    await add({ ...selection, options: filtersOf(type) }).then(async ({ addWishlist }) => {
      if (!addWishlist?.message || !isSameUser()) return;
      const { message, status } = addWishlist;
      // Other statuses, such as `AlreadyInWishlist`, still show the server's message but cause no
      // refetch.
      if (status === AddWishlistStatus.Success) await tellChange(message, bookIds[0]);
      else showToggleToast(ToastType.Wish, message, viewableStatuses.includes(status) ? onView : undefined);
    }, tellRefusal);
  };
}
