import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { buildFontStyle, FontWeight } from '#/ui/primitives/font-style';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { AnimatedText } from '../AnimatedText';
import { BUBBLE_HEIGHT, SUBTAB_SEPARATOR } from './bubble';

interface Props {
  headerProgress: SharedValue<number>;
  index: number;
  /** For screen readers only; the look follows `swipePosition`. */
  isSelected: boolean;
  swipePosition: SharedValue<number>;
  title: string;
  /** Measured width of the text. It makes the label as wide as its bubble. */
  width?: number;
  onLabelLayout(title: string, width: number): void;
  onPressSubTab(index: number): void;
}

const hitSlop = { top: 10, bottom: 10 };

/** Label of a sub-tab. It fades to its selected look as the bubble arrives. */
export const SubTabLabel = memo(function SubTabLabel({
  headerProgress,
  index,
  isSelected,
  onLabelLayout,
  onPressSubTab,
  swipePosition,
  title,
  width,
}: Props) {
  const white = useThemeColor(VizeDezoz.white);
  const dark = useThemeColor(VizeDezoz.fillPrimary);
  const blue = useThemeColor(VizeDezoz.blue);

  const ground = useAnimatedStyle(() => ({ opacity: swipePosition.get() === index ? 1 : 0 }));
  const plain = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(index - swipePosition.get()), 1);
    const look = headerProgress.get();
    return {
      color: interpolateColor(distance, [0, 1], [dark, interpolateColor(look, [0, 1], [white, dark])]),
      opacity: distance * (0.5 + 0.5 * look),
    };
  });
  const selected = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(index - swipePosition.get()), 1);
    return { color: interpolateColor(distance, [0, 1], [white, dark]), opacity: 1 - distance };
  });

  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isSelected}
      hitSlop={hitSlop}
      style={[styles.button, width === undefined ? styles.unmeasured : { width: width + SUBTAB_SEPARATOR }]}
      onPress={() => onPressSubTab(index)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: blue }, ground]} />
      <AnimatedText aria-hidden style={[text, styles.plain, plain]}>
        {title}
      </AnimatedText>
      <AnimatedText
        style={[text, styles.selected, selected]}
        onLayout={({ nativeEvent }) => onLabelLayout(title, nativeEvent.layout.width)}
      >
        {title}
      </AnimatedText>
    </Pressable>
  );
});

const text = buildFontStyle({ fontSize: 14, lineHeight: 17 });

const styles = StyleSheet.create({
  button: { height: BUBBLE_HEIGHT, borderRadius: BUBBLE_HEIGHT, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  unmeasured: { paddingHorizontal: SUBTAB_SEPARATOR / 2 },
  plain: { position: 'absolute', fontWeight: FontWeight.SemiBold },
  selected: { fontWeight: FontWeight.Bold, textAlign: 'center' },
});
