import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getCartCount } from '#/api/cart';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { QueryKey } from '#/store/QueryKey';
import { useSlice } from '#/store/useQuerySelector';

/** How many books the signed-in user has in the cart. */
export function useLoadCartItemCount() {
  const isLoggedIn = useIsLoggedIn();
  const account = useSlice('Account');
  const { data, isError, refetch } = useQuery({
    queryKey: QueryKey.CartItemCount,
    queryFn: getCartCount,
    // Whoever has just signed out is still drawn as signed in.
    enabled: () => isLoggedIn && Boolean(account.read().user),
  });

  const isBack = useIsAppBecomeActiveState();
  useEffect(() => {
    // Every screen that shows the count comes back at once, and all wait for one answer.
    if (isBack && isLoggedIn) void refetch({ cancelRefetch: false });
  }, [isBack, isLoggedIn, refetch]);

  return { cartItemCount: isLoggedIn && !isError ? (data?.count ?? 0) : 0, refetchCartItemCount: refetch };
}
