/*
 * Draws one tab: an icon, a label and an optional dot, inside a pressable cell. The outer
 * component handles the press and the inner one the looks, which depend on its three props and the
 * tab's entry in `TAB_ENTRIES`.
 */
import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import type { TabBarRouteName } from '#/base/route-names';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { TAB_ENTRIES } from './tab-entries';

interface TabItemProps {
  tab: TabBarRouteName;
  isFocused: boolean;
  hasDot: boolean;
}

interface TabBarItemProps extends TabItemProps {
  onPress: (tab: TabBarRouteName, isFocused: boolean) => void;
}

/**
 * The memo compares props by identity, so `onPress` must be the same function between renders, or
 * each item would render whenever the bar does.
 */
export const TabBarItem = memo(function TabBarItem({ onPress, ...item }: TabBarItemProps) {
  return (
    <Pressable role="tab" aria-selected={item.isFocused} onPress={() => onPress(item.tab, item.isFocused)} style={styles.cell}>
      <TabItem {...item} />
    </Pressable>
  );
});

/**
 * The `on` picture takes its place in the column above the label, while the `off` picture is laid
 * over it. Swapping their opacities therefore never moves the label. The dot comes last, so that
 * it lies above both.
 */
function TabItem({ tab, isFocused, hasDot }: TabItemProps) {
  const { label, on, off } = TAB_ENTRIES[tab];
  const themeColor = isFocused ? VizeDezoz.fillPrimary : VizeDezoz.fillSecondary;
  // Both pictures stay mounted, so that a change of tab never flickers.
  return (
    <>
      <ThemedImage asset={on} themeColor={themeColor} style={{ opacity: isFocused ? 1 : 0 }} />
      <ThemedText testID={`${tab.toLowerCase()}TabBarText`} themeColor={themeColor} style={styles.label}>
        {label}
      </ThemedText>
      <View style={styles.overlay}>
        <ThemedImage asset={off} themeColor={themeColor} style={{ opacity: isFocused ? 0 : 1 }} />
      </View>
      {hasDot && <ThemedView testID="notificationDot" themeColor={VizeDezoz.red} style={styles.dot} />}
    </>
  );
}

/**
 * Rounded to whole device pixels: at a density of 3, 7.5 is 22.5 pixels, which becomes 23, or
 * about 7.67. The overlay and the dot share it, so they stay aligned.
 */
const TOP = PixelRatio.roundToNearestPixel(7.5);
const DOT_SIZE = 4;
const ICON_SIZE = 24;

/**
 * The dot's left edge lies (24 - 4) / 2 = 10 right of the cell's middle, so it spans 10 to 14 and
 * straddles the icon's edge at 12.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, height: TAB_BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: { width: '100%', marginTop: 4, fontSize: 10, lineHeight: 12, fontWeight: FontWeight.Medium, textAlign: 'center' },
  overlay: { position: 'absolute', top: TOP, left: 0, right: 0, alignItems: 'center' },
  dot: {
    position: 'absolute',
    top: TOP,
    left: '50%',
    marginLeft: (ICON_SIZE - DOT_SIZE) / 2,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
  },
});
