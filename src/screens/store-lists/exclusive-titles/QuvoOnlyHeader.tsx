/*
 * Shows the total of the exclusive titles next to the controls for order and filters, and offers a
 * matching skeleton. QuvoOnly uses the skeleton while the genre changes and the real header
 * otherwise, with isFetching hiding just the total. The measured layout goes back to QuvoOnly,
 * which places the filter popup by it.
 */
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FilterButton } from '#/ui/lists/FilterButton';
import { Block } from '#/ui/primitives/Block';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { OrderButton } from '../OrderButton';

interface Props {
  /** Whether the total is still loading. */
  isFetching: boolean;
  /**
   * Label of the current order. When it is undefined, neither the order button nor the separating
   * line is drawn.
   */
  orderText?: string;
  /**
   * QuvoOnly passes the number of selected filters, so 0 means that the list is unfiltered.
   */
  selectedFilterCount: number;
  totalCount: number;
  /**
   * Must be attached to the outermost view: QuvoOnly adds the reported y and height to find the
   * header's bottom edge.
   */
  onLayout(event: LayoutChangeEvent): void;
  onPressFilter(): void;
  onPressOrder(): void;
}

/** Row above the exclusive titles with their total, sort order and filters. */
export function QuvoOnlyHeader({ isFetching, onLayout, onPressFilter, onPressOrder, orderText, selectedFilterCount, totalCount }: Props) {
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
            <OrderButton accessibilityHint="정렬 바꾸기" order={orderText} onPress={onPressOrder} />
            <VerticalLine themeColor={VizeDezoz.grey200} style={styles.line} />
          </>
        )}
        <FilterButton count={selectedFilterCount} onPress={onPressFilter} />
      </View>
    </View>
  );
}

/**
 * Shared by the header and HeaderSkeleton, so the total's placeholder looks the same in both.
 */
const TotalSkeleton = () => <Block width={76} height={20} radius={2} />;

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
 * The header and its skeleton share this fixed height, so the list beneath doesn't jump when one
 * replaces the other.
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
  line: { height: 13, marginHorizontal: 10 },
});
