import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import type { SubTab } from '#/models/store-home/navigation-record';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { getHeaderDepth } from '../header-depth';
import type { Entry } from './EntryLabel';
import { GenreHomeGenreWrapper } from './genre-bar/GenreHomeGenreWrapper';
import { GenreHomeTabWrapper } from './GenreHomeTabWrapper';
import { GenreHomeSubTabWrapper } from './sub-tab-bar/GenreHomeSubTabWrapper';

/** Entries of the store home's three header bars. */
export interface HeaderEntries {
  genreList: readonly Entry[];
  currentGenre: Entry;
  /** The tab bar is hidden if a genre has only one tab. */
  tabs: readonly Entry[];
  currentTab: Entry;
  subTabs: readonly SubTab[];
  selectedSubTab: SubTab;
  cartItemCount: number;
}

export interface HeaderHandlers {
  onPressCart(): void;
  onPressCategoryListButton(): void;
  onPressFreeChargingStation(): void;
  onPressGenre(genre: Entry): void;
  onPressTab(tab: Entry, index: number): void;
}

interface Props extends HeaderEntries, HeaderHandlers {
  /** Opacity of the header, from 0 over a cover to 1. */
  headerProgress: SharedValue<number>;
  /** Index of the selected sub-tab, fractional during a swipe. */
  swipePosition: SharedValue<number>;
  onPressSubTab(index: number): void;
}

/** Header of the store home. It stays in place; only its colours follow the page below. */
export const GenreHomeSwipeTab = memo(function GenreHomeSwipeTab({
  cartItemCount,
  currentGenre,
  currentTab,
  genreList,
  headerProgress,
  onPressCart,
  onPressCategoryListButton,
  onPressFreeChargingStation,
  onPressGenre,
  onPressSubTab,
  onPressTab,
  selectedSubTab,
  subTabs,
  swipePosition,
  tabs,
}: Props) {
  const { top } = useSafeAreaInsets();
  const hasTabBar = tabs.length > 1;
  const height = top + getHeaderDepth(hasTabBar);

  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const white = useThemeColor(VizeDezoz.white);
  const grey = useThemeColor(VizeDezoz.grey200);
  const background = useAnimatedStyle(() => ({ opacity: headerProgress.get() }));
  const divider = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(headerProgress.get(), [0, 1], [white, grey]),
    opacity: 0.12 + 0.88 * headerProgress.get(),
  }));

  return (
    <Animated.View testID="genreHomeHeader" style={[styles.frame, { height, paddingTop: top }]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, background]} />
      <GenreHomeGenreWrapper
        cartItemCount={cartItemCount}
        currentGenre={currentGenre}
        genreList={genreList}
        headerProgress={headerProgress}
        onPressCart={onPressCart}
        onPressFreeChargingStation={onPressFreeChargingStation}
        onPressGenre={onPressGenre}
      />
      <Animated.View style={[styles.divider, divider]} />
      {hasTabBar && (
        <GenreHomeTabWrapper
          currentTab={currentTab}
          headerProgress={headerProgress}
          tabs={tabs}
          onPressCategoryListButton={onPressCategoryListButton}
          onPressTab={onPressTab}
        />
      )}
      <GenreHomeSubTabWrapper
        key={`${currentTab.id}-${subTabs.length}`}
        headerProgress={headerProgress}
        selectedSubTab={selectedSubTab}
        subTabs={subTabs}
        swipePosition={swipePosition}
        onPressCategoryListButton={hasTabBar ? undefined : onPressCategoryListButton}
        onPressSubTab={onPressSubTab}
      />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: Position.GenrehomeNavigationBar,
    // Invisible. On Android, the page's gestures would take drags through a header without any colour.
    backgroundColor: 'rgba(0, 0, 0, 0.004)',
  },
  divider: { height: HAIRLINE },
});
