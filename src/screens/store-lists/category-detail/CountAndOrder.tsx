import { StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  count: number;
  order: string;
  onPressOrder: () => void;
}

/** Above a category's books: how many there are, and their order. */
export const CountAndOrder = ({ count, onPressOrder, order }: Props) => (
  <View style={styles.row}>
    <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.count}>
      {`${getNumberWithComma(count)}개 작품`}
    </ThemedText>
    <Pressable hitSlop={useHitSlop(12, 10)} style={styles.button} onPress={onPressOrder}>
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.order}>
        {order}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowDownRegular9} themeColor={VizeDezoz.fillPrimary} style={styles.arrow} />
    </Pressable>
  </View>
);

export const CountAndOrderSkeleton = () => (
  <View style={styles.row}>
    <Block height={20} width={74} />
    <Block height={20} width={55} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    marginTop: 10,
    marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  count: { fontSize: 14, lineHeight: 20, fontWeight: FontWeight.Regular },
  button: { flexDirection: 'row', alignItems: 'center' },
  order: { fontSize: 14, lineHeight: 17, fontWeight: FontWeight.Medium },
  arrow: { marginLeft: 3, marginBottom: 2 },
});
