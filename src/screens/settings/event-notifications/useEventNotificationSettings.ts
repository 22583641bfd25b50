/*
 * Loads the user's notification groups into the query cache and switches single kinds on or off.
 * The store keeps opt-outs, so the hook turns its entries into "gets these" flags on the way in
 * and back into opt-out calls on the way out. A change goes to the store first, then into the
 * cached groups, and ends with a toast.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { getNotificationSettings, subscribeNotificationSetting, unsubscribeNotificationSetting } from '#/api/notification-opt-outs';
import { useUserIdx } from '#/models/account/useUserIdx';
import { changeLoaded } from '#/store/change-loaded';
import { isSignedInAs } from '#/store/late-answers';
import { QueryKey } from '#/store/QueryKey';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { groupOptOuts, type NotificationGroup, type NotificationKind, withNotification } from './opt-out-groups';

export interface PressedNotification {
  notificationEvent: NotificationKind;
  /** Id of the section that contains the notification. */
  parentId: NotificationGroup['parentId'];
}

function useLazyUpdateNotificationSettings() {
  const { mutateAsync: subscribeNotification } = useMutation({
    mutationKey: QueryKey.SubscribeNotification,
    mutationFn: subscribeNotificationSetting,
  });
  const { mutateAsync: unsubscribeNotification } = useMutation({
    mutationKey: QueryKey.UnsubscribeNotification,
    mutationFn: unsubscribeNotificationSetting,
  });
  return { subscribeNotification, unsubscribeNotification };
}

/** Loads the store's notification settings on each visit, and changes them. */
export function useEventNotificationSettings() {
  const client = useQueryClient();
  const userIdx = useUserIdx();
  const queryKey = QueryKey.EventNotificationSettings(userIdx);
  // `isFetching` is also true when cached data is being fetched again, unlike a flag for the first
  // load only. Until there is a user index the query is disabled, and the list is empty.
  const {
    data: notificationGroupList = [],
    isError,
    isFetching,
    refetch,
  } = useQuery({
    queryKey,
    // An answer without a list counts as no groups, because a query function must not return
    // `undefined`.
    queryFn: async () => groupOptOuts((await getNotificationSettings()) ?? []),
    enabled: userIdx !== undefined,
  });
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected();
  const { subscribeNotification, unsubscribeNotification } = useLazyUpdateNotificationSettings();

  const refresh = async () => {
    // If only the connection was lost, the groups are still good and regaining it is enough; a
    // failed query has to run again.
    if ((await retryNetworkCheck({ showDisconnectedToast: true })) && isError) await refetch();
  };

  const change = async ({ notificationEvent: { id, isEnabled, name }, parentId }: PressedNotification) => {
    // The check can take a while, so the account is compared after it: the press must not change
    // the settings of another user who has signed in since.
    if (!(await retryNetworkCheck()) || !isSignedInAs(userIdx)) return;
    const isWanted = !isEnabled;
    // Wanting a notification means removing its opt-out, hence the crossed names. If the call
    // fails, the lines below are skipped and the cache keeps the old value.
    await (isWanted ? unsubscribeNotification(id) : subscribeNotification(id));
    await changeLoaded<NotificationGroup[]>(client, queryKey, groups => withNotification(groups, parentId, id, isWanted));
    // The account may also have changed during the request, and the toast would then tell the
    // wrong user.
    if (!isSignedInAs(userIdx)) return;
    const text = isWanted ? `'${name}' 알림 수신차단을 해제했습니다.` : `'${name}' 알림을 수신차단 했습니다.`;
    ToastHandler.showToast(ToastType.UpdateEventNotificationSetting, { text });
  };

  return {
    isError: isError || !isNetworkConnected,
    isLoading: isFetching,
    notificationGroupList,
    refresh,
    // A refused change leaves the switch as it is.
    updateNotificationSettings: (pressed: PressedNotification) => void change(pressed).catch(() => {}),
  };
}
