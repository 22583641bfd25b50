/*
 * Darkens the top of the header with a gradient that follows listScrollAnimation while the list is
 * pulled down. It ignores touches, so that the pager and cover beneath it still receive them.
 */
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { useHeaderImageGradient, useHeaderStyle } from './header-motion';

export function HeaderShade({ listScrollAnimation }: { listScrollAnimation: SharedValue<number> }) {
  const style = useHeaderStyle(listScrollAnimation);
  const colors = useHeaderImageGradient();
  return (
    <Animated.View pointerEvents="none" style={style}>
      <LinearGradient colors={colors} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}
