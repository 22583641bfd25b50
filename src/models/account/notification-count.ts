import { type NotificationInfoQuery, useNotificationInfoQuery } from '#/api/graphql/account';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useSlice } from '#/store/useQuerySelector';

const QUERY_KEY = useNotificationInfoQuery.getKey();

/** Writes each loaded count to the `NotificationUnreadCount` slice. A failed load counts as 0. */
function useLazyLoadNotificationInfo() {
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const { refetch } = useNotificationInfoQuery(undefined, { enabled: false });
  useQuerySettled<NotificationInfoQuery>(QUERY_KEY, data => setUnreadCount(data?.notificationInfo?.unreadCount ?? 0));
  return { fetchNotificationCount: refetch };
}

export function useUpdateNotificationUnreadCount() {
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const { fetchNotificationCount } = useLazyLoadNotificationInfo();
  return async () => {
    if (await AccountBridge.getUser()) await fetchNotificationCount();
    else setUnreadCount(0);
  };
}
