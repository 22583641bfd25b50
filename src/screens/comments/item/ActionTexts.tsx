/*
 * Lays out a row of pressable texts from a list of label and handler pairs. It knows nothing of
 * what the actions do; the caller decides which ones exist and in what order.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dot } from '#/ui/primitives/Dot';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';

export interface TextAction {
  /**
   * Also serves as the React key, so two actions in one list must not share a text.
   */
  text: string;
  onPress: () => void;
}

/** The actions on a comment or reply, after a short line and separated by dots. */
export function ActionTexts({ actions }: { actions: readonly TextAction[] }) {
  // Without this, an empty list would still leave the vertical line standing alone. A dot precedes
  // each action but the first, so three actions get two dots.
  if (!actions.length) return null;
  return (
    <View style={styles.actions}>
      <VerticalLine themeColor={VizeDezoz.grey300} style={styles.line} />
      {actions.map(({ text, onPress }, index) => (
        <Fragment key={text}>
          {index > 0 && <Dot themeColor={VizeDezoz.grey500} style={styles.dot} />}
          <Pressable hitSlop={HIT_SLOP} onPress={onPress}>
            <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
              {text}
            </ThemedText>
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { alignItems: 'center', flexDirection: 'row' },
  line: { height: 8, marginHorizontal: 6 },
  dot: { marginHorizontal: 5 },
  text: { fontSize: 12, lineHeight: 16 },
});
