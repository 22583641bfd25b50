/*
 * Draws the row with a category's total and its sort button, along with a skeleton of the same
 * row. Both use one row style, so the books below don't move when the total arrives.
 */
import { StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { OrderButton } from '../OrderButton';

interface Props {
  count: number;
  /**
   * Label ready for display, not the Order value; CategoryBooks formats it first.
   */
  order: string;
  onPressOrder: () => void;
}

/** Row above a category's books. */
export const CountAndOrder = ({ count, onPressOrder, order }: Props) => (
  <View style={styles.row}>
    <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.count}>
      {`${getNumberWithComma(count)}개 작품`}
    </ThemedText>
    <OrderButton order={order} onPress={onPressOrder} />
  </View>
);

/**
 * The two blocks stand in for the total on the left and the order button on the right.
 */
export const CountAndOrderSkeleton = () => (
  <View style={styles.row}>
    <Block height={20} width={74} />
    <Block height={20} width={55} />
  </View>
);

/**
 * The row takes up 50 in height: 40 of its own and a top margin of 10.
 */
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
});
