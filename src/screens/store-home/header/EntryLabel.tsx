import { memo } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { buildFontStyle, FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { AnimatedText } from './AnimatedText';
import type { Entry } from './GenreHomeSwipeTab';

interface Props {
  entry: Entry;
  headerProgress: SharedValue<number>;
  index: number;
  isCurrent: boolean;
  textStyle: TextStyle;
  onLabelLayout(title: string, width: number): void;
  onPress(entry: Entry, index: number): void;
}

/** A genre or a tab. Even the current one takes presses: another may have been chosen that isn't drawn yet. */
export const EntryLabel = memo(function EntryLabel({ entry, headerProgress, index, isCurrent, onLabelLayout, onPress, textStyle }: Props) {
  const { title } = entry;
  const white = useThemeColor(VizeDezoz.white);
  const plain = useThemeColor(VizeDezoz.fillPrimary);
  const blue = useThemeColor(VizeDezoz.blue);
  const plainLook = useAnimatedStyle(() => ({
    color: interpolateColor(headerProgress.get(), [0, 1], [white, plain]),
    opacity: 0.5 + 0.5 * headerProgress.get(),
  }));
  const currentLook = useAnimatedStyle(() => ({ color: interpolateColor(headerProgress.get(), [0, 1], [white, blue]) }));
  const font = buildFontStyle(textStyle);

  return (
    <Pressable accessibilityRole="tab" aria-selected={isCurrent} onPress={() => onPress(entry, index)}>
      {/* Hidden below the bold text, where two weights would fray; not by the look, which follows a frame later. */}
      <View aria-hidden style={[styles.below, { opacity: isCurrent ? 0 : 1 }]}>
        <AnimatedText style={[font, plainLook]}>{title}</AnimatedText>
      </View>
      {/* The bold text gives every label its size, so that none moves when the selection does. */}
      <AnimatedText
        style={[font, styles.current, { opacity: isCurrent ? 1 : 0 }, currentLook]}
        onLayout={({ nativeEvent }) => onLabelLayout(title, nativeEvent.layout.width)}
      >
        {title}
      </AnimatedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  below: { position: 'absolute' },
  current: { fontWeight: FontWeight.Bold },
});
