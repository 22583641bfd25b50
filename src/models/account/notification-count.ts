/*
 * Brings the unread count up to date for whoever is signed in. The returned function asks the
 * bridge for the user, then either fetches the count, which reaches the slice through
 * `useQuerySettled`, or writes 0 itself.
 */
import { type NotificationInfoQuery, useNotificationInfoQuery } from '#/api/graphql/account';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useVisit } from '#/store/late-answers';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useSlice } from '#/store/useQuerySelector';

const QUERY_KEY = useNotificationInfoQuery.getKey();

/** Writes each loaded count to the `NotificationUnreadCount` slice. A failed load counts as 0. */
function useLazyLoadNotificationInfo() {
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  // Disabled, so mounting requests nothing and only `refetch` does.
  const { refetch } = useNotificationInfoQuery(undefined, { enabled: false });
  useQuerySettled<NotificationInfoQuery>(QUERY_KEY, data => setUnreadCount(data?.notificationInfo?.unreadCount ?? 0));
  return { fetchNotificationCount: refetch };
}

export function useUpdateNotificationUnreadCount() {
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const { fetchNotificationCount } = useLazyLoadNotificationInfo();
  const visit = useVisit();
  return async () => {
    // Taken before the wait for the user, so the check below covers what happens during it.
    const isMounted = visit.follow();
    const user = await AccountBridge.getUser();
    // A closed app has emptied its cache.
    if (!isMounted()) return;
    if (user) await fetchNotificationCount();
    else setUnreadCount(0);
  };
}
