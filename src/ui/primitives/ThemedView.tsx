/*
 * Draws a view with a theme colour as its background, which a `backgroundColor` in the caller's
 * style replaces.
 */
import { View, type ViewProps } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { withMemoRef } from './withMemoRef';

interface Props extends ViewProps {
  themeColor: ThemeColorPair;
}

export const ThemedView = withMemoRef<View, Props>(function ThemedView({ themeColor, style, ...props }, ref) {
  const backgroundColor = useThemeColor(themeColor);
  // Stands before the spread, so a caller's `testID` replaces it.
  return <View testID="themedView" {...props} ref={ref} style={[{ backgroundColor }, style]} />;
});
