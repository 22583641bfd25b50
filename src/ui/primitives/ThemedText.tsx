/*
 * Draws text in a theme colour over shared font defaults; whatever the caller's style sets wins
 * over both.
 */
import { useMemo } from 'react';
import { StyleSheet, type TextProps, type Text as ToolkitText } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { buildFontStyle } from './font-style';
import { Text } from './Text';
import { withMemoRef } from './withMemoRef';

interface Props extends TextProps {
  themeColor: ThemeColorPair;
}

export const ThemedText = withMemoRef<ToolkitText, Props>(function ThemedText({ themeColor, style, ...props }, ref) {
  const color = useThemeColor(themeColor);
  // Flattened first, because buildFontStyle reads `fontSize` from a plain object. A style built
  // anew on each render is computed anew too.
  const textStyle = useMemo(() => buildFontStyle(StyleSheet.flatten([{ color }, style])), [color, style]);
  return <Text {...props} ref={ref} style={textStyle} />;
});
