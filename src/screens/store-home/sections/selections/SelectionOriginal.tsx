/*
 * Draws a section's items as rows of posters. The loaded items go to useSelectionOriginal, which
 * gives them back grouped into rows together with one cover size, and the nested maps draw a View
 * for each row and a card for each item. useSectionWrapper works from the same loaded section and
 * supplies the style and layout handler of the outer View, through which the section's height
 * reaches onLayout.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { useSelectionOriginal } from '../kit/useSelectionOriginal';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, SectionProps } from '../section-props';
import { SelectionOriginalItem } from './SelectionOriginalItem';

interface Props {
  section: PlainSection<'SelectionOriginal'>;
  onLayout: ReportSectionHeight;
  /**
   * Handed to the cards as it is, so a new function on each render would redraw them all in spite
   * of memo.
   */
  onPressCover: SectionProps['onPressBook'];
}

/** Posters in rows of one to three. */
export const SelectionOriginal = memo(function SelectionOriginal({ onLayout, onPressCover, section }: Props) {
  // Height, visibility and rows work from loaded. The cards get the section prop instead, and that
  // is what a press hands back.
  const loaded = useSectionItems(section);
  const wrapper = useSectionWrapper(loaded, onLayout);
  // Three items at a width of 700 give a row of two and a row of one. The card keys join bookId
  // and index, so a book that occurs twice in a row still has distinct keys.
  const { coverSize, originalItems } = useSelectionOriginal(loaded.items);
  return (
    <View style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <ViewableWrapper section={loaded}>
        <View style={styles.rows}>
          {originalItems.map((row, line) => (
            <View key={line} style={styles.row}>
              {row.map((item, index) => (
                <SelectionOriginalItem
                  key={`${item.book.bookId}-${index}`}
                  coverSize={coverSize}
                  index={index}
                  item={item}
                  section={section}
                  onPress={onPressCover}
                />
              ))}
            </View>
          ))}
        </View>
      </ViewableWrapper>
      <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />
    </View>
  );
});

const styles = StyleSheet.create({
  // The skeleton may be higher than the posters.
  section: { overflow: 'hidden' },
  rows: { gap: COMMON_SECTION_SEPARATOR, padding: COMMON_SECTION_SEPARATOR, paddingBottom: 0 },
  row: { flexDirection: 'row', gap: COMMON_SECTION_SEPARATOR },
});
