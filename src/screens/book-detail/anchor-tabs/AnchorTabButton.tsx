/*
 * Draws one tab as a pressable title above a line. It keeps no state: the caller passes in the
 * focus and the press handler, and the focus alone decides the colour of the line, the colour and
 * weight of the title, and what accessibility tools are told.
 */
import { StyleSheet } from 'react-native';
import { ANCHOR_TAB_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  isFocused: boolean;
  title: string;
  onPress(): void;
}

export function AnchorTabButton({ isFocused, title, onPress }: Props) {
  // An unfocused tab gets a transparent line instead of none, so the border keeps its 2 units of
  // height and the title stays put when the focus moves.
  const lineColor = useThemeColor(isFocused ? VizeDezoz.fillPrimary : VizeDezoz.transparent);
  return (
    <Pressable accessibilityRole="tab" aria-selected={isFocused} style={[styles.tab, { borderBottomColor: lineColor }]} onPress={onPress}>
      <ThemedText
        themeColor={isFocused ? VizeDezoz.fillPrimary : VizeDezoz.grey500}
        style={[styles.title, { fontWeight: isFocused ? FontWeight.Bold : FontWeight.Medium }]}
      >
        {title}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, height: ANCHOR_TAB_HEIGHT, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2 },
  title: { fontSize: 15, lineHeight: 18 },
});
