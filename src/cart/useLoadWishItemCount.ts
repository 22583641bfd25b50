/*
 * Reads the size of the whole wish list from the query without a book filter.
 */
import { useWishlistQuery } from '#/api/graphql/goods-and-wishes';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useSlice } from '#/store/useQuerySelector';
import { getWishQueryVariables } from './useLoadInWish';

export function useLoadWishItemCount() {
  const isLoggedIn = useIsLoggedIn();
  const account = useSlice('Account');
  const { data, isError, refetch } = useWishlistQuery(getWishQueryVariables(), {
    // Right after a sign-out `isLoggedIn` is still true, so the `Account` slice decides.
    enabled: () => isLoggedIn && Boolean(account.read().user),
    select: ({ wishlist }) => wishlist?.totalItemCount ?? 0,
  });
  // Signed-out users and failed requests get 0, even if an older count is still cached.
  return { wishItemCount: isLoggedIn && !isError ? (data ?? 0) : 0, refetchWishItemCount: refetch };
}
