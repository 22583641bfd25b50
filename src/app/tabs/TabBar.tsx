/*
 * Draws the row of tabs below the screens and turns a press into an analytics event and a
 * navigation. The navigator passes in the focused index, from which each item learns whether it is
 * focused. The bar also loads the store home's data, because it is on screen whichever tab is
 * open.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import { fire } from '#/bridges/host-module';
import type { Navigator } from '#/context/navigate';
import { useLoadNavigation } from '#/context/store-home/useLoadNavigation';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import { useQuerySelector } from '#/store/useQuerySelector';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';
import { TabBarItem } from './TabBarItem';
import { usePressTabBar } from './usePressTabBar';

/**
 * `focusedIndex` is looked up in this list, so its order must match the navigator's screens, which
 * come from the same `Object.values` call.
 */
const TABS = Object.values(TabBarRouteName);

/** Loads the navigation and last position on every tab, since the store home can't render without them. */
function useKeepStoreHomeLoaded(focusedIndex: number): void {
  const { data, refetch } = useLoadNavigation();
  const isMissing = !data;
  const load = useStableCallback(() => {
    if (isMissing) fire(refetch());
  });
  // While the data is missing, as after a failed load, each change of tab tries again. Once it is
  // there, changing tabs loads nothing.
  useEffect(() => load(), [focusedIndex, isMissing, load]);

  useLastGenreHomeNavigation();
}

interface TabBarProps {
  focusedIndex: number;
  navigation: Navigator;
}

export function TabBar({ focusedIndex, navigation }: TabBarProps) {
  const [unreadCount] = useQuerySelector('NotificationUnreadCount');
  // Used as padding, so that the bar's background reaches the bottom edge while the tabs stay
  // above the inset.
  const { bottom } = useSafeAreaInsets();
  const isLight = useColorScheme() === 'light';
  const pressTab = usePressTabBar(navigation);
  useKeepStoreHomeLoaded(focusedIndex);

  // Shared by the memoized items, which compare it by identity. With a stable function, a move
  // from tab 0 to tab 2 renders just those two items again.
  const onPress = useStableCallback((tab: TabBarRouteName, isFocused: boolean) => {
    if (!isFocused) {
      const name = RouteNameEventScreenMap[tab];
      // The first argument is the tab being left, and `name` is the one being opened. A press on
      // the focused tab isn't logged but still reaches `pressTab`.
      Analytics.logEvent(RouteNameEventScreenMap[TABS[focusedIndex]!], 'select', 'tab_bar', { name });
    }
    pressTab(tab, isFocused);
  });

  return (
    <ThemedView testID="tabBar" themeColor={VizeDezoz.bgTabBar} style={{ paddingBottom: bottom }}>
      {isLight && <BottomLine themeColor={VizeDezoz.fillPrimary} height={HAIRLINE} style={styles.line} />}
      <View role="tablist" style={styles.cells}>
        {TABS.map((tab, index) => (
          <TabBarItem
            key={tab}
            tab={tab}
            isFocused={index === focusedIndex}
            hasDot={tab === RouteName.NotificationCenter && unreadCount !== 0}
            onPress={onPress}
          />
        ))}
      </View>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  line: { opacity: 0.12 },
  cells: { flexDirection: 'row' },
});
