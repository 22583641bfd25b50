/*
 * Gives the cards of the review section their common border, background and press handling. The
 * caller supplies the content and may override the look.
 */
import type { PropsWithChildren } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Pressable } from '#/ui/primitives/Pressable';
import { PressableBackground } from '#/ui/primitives/PressableBackground';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  /**
   * Set this if the children have buttons of their own, which must not lie inside another button.
   */
  hasButtons?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: PressableProps['onPress'];
}

export function ReviewCard({ children, hasButtons = false, style, onPress }: PropsWithChildren<Props>) {
  // `style` comes after these colours and the card's own style, so the caller's values win.
  const colours = { borderColor: useThemeColor(VizeDezoz.grey300), backgroundColor: useThemeColor(VizeDezoz.bgReview) };
  const Area = hasButtons ? PressableBackground : Pressable;
  return (
    <Area style={[styles.card, colours, style]} onPress={onPress}>
      {children}
    </Area>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: 6, borderWidth: HAIRLINE } });
