import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colorToRgba } from '#/base/colour';
import { Pressable } from '#/ui/primitives/Pressable';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { BACKGROUND_OPACITY } from './sheet-size';

interface Props {
  opacity: SharedValue<number>;
  onPress: () => void;
  /** Called by VoiceOver, whose simulated press would hit the sheet in the middle of the window. */
  onClose: () => void;
}

/** Dims the screen behind a sheet, and takes presses even when transparent. */
export function BottomSheetBackdrop({ opacity, onClose, onPress }: Props) {
  const backgroundColor = colorToRgba(useThemeColor(VizeDezoz.black), BACKGROUND_OPACITY);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Pressable accessibilityLabel="닫기" hitSlop={HIT_SLOP} style={StyleSheet.absoluteFill} onAccessibilityTap={onClose} onPress={onPress}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor }, fade]} />
    </Pressable>
  );
}
