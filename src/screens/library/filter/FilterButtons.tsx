/*
 * Draws the bottom row of the filter sheet: a reset press on the left, and on the right a button
 * that tells how many titles the current choice would show. It holds no state. The count and both
 * handlers come from the sheet's contents, so the label follows the choice before anything is
 * applied.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { FILTER_CTA_HEIGHT } from './filter-sheet-size';

interface Props {
  /**
   * Goes into the label as it is: 7 gives "7개 작품 보기". A count of 0 does not disable the button.
   */
  count: number;
  onPressReset: () => void;
  onPressSearch: () => void;
}

export function FilterButtons({ count, onPressReset, onPressSearch }: Props) {
  return (
    <View style={styles.buttons}>
      <Pressable style={styles.reset} onPress={onPressReset}>
        <ThemedImage asset={Images.iconReset} themeColor={VizeDezoz.fillPrimary} />
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.label}>
          초기화
        </ThemedText>
      </Pressable>
      <Button
        label={`${count}개 작품 보기`}
        buttonSize={ButtonSize.Large}
        buttonTheme={ButtonTheme.Default}
        style={styles.search}
        onPress={onPressSearch}
      />
    </View>
  );
}

/**
 * Reset keeps its 120 and the search button takes the remaining width.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', height: FILTER_CTA_HEIGHT },
  reset: { width: 120, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  search: { flex: 1, marginRight: COMMON_SECTION_HORIZONTAL_SPACING },
  label: { marginLeft: 4, fontSize: 15, lineHeight: 18, fontWeight: FontWeight.SemiBold },
});
