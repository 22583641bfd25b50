import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';

/** How far the bar's background reaches above it, over a list that is pulled down. */
const OVERHANG = 100;

export const NavigationBarWrapper = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <LandscapeSafeView themeColor={VizeDezoz.bgBase} style={[styles.bar, style]}>
    <View style={styles.strip}>{children}</View>
  </LandscapeSafeView>
);

const styles = StyleSheet.create({
  bar: { height: NAVBAR_HEIGHT + OVERHANG, justifyContent: 'flex-end', marginTop: -OVERHANG, zIndex: Position.NavigationBar },
  strip: { alignItems: 'center', flexDirection: 'row', height: NAVBAR_HEIGHT, width: '100%', zIndex: Position.NavigationBar },
});
