import { useStableCallback } from '#/hooks/useStableCallback';
import { useSlice } from '#/store/useQuerySelector';
import { useLazyLoadMe } from './useLazyLoadMe';

/** Reloads whether the user has a subscription, which decides which library books can be read. */
export function useRenewSubscription() {
  const { write: setAccount } = useSlice('Account');
  const { refetchMe } = useLazyLoadMe();
  return useStableCallback(async () => {
    const { data: me } = await refetchMe();
    if (!me) return;
    const { isSubscribingDavavezizi, user } = me;
    setAccount(account => (account.user?.idx === user.idx ? { ...account, isSubscribingDavavezizi } : account));
  });
}
