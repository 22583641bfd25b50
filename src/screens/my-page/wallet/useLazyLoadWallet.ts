import { getUserWallet } from '#/api/wallet';
import { useUserIdx } from '#/models/account/useUserIdx';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** Loads the wallet at each `refetchWallet`. The cache drops it when the user signs out. */
export function useLazyLoadWallet() {
  const [, { data, refetch }] = useLazyQuery(QueryKey.Wallet(useUserIdx()), getUserWallet, { gcTime: 0 });
  return { wallet: data, refetchWallet: refetch };
}
