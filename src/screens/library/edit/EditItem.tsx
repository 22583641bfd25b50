/*
 * Draws a book that can be ticked: a check picture and a `LibraryBook` inside one pressable. A
 * press sends the id to the handler from `EditContext`, and the new state comes back through the
 * selection store, so the item must be rendered within that context.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { LibraryBook } from '../book-line/LibraryBook';
import { useEditedItem } from './selection-store';

/**
 * `onPressBook` is left out because the whole item is the button.
 */
interface Props extends Omit<ComponentProps<typeof LibraryBook>, 'onPressBook'> {
  /** Id under which the selection holds the book. */
  id: string;
}

export const EditItem = memo(function EditItem({ id, ...line }: Props) {
  const { isCompactLayout, width } = useWindowInfo();
  const { isSelected, onPress } = useEditedItem(id);
  const fill = useThemeColor(VizeDezoz.grey100);
  // Outside the compact layout an item takes at most half the width, less a point shared by two
  // items: a width of 801 gives (801 - 1) / 2 = 400. Without this limit `flex: 1` would stretch an
  // item that is alone in its line across the whole window.
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      style={[styles.item, { maxWidth: isCompactLayout ? undefined : (width - 1) / 2 }, isSelected && { backgroundColor: fill }]}
      onPress={onPress}
    >
      <ThemedImage asset={isSelected ? Images.buttonCheckOn22 : Images.buttonCheckOff22} style={styles.check} />
      <LibraryBook {...line} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  item: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: COMMON_SECTION_ITEM_SEPARATOR,
    paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  check: { marginRight: COMMON_SECTION_HORIZONTAL_SPACING },
});
