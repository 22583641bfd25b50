import { useQueryClient } from '@tanstack/react-query';
import { useNotificationInfoQuery, useReadNotificationsMutation } from '#/api/graphql/account';
import { ReadNotificationStatus } from '#/api/graphql/enums';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';

/** Every notification, whatever its tab. */
const ALL_TABS = 0;

/** Tells the store that the user has seen what there is, and takes the dot off the tab bar. */
export function useReadNotifications() {
  const client = useQueryClient();
  const { write: setUnreadCount } = useSlice('NotificationUnreadCount');
  const { mutateAsync } = useReadNotificationsMutation();

  return async () => {
    const isSameUser = followUser();
    const { readNotification } = await mutateAsync({ tabId: ALL_TABS });
    if (readNotification?.status !== ReadNotificationStatus.Success || !isSameUser()) return;
    // A count that is still on its way is from before.
    void client.cancelQueries({ queryKey: useNotificationInfoQuery.getKey() });
    setUnreadCount(0);
  };
}
