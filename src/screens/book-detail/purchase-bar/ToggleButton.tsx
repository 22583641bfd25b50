/*
 * Draws an icon above a label and colours both by whether the toggle is active. It keeps no state:
 * a press calls the handler, and the look changes when the parent passes a new isActive.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { ImageAsset } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

export interface ToggleProps {
  isActive?: boolean;
  disabled?: boolean;
  /**
   * Takes no arguments; the button wraps the call so that the press event isn't passed on.
   */
  onPress(): void;
}

interface Props extends ToggleProps {
  icons: { on: ImageAsset; off: ImageAsset };
  label: string;
  /** Centres the label under an icon that isn't centred itself. */
  labelIndent?: number;
}

/**
 * Being disabled blocks presses but doesn't change the colours, which depend on isActive alone.
 */
export function ToggleButton({ disabled = false, icons, isActive = false, label, labelIndent = 0, onPress }: Props) {
  const themeColor = isActive ? VizeDezoz.blue : VizeDezoz.fillPrimary;
  return (
    <Pressable accessibilityRole="button" aria-selected={isActive} disabled={disabled} style={styles.button} onPress={() => onPress()}>
      <ThemedImage asset={isActive ? icons.on : icons.off} themeColor={themeColor} />
      <ThemedText themeColor={themeColor} style={[styles.label, { marginLeft: labelIndent }]}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 56, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 4, fontSize: 12.5, fontWeight: FontWeight.SemiBold, lineHeight: 15, textAlign: 'center' },
});
