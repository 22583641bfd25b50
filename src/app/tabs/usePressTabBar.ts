import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { RouteName, type TabBarRouteName } from '#/base/route-names';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useApp } from '#/context/AppContext';
import { navigate, type Navigator } from '#/context/navigate';
import { useUpdateNotificationUnreadCount } from '#/models/account/notification-count';
import { useResetInterestContents } from '#/models/library/followed-titles/useResetInterestContents';
import { useResetRecentRead } from '#/models/library/recently-read/useResetRecentRead';
import { useBanner } from '#/screens/search/landing/useBanner';
import { useLoadFrequentlySearchedBooks } from '#/screens/search/landing/useFrequentlySearchedBooks';

/** Returns the tabs' press handler. It shows the tab and renews its contents; a second press scrolls to the top. */
export function usePressTabBar(navigation: Navigator) {
  const { isZelkan } = useApp();
  const { removeRecentReadQueries } = useResetRecentRead();
  const { removeInterestContentsQueries } = useResetInterestContents();
  const updateUnreadCount = useUpdateNotificationUnreadCount();
  const { refetch: refetchBanner } = useBanner();
  const loadFrequentlySearchedBooks = useLoadFrequentlySearchedBooks(isZelkan);

  return (tab: TabBarRouteName, isFocused: boolean) => {
    // The next launch opens on the library or the store home.
    ScreenBridge.updateLastTabBar(tab === RouteName.Library ? RouteName.Library : RouteName.GenreHome);
    navigate(navigation, tab);
    if (tab === RouteName.Library && !isFocused) {
      removeRecentReadQueries();
      removeInterestContentsQueries();
    }
    if (tab !== RouteName.NotificationCenter) fire(updateUnreadCount());
    if (tab === RouteName.ContentsSearch) {
      fire(refetchBanner());
      fire(loadFrequentlySearchedBooks());
    }
    if (isFocused) {
      Analytics.dangerouslyLogEvent('select', 'tab_bar', { name: RouteNameEventScreenMap[tab], reselect: true });
      ScreenBridge.emitScrollToTop(tab);
    }
  };
}
