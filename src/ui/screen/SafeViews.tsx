/*
 * Builds views that add the window's insets to the caller's own padding. One factory makes all
 * three, which differ in their name and list of edges; each flattens its style and then writes out
 * four paddings.
 */
import { StyleSheet, View, type DimensionValue, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props extends ViewProps {
  themeColor: ThemeColorPair;
}

type Edge = 'top' | 'bottom' | 'left' | 'right';

/**
 * Percentages, `auto` and a missing value count as 0, since they cannot be added to points.
 */
const points = (padding: unknown): number => (typeof padding === 'number' ? padding : 0);

/** Creates a view that keeps the given edges clear of the display's notch, corners and system bars. */
function safeView(name: string, edges: Edge[]) {
  const SafeView = withMemoRef<View, Props>(function SafeView({ themeColor, style, ...props }, ref) {
    const backgroundColor = useThemeColor(themeColor);
    const insets = useSafeAreaInsets();
    const own = StyleSheet.flatten([{ backgroundColor }, style]);
    // With an inset of 44 and an own padding of 12, a listed edge gets 56 and an unlisted one 12.
    const padding = (edge: Edge, ownPadding?: DimensionValue) => (edges.includes(edge) ? insets[edge] : 0) + points(ownPadding);
    return (
      <View
        {...props}
        ref={ref}
        style={{
          ...own,
          paddingTop: padding('top', own.paddingTop),
          paddingBottom: padding('bottom', own.paddingBottom),
          paddingLeft: padding('left', own.paddingLeft),
          paddingRight: padding('right', own.paddingRight),
        }}
      />
    );
  });
  // The inner function has the same name for each view, so this tells them apart; the test titles
  // print it.
  SafeView.displayName = name;
  return SafeView;
}

export const LandscapeSafeView = safeView('LandscapeSafeView', ['left', 'right']);
export const PortraitSafeView = safeView('PortraitSafeView', ['top', 'bottom']);
export const TopSafeView = safeView('TopSafeView', ['top']);
