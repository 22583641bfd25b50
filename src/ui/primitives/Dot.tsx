import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { ThemedView } from './ThemedView';

interface Props {
  themeColor: ThemeColorPair;
  style?: StyleProp<ViewStyle>;
}

/** A dot between two texts. `style` sets its distance to them. */
export const Dot = memo(function Dot({ themeColor, style }: Props) {
  return <ThemedView themeColor={themeColor} style={[{ width: 2, height: 2, borderRadius: 1 }, style]} />;
});
