/*
 * Returns a press handler that flips the notices of one title. The server is asked first and the
 * cached list changes after its answer, so a failed request needs no rollback. Both outcomes, the
 * change and the failure message, are dropped if the user has changed in the meantime.
 */
import { Analytics } from '#/analytics/Analytics';
import { UserInterestBookType } from '#/api/graphql/enums';
import { useModifyNewBookNotificationUseMutation } from '#/api/graphql/followed-titles';
import { fire } from '#/bridges/host-module';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { checkPermissionModalIfNeeded } from '#/links/check-permission-modal';
import { applyNotice } from '#/models/library/followed-titles/changes';
import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useChangeFollowedTitles } from './useChangeFollowedTitles';

type Item = InterestContentsWithLibraryBook;

/** Turns the notices about a title's new episodes on or off. */
export function usePressAlarm(screenName: string) {
  const { mutateAsync: switchNotice } = useModifyNewBookNotificationUseMutation();
  const changeList = useChangeFollowedTitles();
  const once = useOnceAtATime();

  const change = async ({ book: { series }, bookId, type }: Item, isNotificationOn: boolean, isSameUser: () => boolean) => {
    // Not awaited: the request goes out whatever becomes of the permission check.
    if (isNotificationOn) fire(checkPermissionModalIfNeeded());
    await switchNotice({ bookId, isInUse: isNotificationOn });
    // Checked after the await, because the cached list may belong to another user by now.
    if (!isSameUser()) return;
    changeList((pages, variables) => applyNotice(pages, variables, { bookId, isNotificationOn, seriesId: series?.id }));
    if (series && type === UserInterestBookType.SingleBook) ToastHandler.showToast(ToastType.SeriesSingleBookNotification);
  };

  return (item: Item, index: number) =>
    once(item.bookId, async () => {
      const isNotificationOn = !item.isNotificationOn;
      Analytics.logEvent(screenName, 'select', 'notification', { index, itemId: item.bookId, value: isNotificationOn });
      // Taken before the request starts, so that it stands for the user who pressed and not for
      // whoever is signed in when the answer arrives.
      const isSameUser = followUser();
      await change(item, isNotificationOn, isSameUser).catch(() => (isSameUser() ? tellFailure() : undefined));
    });
}
