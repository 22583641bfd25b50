/*
 * Draws the bar that selects or clears everything. It keeps no state: the picture and the label
 * follow from the two counts, and a press is passed on to the caller, which decides what it
 * changes.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  itemCount: number;
  selectedItemCount: number;
  onPress: () => void;
}

/** Chooses every book of an edit screen, or none. */
export const EditToolBar = memo(function EditToolBar({ itemCount, selectedItemCount, onPress }: Props) {
  // Ticking the books one by one leads here too: 4 of 4 shows `선택 해제 (4)`, while 3 of 4 shows `전체
  // 선택 (3)`.
  const isAll = itemCount === selectedItemCount;
  // A partial selection is announced as unchecked; only the number in the label tells it from an
  // empty one.
  return (
    <Pressable accessibilityRole="checkbox" aria-checked={isAll} style={styles.bar} onPress={onPress}>
      <ThemedImage asset={isAll ? Images.buttonCheckOn22 : Images.buttonCheckOff22} />
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
        {isAll ? '선택 해제' : '전체 선택'}
        {selectedItemCount > 0 && ` (${selectedItemCount})`}
      </ThemedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  bar: { height: TOOLBAR_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  text: { marginLeft: 8, fontSize: 14, lineHeight: 17, fontWeight: FontWeight.Regular },
});
