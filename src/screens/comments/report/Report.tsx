/*
 * Lists the report reasons as radio buttons with one preselected. The choice is local state, and
 * an effect passes it to the parent, which thus has a reason even if the user touches nothing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReportReason } from '#/api/comment-records';
import { useStableCallback } from '#/hooks/useStableCallback';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { Radio } from '#/ui/primitives/Radio';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { ReportReasonText } from '../state/texts';

/** Content of the report modal. Calls `onSelectReason` on mount and at each new choice. */
export function Report({ onSelectReason }: { onSelectReason: (reason: ReportReason) => void }) {
  const [choice, setChoice] = useState<ReportReason>(ReportReason.Vulgarism);
  // Has a stable identity, so a parent that passes a new function on each render does not make the
  // effect run again. Only a changed choice does.
  const tell = useStableCallback(onSelectReason);
  useEffect(() => tell(choice), [choice, tell]);
  return (
    <View accessibilityRole="radiogroup" style={styles.reasons}>
      {Object.values(ReportReason).map(reason => {
        // Shared by the row and its radio. If one press reached both, the second call would set
        // the same value and change nothing.
        const choose = () => setChoice(reason);
        const text = ReportReasonText[reason];
        // The row makes the text pressable too. It is kept out of the accessibility tree and the
        // tab order, so each reason is offered there once, by its radio, which carries the text as
        // its label.
        return (
          <Pressable
            key={reason}
            accessible={false}
            accessibilityRole="none"
            tabIndex={-1}
            hitSlop={HIT_SLOP}
            pressEventThrottle={0}
            style={styles.reason}
            onPress={choose}
          >
            <Radio accessibilityLabel={text} value={reason === choice} style={styles.radio} onValueChange={choose} />
            <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
              {text}
            </ThemedText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  reasons: { width: '100%' },
  reason: { alignItems: 'center', flexDirection: 'row', marginBottom: 10 },
  radio: { marginRight: 8 },
  text: { flexShrink: 1, fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 20 },
});
