/*
 * Draws a button of fixed size with rounded ends, either filled with the call-to-action colour or
 * outlined in grey.
 */
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  isFilled?: boolean;
  text: string;
  onPress(): void;
}

export function PillButton({ isFilled = false, onPress, text }: Props) {
  // Both colours are read whichever is used, because hooks must run in the same order on each
  // render.
  const outline = useThemeColor(VizeDezoz.grey400);
  const filling = useThemeColor(VizeDezoz.fillCta);
  // A filled button keeps its border, in the colour of the filling, so that both kinds share one
  // set of measurements and the grey outline doesn't show around it.
  const colours = isFilled ? { backgroundColor: filling, borderColor: filling } : { borderColor: outline };
  return (
    <Pressable hitSlop={HIT_SLOP} style={[styles.button, colours]} onPress={() => onPress()}>
      <ThemedText themeColor={isFilled ? VizeDezoz.bgBase : VizeDezoz.fillPrimary} style={styles.text}>
        {text}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 130, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, borderWidth: 1 },
  text: { fontSize: 14, fontWeight: FontWeight.SemiBold, lineHeight: 17 },
});
