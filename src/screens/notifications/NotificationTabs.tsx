/*
 * Puts the tabs into a swipeable view and carries taps from the pages to analytics and navigation.
 * When the view reports a tab change, that index is activated in `useAliveTab`, whose status
 * reaches the page as `isAlive` and decides whether it may load. A link picks the first tab, and a
 * new link moves the view that is already mounted.
 */
import { useEffect, useRef } from 'react';
import type { ViewProps } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import type { NotificationItem } from '#/api/graphql/account';
import { fire } from '#/bridges/host-module';
import { isAndroid } from '#/bridges/platform';
import type { RouteParams } from '#/context/route-params';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useOpenMessaging } from '#/links/useOpenMessaging';
import { NAVBAR_HEIGHT, TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { SwipeTabView, type SwipeTabViewHandle } from '#/ui/tabs/SwipeTabView';
import { useAliveTab } from '#/ui/tabs/useAliveTab';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { NotificationPage } from './list/NotificationPage';

interface Props {
  /** Route parameters that name the first tab. */
  link: RouteParams['NotificationCenter'];
  screenName: string;
  tabs: { id: number; name: string }[];
  onLayout: ViewProps['onLayout'];
}

/**
 * Passed as the swipe threshold, apart from the 40 points of sideways movement that start the pan
 * on Android.
 */
const SWIPE_DISTANCE = 100;
/** On Android a slanted scroll of the list would otherwise switch tabs. */
const ANDROID_PAN_START: [number, number] = [-40, 40];
/**
 * Kept outside the component so that its identity doesn't change between renders.
 */
const TAB_STYLE = { marginHorizontal: 8, paddingHorizontal: 0 };

/** A page for each of the store's tabs. */
export function NotificationTabs({ link, screenName, tabs, onLayout }: Props) {
  const { height, insets } = useWindowInfo();
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const openMessaging = useOpenMessaging(screenName);
  const { activateTab, tabStatus } = useAliveTab({ tabSize: tabs.length });
  const view = useRef<SwipeTabViewHandle>(null);
  // `findIndex` gives -1 when there is no link or no tab has the linked name, and `Math.max` turns
  // that into the first tab. A match at index 2 stays 2.
  const linkedIndex = Math.max(
    0,
    tabs.findIndex(({ name }) => name === link?.tab),
  );

  // Reads the latest `linkedIndex` without making it a dependency of the effect. Otherwise a
  // reload that reorders the tabs could pull the user back to the linked tab.
  const followLink = useStableCallback(() => view.current?.setTabIndex(linkedIndex, 'deeplink'));
  useEffect(() => {
    if (link) followLink();
  }, [link, followLink]);

  // Activation comes first, since a page that isn't alive shows a skeleton and loads nothing.
  const onTabViewChanged = (index: number, source?: string) => {
    activateTab(index);
    const value = tabs[index]?.name;
    // A source other than "deeplink" is logged as the user's selection, with the source as action
    // type. A change with no source, or one made by `followLink`, counts as an opening, and
    // `isDeeplink` then tells whether the link named a tab.
    if (source && source !== 'deeplink') Analytics.logEvent(screenName, 'select', 'filter', { actionType: source, value });
    else Analytics.logEvent(screenName, 'open', 'filter', { isDeeplink: Boolean(link?.tab), value });
  };

  // The logged id joins type and campaign, so type "event" and campaign 12 give "event:12". The
  // notification's own id goes in `notificationId`.
  const onPressNotification = useStableCallback((notification: NotificationItem, index: number, tabTitle: string) => {
    const { campaignId, id, landingUrl, message, messageType, title } = notification;
    Analytics.logEvent(screenName, 'select', 'item', {
      id: `${messageType}:${campaignId}`,
      index,
      landingUrl,
      message,
      notificationId: id,
      tabTitle,
      tag: messageType,
      title,
    });
    // A notification without a landing address is logged but opens nothing.
    if (landingUrl) fire(openMessaging(landingUrl));
  });

  // The pages get what the bars and insets leave. In a window 800 high with insets of 50 and 30,
  // that is 720 less the navigation bar and the tab bar.
  return (
    <SwipeTabView
      ref={view}
      contentsViewPropsList={tabs.map(({ id, name }, index) => ({
        component: NotificationPage,
        key: name,
        tabTitle: name,
        props: { isAlive: tabStatus[index], tabId: id, onPressNotification },
      }))}
      initialTabIndex={linkedIndex}
      isAnimatedIndicatorStyle
      tabComponentProps={{ barStyle: { backgroundColor }, indicatorSpacing: 16, tabStyle: TAB_STYLE }}
      tabHidden={tabs.length === 1}
      tabViewHeight={height - insets.top - NAVBAR_HEIGHT - TAB_BAR_HEIGHT - insets.bottom}
      edgeGestureEnabled={false}
      swipeGestureThreshold={SWIPE_DISTANCE}
      activeOffsetX={isAndroid() ? ANDROID_PAN_START : undefined}
      onLayout={onLayout}
      onTabViewChanged={onTabViewChanged}
    />
  );
}
