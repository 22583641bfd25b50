/*
 * Keeps the app's view of the library tab in step with the host. A link or press goes through
 * `move`, which only sends a request over the bridge; the state changes when the host's event
 * comes back into `followTab`. Refs carry what both directions need between renders: the last
 * reported and last asked tab, whether a link caused the move, and whether a tab has been logged
 * yet. The host can also show or hide the app's own view apart from the tab, so `isShown` checks
 * both.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { RouteParams } from '#/context/route-params';
import { useStableCallback } from '#/hooks/useStableCallback';
import { LibraryTabIndex } from '#/models/library/library-tabs';
import { useQuerySelector } from '#/store/useQuerySelector';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor, useThemeConditions } from '#/ui/theme/useColorScheme';

/** Time that the host has to move to another tab at the start, before the current one is logged as opened. */
const FIRST_REPORT_MS = 500;

const isDrawnByApp = (tab: LibraryTabIndex) => tab === LibraryTabIndex.RecentHome || tab === LibraryTabIndex.InterestContents;
const titleOf = (tab: LibraryTabIndex) => LibraryTabIndex[tab].toLowerCase();

/** Returns the tab for a name from a link or press, which may end in "?" and a timestamp. */
export function getAskedTab(tab: string): LibraryTabIndex {
  // "Shelf?1700" gives "Shelf". Any name not listed below falls back to RecentHome.
  const name = tab.split('?')[0];
  if (name === 'Shelf' || name === 'PurchasedBooks' || name === 'InterestContents') return LibraryTabIndex[name];
  return LibraryTabIndex.RecentHome;
}

type Props = NonNullable<RouteParams['Library']> & { screenName: string };

/** Follows the library's current tab. The host decides on it: the app only requests a move. */
export function useLibraryTab({ initialTabIndex = LibraryTabIndex.RecentHome, isUserAction, randomKey, screenName, tab }: Props) {
  const isFocused = useIsFocused();
  const [hasOnlyDownloads] = useQuerySelector('Settings', settings => settings.isOnlyViewingDownloadedBooksOnPasscodeLock);
  // The downloads setting wins over `initialTabIndex`, and both count only on the first render;
  // later the host's reports decide.
  const [currentTab, setCurrentTab] = useState<LibraryTabIndex>(hasOnlyDownloads ? LibraryTabIndex.Shelf : initialTabIndex);
  const [isMagicViewVisible, setIsMagicViewVisible] = useState(isDrawnByApp(currentTab));
  // The host may report twice before a render, so the last report is kept in a ref.
  const lastReportedTab = useRef(currentTab);
  // Starts at the current tab, so that a first link to that same tab isn't counted as a move.
  const lastAskedTab = useRef(currentTab);
  const isMovedByLink = useRef(false);
  const isTabLogged = useRef(false);
  const barStyle = useThemeConditions('dark', 'light');
  const barColor = useThemeColor(VizeDezoz.bgBase);

  const logTab = () => {
    const isDeeplink = isMovedByLink.current;
    // The first logged tab counts as "open" even without a link; later ones are "select" unless a
    // link caused them.
    Analytics.logEvent(screenName, isDeeplink || !isTabLogged.current ? 'open' : 'select', 'tab', { isDeeplink });
    isTabLogged.current = true;
    isMovedByLink.current = false;
  };

  const followTab = useStableCallback((reported: LibraryTabIndex) => {
    ScreenBridge.setStatusBarStyle(barStyle, barColor);
    const tabTitle = titleOf(reported);
    const previous = lastReportedTab.current;
    lastReportedTab.current = reported;
    // The ref starts at the initial tab, so a first report of that tab lands here. Logging waits,
    // and is dropped if another tab was logged in the meantime.
    if (reported === previous) {
      setTimeout(() => {
        if (isTabLogged.current) return;
        Analytics.setExtraParamsMap(screenName, { tabTitle });
        logTab();
      }, FIRST_REPORT_MS);
      return;
    }
    // Until a tab has been logged, there is no previous one to name.
    Analytics.setExtraParamsMap(screenName, { previousTabTitle: isTabLogged.current ? titleOf(previous) : undefined, tabTitle });
    // Out of focus only the log is skipped; the state below still follows the host.
    if (isFocused) logTab();
    setIsMagicViewVisible(isDrawnByApp(reported));
    setCurrentTab(reported);
  });
  const followVisibility = useStableCallback((isVisible: boolean) => {
    ScreenBridge.setStatusBarStyle(barStyle, barColor);
    setIsMagicViewVisible(isVisible);
  });
  useEffect(() => {
    const subscriptions = [
      LibraryBridge.registerLibraryTabChangedEventListener(tabIndex => followTab(tabIndex)),
      LibraryBridge.registerMagicViewVisibleUpdateRequiredEventListener(isVisible => followVisibility(isVisible)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [followVisibility, followTab]);

  const move = useStableCallback(() => {
    if (!tab) return;
    const target = hasOnlyDownloads ? LibraryTabIndex.Shelf : getAskedTab(tab);
    // A link counts as a move only if its target differs from the last one asked for: Shelf after
    // Shelf gives false.
    isMovedByLink.current = !isUserAction && target !== lastAskedTab.current;
    lastAskedTab.current = target;
    LibraryBridge.tabMoveRequired(target);
  });
  // A new `randomKey` repeats the request even if `tab` is the same as before.
  useEffect(() => move(), [isUserAction, randomKey, tab, move]);

  // With RecentHome as the current tab but the app's view hidden, this is false for every tab.
  const isShown = (shown: LibraryTabIndex) => isMagicViewVisible === isDrawnByApp(shown) && currentTab === shown;
  return { currentTab, isShown };
}
