import { memo } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { buildFontStyle, FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { AnimatedText } from './AnimatedText';

/** A genre, or a tab of a genre. */
export interface Entry {
  id: string | number;
  title: string;
}

interface Props {
  entry: Entry;
  headerProgress: SharedValue<number>;
  index: number;
  isCurrent: boolean;
  textStyle: TextStyle;
  onLabelLayout(title: string, width: number): void;
  onPress(entry: Entry, index: number): void;
}

/** Label of a genre or tab. Even the current one can be pressed, since a newly chosen one may not have rendered yet. */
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
      {/* Hides the plain text, which would fray the edges of the bold one. An animated style would do so one frame late. */}
      <View aria-hidden style={[styles.below, { opacity: isCurrent ? 0 : 1 }]}>
        <AnimatedText style={[font, plainLook]}>{title}</AnimatedText>
      </View>
      {/* The bold text sets every label's size, so that labels don't move when the selection changes. */}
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
