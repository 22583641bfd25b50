/*
 * Draws a centred row with the count text and an arrow, all of it one press target. The caller
 * formats the text, unit included, and decides what a press opens.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  totalCountUnitText: string;
  onPress(): void;
}

/** Shows the total count of a list and opens the full list. */
export const ProductLoadMoreButton = memo(function ProductLoadMoreButton({ totalCountUnitText, onPress }: Props) {
  // The arrow function drops the press event, so `onPress` is called without arguments, as its
  // type promises. The hit slop lets presses just outside the row count too.
  return (
    <Pressable hitSlop={HIT_SLOP} onPress={() => onPress()}>
      <View style={styles.row}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          {totalCountUnitText}
        </ThemedText>
        <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.fillPrimary} />
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 50 },
  text: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 18 },
});
