import type { StyleProp, TextStyle } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  text: string;
  isActive: boolean;
  onPress: () => void;
  style?: StyleProp<TextStyle>;
}

/** One sort order in the navigation bar. */
export const CommentHeaderText = ({ text, isActive, onPress, style }: Props) => (
  <Pressable aria-selected={isActive} hitSlop={HIT_SLOP} onPress={onPress}>
    <ThemedText
      themeColor={isActive ? VizeDezoz.fillPrimary : VizeDezoz.grey500}
      style={[{ fontSize: 14, fontWeight: isActive ? FontWeight.Medium : FontWeight.Regular, lineHeight: 16 }, style]}
    >
      {text}
    </ThemedText>
  </Pressable>
);
