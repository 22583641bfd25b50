/*
 * Draws the bar with the select-all checkbox and its count on one side and the sort options on the
 * other. It keeps no state: the selection and sort order come in as props, and presses leave
 * through two callbacks. `disabled` changes the check image and blocks presses, but the count
 * stays visible.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductsSortType } from '#/api/product-list-params';
import { Images } from '#/ui/images';
import { SCREEN_HEADER_HEIGHT } from '#/ui/layout/product-list-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { SortOptions } from '../../episodes/SortOptions';

interface Props {
  /** Whether nothing can be selected, or the totals haven't loaded yet. */
  disabled: boolean;
  isShowLastReadType: boolean;
  /**
   * Goes off as soon as one episode is excluded, although the rest stay selected: 9 of 10 shows an
   * empty check with the count 9.
   */
  isSelectedAll: boolean;
  /**
   * Zero hides the number and its brackets. The list also passes 0 while everything is selected
   * but the totals haven't loaded.
   */
  selectedCount: number;
  sortType: ProductsSortType;
  onChangeSortType(sortType: ProductsSortType): void;
  /**
   * Carries no target value, so the receiver must work out from its own state whether to select or
   * clear.
   */
  onPressSelectAll(): void;
}

/** Selects everything, counts the selected episodes, and changes the sort order. */
export const Toolbar = memo(function Toolbar({ disabled, isSelectedAll, selectedCount, ...props }: Props) {
  const { isShowLastReadType, sortType, onChangeSortType, onPressSelectAll } = props;
  const check = isSelectedAll ? Images.buttonCheckOn22 : Images.buttonCheckOff22;
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.bar}>
      <Pressable
        aria-checked={isSelectedAll}
        disabled={disabled}
        hitSlop={useHitSlop(10, 16)}
        role="checkbox"
        style={styles.group}
        onPress={() => onPressSelectAll()}
      >
        <ThemedImage asset={disabled ? Images.buttonCheckDisable : check} />
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
          {selectedCount ? `전체 선택 (${selectedCount})` : '전체 선택'}
        </ThemedText>
      </Pressable>
      <View style={styles.group}>
        <SortOptions isShowLastReadType={isShowLastReadType} sortType={sortType} onChange={onChangeSortType} />
      </View>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SCREEN_HEADER_HEIGHT,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  text: { marginLeft: 8, fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 17 },
});
