/*
 * Tells whether a book is in the signed-in user's cart. While signed out or without a book ID,
 * both flags are false.
 */
import { useQuery } from '@tanstack/react-query';
import { getInCart } from '#/api/cart';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { QueryKey } from '#/store/QueryKey';

export function useLoadInCart(bookId: string) {
  const isEnabled = useIsLoggedIn() && Boolean(bookId);
  const { data, isFetched, refetch } = useQuery({
    queryKey: QueryKey.GetInCart(bookId),
    queryFn: async () => (await getInCart(bookId))?.success === true,
    enabled: isEnabled,
  });
  return {
    isInCart: isEnabled && isFetched && data === true,
    isLoadingCart: isEnabled && !isFetched,
    // React Query's `refetch` ignores `enabled`, so the condition is checked again here.
    refetchInCart: async () => {
      if (isEnabled) await refetch();
    },
  };
}
