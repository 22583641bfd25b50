/*
 * Renders one tab as an error, a skeleton, an empty message or a scrolling list.
 * `useNotifications` supplies the items, the range of rows to draw and the scroll handlers, and
 * the list feeds its scroll events back to that hook, which moves the range and requests further
 * pages. A tap goes up to the parent with the tab's title, then marks the cached list as read.
 */
import { memo } from 'react';
import { RefreshControl, type ScrollView as ToolkitScrollView, StyleSheet, View } from 'react-native';
import type { NotificationItem } from '#/api/graphql/account';
import { RouteName } from '#/base/route-names';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { NAVBAR_HEIGHT, SWIPE_TAB_HEIGHT, TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { FontWeight } from '#/ui/primitives/font-style';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { NotificationListSkeleton } from '../skeletons';
import { NotificationRow } from './NotificationRow';
import { useNotifications } from './useNotifications';

interface Props {
  /** Whether the page may hold and load its list. */
  isAlive: boolean;
  tabId: number;
  tabTitle: string;
  onPressNotification: (notification: NotificationItem, index: number, tabTitle: string) => void;
}

/** One tab of the notification centre. */
export const NotificationPage = memo(function NotificationPage({ isAlive, tabId, tabTitle, onPressNotification }: Props) {
  // What remains in `scrolling` is spread onto the `ScrollView`, so a new value returned by the
  // hook has to be named here unless it is meant as a prop of the list.
  const { isError, isFetchingNextPage, isRefreshing, items, markAsRead, shown, onRefresh, ...scrolling } = useNotifications(tabId, isAlive);
  const { scrollRef } = useScrollToTop<ToolkitScrollView>(RouteName.NotificationCenter);
  // `markAsRead` covers the whole loaded list of the tab, not just the pressed row. The stable
  // identity keeps the memoized rows from rendering again whenever the drawn range moves.
  const onPress = useStableCallback((notification: NotificationItem, index: number) => {
    onPressNotification(notification, index, tabTitle);
    markAsRead();
  });

  // Tested before the missing items, because a failed first load has no items either and would
  // otherwise stay a skeleton. A later page that fails doesn't set this flag, so the loaded list
  // stays.
  if (isError) return <Message title="일시적인 오류가 발생했습니다." text="잠시 후 다시 시도해 주세요." />;
  if (!isAlive || !items) return <NotificationListSkeleton />;
  if (items.length === 0) return <Message text="새로운 알림이 없습니다." />;
  // Rows outside `shown` are still mounted, as placeholders, so the content keeps its length and
  // the scroll offset stays meaningful. A notification without an id is keyed by position, such as
  // "at-3".
  return (
    <ScrollView
      ref={scrollRef}
      testID="notificationList"
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      scrollEventThrottle={1}
      style={styles.page}
      {...scrolling}
    >
      {items.map((notification, index) => (
        <NotificationRow
          key={notification.id || `at-${index}`}
          index={index}
          isDrawn={index >= shown.first && index <= shown.last}
          notification={notification}
          onPress={onPress}
        />
      ))}
      <View style={styles.footer}>{isFetchingNextPage && <Spinner size={24} style={styles.spinner} />}</View>
    </ScrollView>
  );
});

/** Centred in the whole window, like the messages of other screens. */
function Message({ text, title }: { text: string; title?: string }) {
  const { bottom, top } = useSafeAreaInsets();
  // Negative offsets stretch the absolute box beyond the page, over the bars and insets above and
  // below it. With a top inset of 50 it begins 50 plus both bar heights above the page, which
  // brings its centre to that of the window.
  const reach = { top: -(top + NAVBAR_HEIGHT + SWIPE_TAB_HEIGHT), bottom: -(bottom + TAB_BAR_HEIGHT) };
  return (
    <View style={styles.page}>
      <View style={[styles.message, reach]}>
        {title && (
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
            {title}
          </ThemedText>
        )}
        <ThemedText themeColor={title ? VizeDezoz.fillTertiary : VizeDezoz.grey500} style={title ? styles.subtitle : styles.text}>
          {text}
        </ThemedText>
      </View>
    </View>
  );
}

/**
 * `message` takes its height from the `reach` offsets, so it needs both of them to centre its text
 * vertically.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: { paddingTop: 24 },
  spinner: { marginBottom: 24 },
  message: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, lineHeight: 20, fontWeight: FontWeight.SemiBold, marginBottom: 6 },
  subtitle: { fontSize: 14, lineHeight: 17 },
  text: { fontSize: 15, lineHeight: 18 },
});
