/*
 * Shows the number of titles and the name of the sort order as one pressable row. The count and
 * the press handler come from the caller, but the order is read from the InterestContents slice,
 * so the label follows a choice made in the order sheet without a prop for it.
 */
import { StyleSheet, View } from 'react-native';
import { ORDER_FILTER_ITEMS } from '#/models/library/followed-titles/orders';
import { useQuerySelector } from '#/store/useQuerySelector';
import { Images } from '#/ui/images';
import { Dot } from '#/ui/primitives/Dot';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

export function OrderButton({ itemCount, onPress }: { itemCount: number; onPress: () => void }) {
  const [orderFilter] = useQuerySelector('InterestContents', ({ orderFilter }) => orderFilter);
  // The hit slop in the JSX below comes from a hook, so no conditional return may be put above
  // this line.
  return (
    <Pressable accessibilityHint="정렬 바꾸기" hitSlop={useHitSlop(12, 16)} style={styles.button} onPress={onPress}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
        {itemCount}개 작품
      </ThemedText>
      <Dot themeColor={VizeDezoz.fillSecondary} style={styles.dot} />
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
        {ORDER_FILTER_ITEMS[orderFilter]}
      </ThemedText>
      <View style={styles.arrow}>
        <ThemedImage asset={Images.iconArrowDownRegular9} themeColor={VizeDezoz.fillSecondary} />
      </View>
    </Pressable>
  );
}

/**
 * Items are centred, so the bottom margin of 2 lifts the arrow by 1.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 14, lineHeight: 17 },
  dot: { marginHorizontal: 4 },
  arrow: { marginLeft: 3, marginBottom: 2 },
});
