/*
 * Draws the bar with the link to selecting several products on the left and the sort orders on the
 * right. It holds no state: the current order comes in as `sortType`, and a press on another order
 * goes out through `onChangeSortType`. The orders can scroll sideways, while the link keeps its
 * place.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { ProductsSortType } from '#/api/product-list-params';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { SortOptions } from './SortOptions';

interface Props {
  sortType: ProductsSortType;
  /**
   * If false, `SortOptions` leaves out the order that starts from the episode read last.
   */
  isShowLastReadType: boolean;
  onChangeSortType(sortType: ProductsSortType): void;
  onPressSelectableProductList(): void;
}

/**
 * After the destructuring, `props` holds just `onPressSelectableProductList`. The label consists
 * of three texts because the slash between its halves has a paler colour.
 */
export const ProductToolbar = memo(function ProductToolbar({ sortType, isShowLastReadType, onChangeSortType, ...props }: Props) {
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.bar}>
      <Pressable hitSlop={HIT_SLOP} style={styles.select} onPress={() => props.onPressSelectableProductList()}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          선택 구매
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.grey400} style={styles.text}>
          {' / '}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          카트 담기
        </ThemedText>
        <ThemedImage asset={Images.iconArrowRightBold14} themeColor={VizeDezoz.fillPrimary} />
      </Pressable>
      <ScrollView horizontal bounces={false} contentContainerStyle={styles.orders}>
        <SortOptions isShowLastReadType={isShowLastReadType} sortType={sortType} onChange={onChangeSortType} />
      </ScrollView>
    </ThemedView>
  );
});

/**
 * `flexGrow` stretches the scrolled content to at least the width of the scroll view. Without it,
 * `flex-end` would have no spare room to push short content to the right. Wider content scrolls
 * instead.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: TOOLBAR_HEIGHT, paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  select: { flexDirection: 'row', alignItems: 'center', marginRight: 16 },
  text: { fontSize: 14, fontWeight: FontWeight.SemiBold, lineHeight: 17 },
  orders: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
