import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getCartCount } from '#/api/cart';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { QueryKey } from '#/store/QueryKey';
import { useSlice } from '#/store/useQuerySelector';

export function useLoadCartItemCount() {
  const isLoggedIn = useIsLoggedIn();
  const account = useSlice('Account');
  const { data, isError, refetch } = useQuery({
    queryKey: QueryKey.CartItemCount,
    queryFn: getCartCount,
    // Right after a sign-out `isLoggedIn` is still true, so the `Account` slice decides.
    enabled: () => isLoggedIn && Boolean(account.read().user),
  });

  const isBack = useIsAppBecomeActiveState();
  useEffect(() => {
    // All screens with the count return to the foreground at once, so they share one request.
    if (isBack && isLoggedIn) void refetch({ cancelRefetch: false });
  }, [isBack, isLoggedIn, refetch]);

  return { cartItemCount: isLoggedIn && !isError ? (data?.count ?? 0) : 0, refetchCartItemCount: refetch };
}
