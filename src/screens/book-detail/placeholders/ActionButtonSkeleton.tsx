/*
 * Draws a blue rounded bar with a white spinner, which ActionButtonChildren shows while it has no
 * buttons. The caller's style goes to the outer view, so its margins and flex place the bar, which
 * fills that width at the given height.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CONTENTS_HOME_ACTION_BUTTON_HEIGHT } from '#/ui/layout/sizes';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

export function ActionButtonSkeleton({
  height = CONTENTS_HOME_ACTION_BUTTON_HEIGHT,
  style,
}: {
  height?: number;
  style?: StyleProp<ViewStyle>;
}) {
  const color = useThemeColor(VizeDezoz.white);
  return (
    <View style={style}>
      <ThemedView themeColor={VizeDezoz.blue} style={[styles.bar, { height }]}>
        <Spinner color={color} />
      </ThemedView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', borderRadius: 6, justifyContent: 'center' },
});
