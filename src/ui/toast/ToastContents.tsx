/*
 * Draws the box of a toast: a text, optionally with an icon to its right, inside one pressable
 * area announced as an alert. It holds no state, and showing, timing and hiding are left to
 * whoever renders it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isIos } from '#/bridges/platform';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /**
   * A string gets the toast's own label style. Any other node is drawn as it is and must bring its
   * own.
   */
  text?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Its margin of 16 replaces the text's right padding, so the gap isn't doubled.
   */
  icon?: ReactNode;
  onPressToast: () => void;
}

export function ToastContents({ text, style, icon, onPressToast }: Props) {
  return (
    <Pressable accessibilityRole="alert" hitSlop={HIT_SLOP} onPress={onPressToast}>
      <ThemedView themeColor={VizeDezoz.fillPrimary} style={[styles.box, style]}>
        <View style={[styles.text, icon ? { paddingRight: 0 } : undefined]}>
          {typeof text === 'string' ? (
            <ThemedText themeColor={VizeDezoz.fillQuinary} style={styles.label}>
              {text}
            </ThemedText>
          ) : (
            text
          )}
        </View>
        {icon ? <View style={styles.icon}>{icon}</View> : null}
      </ThemedView>
    </Pressable>
  );
}

/**
 * One line of text makes 13 + 18 + 13 = 44 on iOS, just the minimum height, and 45 elsewhere.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', width: '100%', alignItems: 'center', justifyContent: 'center', borderRadius: 6, zIndex: Position.Toast },
  text: {
    flex: 1,
    minHeight: 44,
    paddingTop: 13,
    paddingBottom: isIos() ? 13 : 14,
    paddingHorizontal: 16,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  label: { fontSize: 13, fontWeight: FontWeight.Medium, lineHeight: 18 },
  icon: { marginHorizontal: 16 },
});
