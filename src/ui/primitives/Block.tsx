/*
 * Draws a rounded box in a theme colour. Only the height is required, and `style` is applied last,
 * so it overrides the values from the other props.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';
import { ThemedView } from './ThemedView';

interface Props {
  width?: ViewStyle['width'];
  height: number;
  /**
   * Becomes the bottom margin, so stacked blocks need no wrapper for their spacing.
   */
  below?: number;
  radius?: number;
  themeColor?: ThemeColorPair;
  style?: StyleProp<ViewStyle>;
}

/** Placeholder for a picture or a line of text. */
export const Block = memo(function Block({ below, height, radius = 4, style, themeColor = VizeDezoz.grey080, width }: Props) {
  return <ThemedView themeColor={themeColor} style={[{ borderRadius: radius, height, marginBottom: below, width }, style]} />;
});
