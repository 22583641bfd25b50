/*
 * Shows a titled grid of books that may load after the page. The section first passes through
 * useSectionItems, and the result feeds the height, the rows and the choice between skeleton and
 * grid. Two levels decide what is drawn: ViewableWrapper mounts the grid as a whole, and
 * isInViewport picks the rows that get real books.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { SelectionMultilineRowSkeleton } from '../../skeleton/book-grids';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, SectionProps, SectionViewport } from '../section-props';
import { RowComponent } from './MultilineRow';
import { useSelectionMultilineItems } from './useSelectionMultilineItems';

export interface SelectionMultilineProps {
  section: PlainSection<'SelectionMultiline'>;
  viewport: SectionViewport;
  onLayout: ReportSectionHeight;
  onPressCover: SectionProps['onPressBook'];
}

/** A grid of books at its full height. Rows far from the visible area are skeletons. */
export const SelectionMultiline = memo(function SelectionMultiline({ onLayout, onPressCover, section, viewport }: SelectionMultilineProps) {
  const loaded = useSectionItems(section);
  const { id, items, title } = loaded;
  // Takes the loaded section, not the prop. With the prop the height would stay at the nine books
  // assumed for late items, and ViewableWrapper would likewise keep the skeleton.
  const wrapper = useSectionWrapper(loaded, onLayout);
  // The remaining values, kept in cover, go to book rows and skeleton rows alike, so both are
  // built from the same cover measures.
  const { isInViewport, multilineItems, rowBookCount, rowHeight, ...cover } = useSelectionMultilineItems({
    items,
    sectionId: id,
    viewport,
  });
  // Every row is drawn, as books or as a skeleton, so the rows below keep their place while the
  // window moves. Rows are keyed by position, which doesn't change as the grid scrolls.
  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      {title !== '' && <SectionNavigationBar title={title} />}
      <View style={styles.content}>
        <ViewableWrapper section={loaded}>
          <View style={styles.grid}>
            {multilineItems.map((books, row) =>
              isInViewport[row] ? (
                <RowComponent key={row} {...cover} books={books} rowHeight={rowHeight} section={loaded} onPress={onPressCover} />
              ) : (
                <SelectionMultilineRowSkeleton key={row} {...cover} rowLength={rowBookCount} />
              ),
            )}
          </View>
        </ViewableWrapper>
      </View>
    </View>
  );
});

/**
 * The content fills what the container's height leaves below the title. Its bottom margin is the
 * vertical spacing that estimateSectionHeight includes, so the two must change together.
 */
const styles = StyleSheet.create({
  // Cuts off the skeleton, which is as high as the window.
  content: { flex: 1, marginBottom: COMMON_SECTION_VERTICAL_SPACING, overflow: 'hidden' },
  grid: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
