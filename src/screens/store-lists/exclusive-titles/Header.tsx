/*
 * Draws the bar with the number of books, the sort button and the filter button, plus a skeleton
 * of the whole bar. It keeps no state: the values come in as props, and presses and the measured
 * layout go out through callbacks. TotalSkeleton serves both cases, alone while just the total is
 * loading and as part of HeaderSkeleton when the whole bar is replaced.
 */
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FilterButton } from '#/ui/lists/FilterButton';
import { Block } from '#/ui/primitives/Block';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /** The total isn't known yet. */
  isFetching: boolean;
  /**
   * Without it, the sort button and the line after it are both left out, and the filter button
   * stands alone.
   */
  orderText?: string;
  selectedFilterCount: number;
  /**
   * Ignored while isFetching is true, so an outdated number isn't shown.
   */
  totalCount: number;
  /**
   * Reports the outer view, whose height includes the top padding but not the horizontal margins.
   */
  onLayout(event: LayoutChangeEvent): void;
  onPressFilter(): void;
  onPressOrder(): void;
}

/** Over the books: how many there are, their order and their filters. */
export function Header({ isFetching, onLayout, onPressFilter, onPressOrder, orderText, selectedFilterCount, totalCount }: Props) {
  const hitSlop = useHitSlop(12, 10);
  // The sort and filter buttons stay usable while the total loads, because only the text on the
  // left is swapped.
  return (
    <View style={styles.header} onLayout={onLayout}>
      {isFetching ? (
        <TotalSkeleton />
      ) : (
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
          {getNumberWithComma(totalCount)}개 작품
        </ThemedText>
      )}
      <View style={styles.choices}>
        {orderText && (
          <>
            <Pressable accessibilityHint="정렬 바꾸기" hitSlop={hitSlop} style={styles.choices} onPress={onPressOrder}>
              <ThemedText themeColor={VizeDezoz.fillPrimary} style={[styles.text, styles.order]}>
                {orderText}
              </ThemedText>
              <ThemedImage asset={Images.iconArrowDownRegular9} themeColor={VizeDezoz.fillPrimary} style={styles.arrow} />
            </Pressable>
            <VerticalLine themeColor={VizeDezoz.grey200} style={styles.line} />
          </>
        )}
        <FilterButton count={selectedFilterCount} onPress={onPressFilter} />
      </View>
    </View>
  );
}

const TotalSkeleton = () => <Block width={76} height={20} radius={2} />;

/**
 * Has no onLayout, so showing it reports no measurement.
 */
export const HeaderSkeleton = () => (
  <View style={styles.header}>
    <TotalSkeleton />
    <View style={[styles.choices, styles.apart]}>
      <Block width={50} height={20} radius={2} />
      <Block width={40} height={20} radius={2} />
    </View>
  </View>
);

/**
 * The extra 10 in height is used up by the top padding, which leaves TOOLBAR_HEIGHT for the
 * content. The skeleton's gap of 20 corresponds to the margins of 10 on either side of the
 * vertical line in the real bar.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    height: TOOLBAR_HEIGHT + 10,
    justifyContent: 'space-between',
    marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingTop: 10,
  },
  choices: { alignItems: 'center', flexDirection: 'row' },
  apart: { gap: 20 },
  text: { fontSize: 14, lineHeight: 17 },
  order: { fontWeight: FontWeight.Medium },
  arrow: { marginBottom: 2, marginLeft: 3 },
  line: { height: 13, marginHorizontal: 10 },
});
