import { useQueryClient } from '@tanstack/react-query';
import { useNotificationInfoQuery, useReadNotificationsMutation } from '#/api/graphql/account';
import { ReadNotificationStatus } from '#/api/graphql/enums';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';

/** Tab id that stands for all tabs. */
const ALL_TABS = 0;

/** Marks all notifications as read in the store, and removes the dot on the tab bar. */
export function useReadNotifications() {
  const client = useQueryClient();
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const { mutateAsync } = useReadNotificationsMutation();

  return async () => {
    const isSameUser = followUser();
    const { readNotification } = await mutateAsync({ tabId: ALL_TABS });
    if (readNotification?.status !== ReadNotificationStatus.Success || !isSameUser()) return;
    // A pending response would bring the old count back.
    void client.cancelQueries({ queryKey: useNotificationInfoQuery.getKey() });
    setUnreadCount(0);
  };
}
