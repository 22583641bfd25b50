import { getUserWallet } from '#/api/wallet';
import { useUserIdx } from '#/models/account/useUserIdx';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** Loads at each `refetchWallet`. The cache drops the wallet of a signed-out user. */
export function useLazyLoadWallet() {
  const [, { data, refetch }] = useLazyQuery(QueryKey.Wallet(useUserIdx()), getUserWallet, { gcTime: 0 });
  return { wallet: data, refetchWallet: refetch };
}
