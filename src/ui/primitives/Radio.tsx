import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { Pressable } from './Pressable';
import { ThemedView } from './ThemedView';
import { HIT_SLOP } from './touch-slop';

interface Props {
  value: boolean;
  /** Called on each press. The caller sets the new value. */
  onValueChange: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  /** Style of the box around the radio button. */
  style?: StyleProp<ViewStyle>;
}

export function Radio({ value, onValueChange, disabled, accessibilityLabel, style }: Props) {
  const borderColor = useThemeColor(VizeDezoz.grey400);
  return (
    <View style={style}>
      <Pressable
        accessibilityRole="radio"
        accessibilityLabel={accessibilityLabel}
        aria-checked={value}
        disabled={disabled}
        hitSlop={HIT_SLOP}
        pressEventThrottle={0}
        onPress={onValueChange}
      >
        <ThemedView
          themeColor={value ? VizeDezoz.blue : VizeDezoz.bgElevated}
          style={[styles.circle, !value && { borderColor, borderWidth: 1 }]}
        >
          {value && <ThemedView themeColor={VizeDezoz.white} style={styles.dot} />}
        </ThemedView>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', borderRadius: 11, height: 22, justifyContent: 'center', width: 22 },
  dot: { borderRadius: 5, height: 10, width: 10 },
});
