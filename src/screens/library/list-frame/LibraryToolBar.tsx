/*
 * Draws the bar that floats over a library list and moves it by a shared value. The animated style
 * follows that value without a React render, so the bar can move while the list scrolls.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { FILTER_TAB_HEIGHT } from '../filter/FilterTab';

/** Tool bar over the top of a library list. To hide, it slides behind the filter strip. */
export function LibraryToolBar({ children, toolBarOffset }: PropsWithChildren<{ toolBarOffset: SharedValue<number> }>) {
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  // Only positive offsets move the bar: Shown and Reset both give 0, and Hidden lifts it by its
  // full height.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: -Math.max(0, toolBarOffset.get()) }] }));
  return <Animated.View style={[styles.bar, { backgroundColor }, slide]}>{children}</Animated.View>;
}

/**
 * `zIndex` keeps the bar above the list, which is rendered after it.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: FILTER_TAB_HEIGHT,
    left: 0,
    right: 0,
    height: TOOLBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
});
