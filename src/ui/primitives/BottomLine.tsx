/*
 * Draws a line across the full width of its parent, 1 point high by default. `style` is applied
 * last, so it can change both measures.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { ThemedView } from './ThemedView';

interface Props {
  height?: number;
  style?: StyleProp<ViewStyle>;
  themeColor: ThemeColorPair;
}

export const BottomLine = memo(function BottomLine({ height = 1, style, themeColor }: Props) {
  return <ThemedView testID="bottomLine" themeColor={themeColor} style={[{ width: '100%', height }, style]} />;
});
