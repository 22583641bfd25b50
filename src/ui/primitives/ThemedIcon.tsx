import { Children, cloneElement, isValidElement, type ReactElement } from 'react';
import { View, type ColorValue, type ViewProps } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { withMemoRef } from './withMemoRef';

interface Props extends ViewProps {
  width: number;
  height: number;
  themeColor: ThemeColorPair;
}

/** Passes the theme colour to vector icons, whose shapes use it as `currentColor`. */
export const ThemedIcon = withMemoRef<View, Props>(function ThemedIcon({ width, height, themeColor, style, children, ...props }, ref) {
  const color = useThemeColor(themeColor);
  return (
    <View accessible {...props} ref={ref} style={[{ width, height }, style]}>
      {Children.map(children, child =>
        isValidElement(child) ? cloneElement(child as ReactElement<{ color?: ColorValue }>, { color }) : null,
      )}
    </View>
  );
});
