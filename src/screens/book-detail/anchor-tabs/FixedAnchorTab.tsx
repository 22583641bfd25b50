/*
 * Lays a copy of the tab bar over the page and shows it from a certain scroll offset onwards. The
 * offset is read inside an animated style, so scrolling switches the copy on and off without a
 * React render.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { AnchorTab } from './AnchorTab';

interface Props extends ComponentProps<typeof AnchorTab> {
  headerHeight: number;
  /** Offset of the list that holds the page's parts. */
  listScrollAnimation: SharedValue<number>;
}

/** Replaces the tabs in the list when they would scroll under the navigation bar. */
export function FixedAnchorTab({ headerHeight, listScrollAnimation, ...bar }: Props) {
  const { top } = useSafeAreaInsets();
  const isSplit = useIsSplitLayout();
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const covered = NAVBAR_HEIGHT + top;
  // With a header of 400 and a covered height of 100, the copy appears at offset 300. In the split
  // layout it is there from offset 0.
  const start = isSplit ? 0 : headerHeight - covered;
  // A header height of 0 keeps the copy hidden; otherwise `start` would be negative and the copy
  // would show before any scrolling.
  const visibility = useAnimatedStyle(() => ({
    display: headerHeight > 0 && listScrollAnimation.get() >= start ? 'flex' : 'none',
  }));
  return (
    <Animated.View
      testID="fixedAnchorTab"
      style={[styles.place, isSplit ? { top: 0, paddingTop: top, backgroundColor } : { top: covered }, visibility]}
    >
      <AnchorTab {...bar} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: '100%', zIndex: Position.NavigationBar },
});
