/*
 * Draws a line with a title and, when both an order and a handler are given, a button that names
 * the order. It keeps no order itself: a press calls the handler, and the label changes when the
 * caller passes another `sortType`.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VerticalBookOrderOptions, type VerticalBookSortType } from '#/ui/book/book-sort';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  title: string;
  /** Order of the list, shown only together with `onPressSortType`. */
  sortType?: VerticalBookSortType;
  onPressSortType?: () => void;
}

/** The line above a grid of books, with their number and order. */
export const SectionNavigationSubBar = memo(function SectionNavigationSubBar({ title, sortType, onPressSortType }: Props) {
  // Adds 4 points above and below and 8 at either side. The hook stands outside the condition
  // below, since hooks must run on every render, with or without the button.
  const hitSlop = useHitSlop(4, 8);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.bar}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={[styles.half, styles.text]}>
        {title}
      </ThemedText>
      {sortType && onPressSortType && (
        <Pressable hitSlop={hitSlop} style={[styles.half, styles.sort]} onPress={() => onPressSortType()}>
          <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
            {VerticalBookOrderOptions[sortType]}
          </ThemedText>
          <ThemedImage asset={Images.iconArrowDownRegular9} themeColor={VizeDezoz.fillSecondary} style={styles.arrow} />
        </Pressable>
      )}
    </ThemedView>
  );
});

/**
 * With the button, title and button each get half of the width, so a long title is cut near the
 * middle; without it the title has the whole line. The button fills its half at full height, so
 * presses beside the label count too.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 36 },
  half: { flex: 1 },
  text: { fontSize: 13, lineHeight: 16 },
  sort: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', height: '100%' },
  arrow: { marginLeft: 4 },
});
