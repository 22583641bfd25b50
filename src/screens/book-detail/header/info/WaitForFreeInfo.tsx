/*
 * Shows the time left until a free ticket as text over a thin progress bar, both within one
 * button.
 */
import { StyleSheet, View } from 'react-native';
import type { WaitForFree } from '#/models/book/magic-book';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * `progress` is a fraction, not a percentage: 0.25 becomes a width of `25%`, and 1 fills the
 * track.
 */
interface Props extends Pick<WaitForFree, 'progress' | 'remainingTimeText'> {
  onPress(): void;
}

export const WaitForFreeInfo = ({ onPress, progress, remainingTimeText }: Props) => (
  <Pressable hitSlop={useHitSlop(4, 4)} style={styles.column} onPress={() => onPress()}>
    <View style={styles.line}>
      <ThemedText themeColor={VizeDezoz.blue} style={styles.text}>
        {remainingTimeText}
      </ThemedText>
      <ThemedImage asset={Images.iconToloma} themeColor={VizeDezoz.blue} />
    </View>
    <ThemedView themeColor={VizeDezoz.grey200} style={styles.track}>
      <ThemedView testID="waitForFreeProgress" themeColor={VizeDezoz.blue} style={[styles.progress, { width: `${progress * 100}%` }]} />
    </ThemedView>
  </Pressable>
);

/**
 * `marginLeft: 'auto'` takes up the free space of the surrounding row and so pushes this column to
 * its right end, away from the other buttons. The track hides what overflows it, which gives the
 * square bar the track's rounded ends and clips a width above 100%.
 */
const styles = StyleSheet.create({
  column: { width: 104, marginLeft: 'auto' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, marginBottom: 6 },
  text: { fontSize: 12, fontWeight: FontWeight.SemiBold, lineHeight: 15 },
  track: { height: 3, borderRadius: 2, overflow: 'hidden' },
  progress: { height: '100%' },
});
