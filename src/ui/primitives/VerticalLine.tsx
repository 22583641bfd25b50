/*
 * Draws a themed view 1 point wide by default and as high as its parent, which therefore needs a
 * height; `style` can override both.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { ThemedView } from './ThemedView';

interface Props {
  width?: number;
  style?: StyleProp<ViewStyle>;
  themeColor: ThemeColorPair;
}

export const VerticalLine = memo(function VerticalLine({ width = 1, style, themeColor }: Props) {
  return <ThemedView testID="verticalLine" themeColor={themeColor} style={[{ width, height: '100%' }, style]} />;
});
