import { useStableCallback } from '#/hooks/useStableCallback';
import { useSlice } from '#/store/useQuerySelector';
import { useLazyLoadMe } from './useLazyLoadMe';

/** Asks again whether the user subscribes, on which it depends what can be read of the library. */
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
