/*
 * Tells whether a book is in the wish list, by asking for a single entry filtered by its ID.
 * `useAddOrRemoveWish` refetches the same query after a change.
 */
import { useWishlistQuery, type WishlistQueryVariables } from '#/api/graphql/goods-and-wishes';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';

/** One entry is enough to know whether the wish list has any, and how many. */
export const getWishQueryVariables = (bookIds?: string[]): WishlistQueryVariables => ({
  options: { filters: { bookIds: bookIds ?? null }, order: null },
  pageLimitInput: { limit: 1, page: 1 },
});

export function useLoadInWish(bookId: string) {
  const isEnabled = useIsLoggedIn() && Boolean(bookId);
  const { data, isFetched, refetch } = useWishlistQuery(getWishQueryVariables([bookId]), {
    enabled: isEnabled,
    // Any returned entry means that the book is listed. A missing `wishlist` counts as no.
    select: ({ wishlist }) => Boolean(wishlist?.items.length),
  });
  return {
    isInWish: isEnabled && isFetched && data === true,
    isLoadingWish: isEnabled && !isFetched,
    refetchInWish: async () => {
      if (isEnabled) await refetch();
    },
  };
}
