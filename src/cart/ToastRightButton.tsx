/*
 * Draws the pressable blue text that `showToggleToast` places in a toast as its icon. The hit slop
 * lets presses slightly outside the small text count.
 */
import { StyleSheet } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

export function ToastRightButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" hitSlop={useHitSlop(14, 16)} onPress={onPress}>
      <ThemedText themeColor={VizeDezoz.blue} style={styles.text}>
        {text}
      </ThemedText>
    </Pressable>
  );
}

/**
 * The weight is chosen once, when the module loads, not at each render.
 */
const styles = StyleSheet.create({
  text: { fontSize: 13, fontWeight: isAndroid() ? FontWeight.Bold : FontWeight.SemiBold, lineHeight: 17 },
});
