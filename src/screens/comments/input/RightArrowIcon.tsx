/*
 * Draws a small right-pointing chevron in a theme colour, hidden from screen readers as mere
 * decoration.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import type { ThemeColorPair } from '#/ui/theme/colours';

/**
 * Stretches to the size of its box, since the aspect ratio is not preserved.
 */
const RightArrow = ({ color = '#141414' }: { color?: string }) => (
  <Svg width="100%" height="100%" viewBox="0 0 10 10" preserveAspectRatio="none">
    <Path d="M3.5 1.5L7 5L3.5 8.5" fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.2} />
  </Svg>
);

interface Props {
  themeColor: ThemeColorPair;
  style?: StyleProp<ViewStyle>;
}

/**
 * A passed style replaces the default one instead of merging with it, so its margins are lost too.
 */
export const RightArrowIcon = ({ themeColor, style = styles.icon }: Props) => (
  <ThemedIcon accessible={false} width={8} height={12} themeColor={themeColor} style={style}>
    <RightArrow />
  </ThemedIcon>
);

const styles = StyleSheet.create({
  icon: { marginBottom: -2, marginLeft: 2, marginRight: 8 },
});
