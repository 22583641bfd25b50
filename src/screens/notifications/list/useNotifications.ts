/*
 * Loads a tab's notifications in pages and tells the list which rows to draw. The query cache
 * holds the list under a key made from the tab's variables, and reloads, read marks and the final
 * drop all work on that key. Scroll events drive both the drawn range and the request for the next
 * page. A pull or an unread count starts a reload, and a settled request ends the refresh
 * indicator.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { type NotificationsQuery, type NotificationsQueryVariables, useInfiniteNotificationsQuery } from '#/api/graphql/account';
import type { Pages } from '#/api/graphql/operation-hooks';
import { fire } from '#/bridges/host-module';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import { forgetQueries } from '#/store/forget-queries';
import { isSignedInAs } from '#/store/late-answers';
import { reloadFirstPage } from '#/store/reload-pages';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useReloadAfterPull } from '#/ui/lists/useReloadAfterPull';
import { getNotificationWindow, INITIAL_WINDOW, isNearEnd } from './notification-window';
import { useReadNotifications } from './useReadNotifications';

type NotificationPages = Pages<NotificationsQuery, NotificationsQueryVariables>;
type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const { getKey } = useInfiniteNotificationsQuery;

const PAGE_SIZE = 50;
/** Pause before a failed page is requested again, however far the list is scrolled. */
const RETRY_PAUSE_MS = 3000;

/**
 * Defined outside the hook so that its identity is stable and the query can reuse the selected
 * list. A page without notifications adds no items.
 */
const toItems = ({ pages }: NotificationPages) => pages.flatMap(({ notifications }) => notifications?.items ?? []);

/**
 * Items already read keep their object and their time, so their memoized rows needn't render
 * again. Without cached data it returns undefined, and the cache is left as it is.
 */
const asRead = (data: NotificationPages | undefined, readAt: string) =>
  data && {
    ...data,
    pages: data.pages.map(({ notifications }) => ({
      notifications: notifications && {
        ...notifications,
        items: notifications.items.map(item => (item.readAt ? item : { ...item, readAt })),
      },
    })),
  };

/** A tab's notifications, page by page, for as long as the tab is alive. */
export function useNotifications(tabId: number, isAlive: boolean) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const userIdx = useUserIdx();
  const readNotifications = useReadNotifications();
  // A tab id of 0 is sent as null.
  const variables = { after: null, limit: PAGE_SIZE, notificationTabId: tabId || null };
  const queryKey = getKey(variables);

  // With an infinite `staleTime`, returning to the screen doesn't reload a list by itself; `renew`
  // and the pull do that. An undefined page parameter ends the paging.
  const query = useInfiniteNotificationsQuery(variables, {
    enabled: isAlive && isFocused,
    getNextPageParam: ({ notifications }) => (notifications?.pagination.hasMore ? { after: notifications.pagination.after } : undefined),
    select: toItems,
    staleTime: Infinity,
  });
  const { data: items, errorUpdatedAt, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, refetch } = query;

  const [isRefreshing, setIsRefreshing] = useState(false);
  useQuerySettled(queryKey, () => {
    setIsRefreshing(false);
    // The next user has not seen these notifications.
    if (isSignedInAs(userIdx)) fire(readNotifications());
  });

  // The dot on the tab bar promises new notifications, so the list is reloaded.
  const [unreadCount] = useQuerySelector('NotificationUnreadCount');
  const renew = useStableCallback(() => {
    // Without items the first load is the query's own business, and a running request is left to
    // finish.
    if (items && !isFetching) void refetch();
  });
  useEffect(() => {
    if (isAlive && isFocused && unreadCount > 0) renew();
  }, [isAlive, isFocused, unreadCount, renew]);

  const [shown, setShown] = useState(INITIAL_WINDOW);
  // `exact` limits the removal to this tab's key. The range goes back to the start because the
  // page swaps its list for a skeleton, and a revived tab begins at the top.
  const drop = useStableCallback(() => {
    forgetQueries(client, { queryKey, exact: true });
    setShown(INITIAL_WINDOW);
  });
  useEffect(() => {
    if (!isAlive) drop();
  }, [isAlive, drop]);

  const onScroll = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) => {
    const { height } = layoutMeasurement;
    const next = getNotificationWindow(contentOffset.y, height);
    // Returning the same object lets React skip the render. With a viewport of 700, scrolling from
    // 100 to 130 gives -40 to 49 both times, so nothing is redrawn.
    setShown(last => (last.first === next.first && last.last === next.last ? last : next));
    // `errorUpdatedAt` is 0 before any failure, so the pause doesn't delay normal paging. After a
    // failure, a scroll 2000 ms later is ignored and one after 3001 ms may load.
    const mayLoad = hasNextPage && !isFetching && Date.now() - errorUpdatedAt > RETRY_PAUSE_MS;
    if (mayLoad && isNearEnd(contentOffset.y, height, contentSize.height)) void fetchNextPage();
  };

  const { onMomentumScrollEnd, onPull } = useReloadAfterPull(() => void reloadFirstPage(client, queryKey));

  return {
    isError: query.isLoadingError,
    isFetchingNextPage,
    isRefreshing,
    items,
    /** Changes only the cache: the store marked the notifications when they loaded. */
    markAsRead: () => {
      // Skips the write when nothing is unread, or nothing is loaded, so that a press doesn't
      // rebuild the pages for no change.
      if (!items?.some(({ readAt }) => !readAt)) return;
      client.setQueryData<NotificationPages>(queryKey, data => asRead(data, new Date().toISOString()));
    },
    shown,
    onMomentumScrollEnd,
    // The indicator is set here and cleared when the query settles, whether the reload succeeded
    // or failed.
    onRefresh() {
      setIsRefreshing(true);
      onPull();
    },
    onScroll,
    /** Dragging at the end of the list doesn't scroll it, but must request a failed page again. */
    onScrollEndDrag: onScroll,
  };
}
