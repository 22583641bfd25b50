/*
 * Draws one followed title as a book with a bell that switches its alarm. The row keeps no state:
 * the bell shows isNotificationOn from the item, and presses go up to the list with the item and
 * its index. In the wide layout two rows share a line, so the styles depend on the index as well.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { LibraryBook } from '../book-line/LibraryBook';
import { useFollowedBook } from './useFollowedBook';

type Item = InterestContentsWithLibraryBook;

interface Props {
  index: number;
  item: Item;
  /**
   * Takes the item and index as arguments, so the list can give the same function to each row and
   * memo can skip the rows whose props did not change.
   */
  onPressAlarm: (item: Item, index: number) => void;
  onPressBook: (item: Item, index: number) => void;
}

export const FollowedTitle = memo(function FollowedTitle({ index, item, onPressAlarm, onPressBook }: Props) {
  const { isCompactLayout } = useWindowInfo();
  const { isNotificationOn, title } = item;
  // In two columns, indexes 0, 2 and 4 stand on the left and need right padding as well. In the
  // compact layout no row does.
  const isLeftOfTwo = !isCompactLayout && index % 2 === 0;
  // useFollowedBook is a hook although it is called inside the JSX, so no early return may be
  // placed above this point.
  return (
    <View style={[styles.item, !isCompactLayout && styles.half, isLeftOfTwo && styles.left]}>
      <LibraryBook {...useFollowedBook(item)} onPressBook={() => onPressBook(item, index)} />
      <Pressable
        accessibilityLabel={`${title} 신간 알림`}
        accessibilityRole="switch"
        aria-checked={isNotificationOn}
        style={styles.bell}
        onPress={() => onPressAlarm(item, index)}
      >
        <ThemedImage
          asset={isNotificationOn ? Images.buttonNotificationOn : Images.buttonNotificationOff}
          themeColor={isNotificationOn ? VizeDezoz.blue : VizeDezoz.grey400}
        />
      </Pressable>
    </View>
  );
});

/**
 * half stops a row from growing, so a last title without a neighbour keeps to its own half of the
 * line.
 */
const styles = StyleSheet.create({
  item: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING,
    marginBottom: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  half: { flexBasis: '50%', flexGrow: 0 },
  left: { paddingRight: COMMON_SECTION_HORIZONTAL_SPACING },
  bell: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
});
