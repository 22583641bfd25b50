import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FilterButton } from '#/ui/lists/FilterButton';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  selectedFilterCount: number;
  selectedOrderText: string;
  onPressFilter(): void;
  onPressOrder(): void;
}

export const OrderAndFilters = memo(function OrderAndFilters({
  onPressFilter,
  onPressOrder,
  selectedFilterCount,
  selectedOrderText,
}: Props) {
  return (
    <View style={styles.row}>
      <Pressable style={styles.order} onPress={onPressOrder}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.orderText}>
          {selectedOrderText}
        </ThemedText>
        <ThemedImage asset={Images.iconArrowDownThin9} themeColor={VizeDezoz.fillPrimary} />
      </Pressable>
      <FilterButton count={selectedFilterCount} onPress={onPressFilter} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: TOOLBAR_HEIGHT,
    justifyContent: 'space-between',
    marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  order: { alignItems: 'center', flexDirection: 'row', gap: 3 },
  orderText: { fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 17 },
});
