/*
 * Lays picture cards out in a horizontal list that snaps by whole pages. `useCarouselSection`
 * gives the card width and the number of cards on a page, from which the snap offsets are
 * computed. The list stores its scroll offset by section id through the scroll context, and a
 * press on a card goes to the handler from the props.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { TitledSection } from '../kit/TitledSection';
import { useCarouselSection } from '../kit/useCarouselSection';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { SelectionCarouselItem } from './SelectionCarouselItem';

interface Props {
  scrollEventContext: ScrollEventContext;
  section: PlainSection<'SelectionCarousel'>;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressCarousel: SectionProps['onPressCarousel'];
}

/** Wide picture cards that turn page by page. */
export const SelectionCarousel = memo(function SelectionCarousel({
  logSwipeEvent,
  onLayout,
  onPressCarousel,
  scrollEventContext,
  section,
}: Props) {
  // The title and the list use this loaded section, while the cards get the original one to pass
  // to the press handler.
  const loaded = useSectionItems(section);
  const { items } = loaded;
  const { viewableItemCount, width } = useCarouselSection();
  // A card and the gap after it, which is the distance from one card's start to the next.
  const cellWidth = width + COMMON_SECTION_ITEM_SEPARATOR;
  // Each snap offset is one page further than the last, beginning with the second page. For
  // example, with 2 cards on a page and a cell of 310, the offsets are 620, 1240, 1860. The first
  // render includes one card more than a page holds.
  return (
    <TitledSection section={loaded} onLayout={onLayout}>
      <SnapListWithScrollContext
        containerWidth={cellWidth}
        contentContainerStyle={styles.list}
        data={items}
        initialNumToRender={viewableItemCount + 1}
        logSwipeEvent={logSwipeEvent}
        renderItem={(item, index) => (
          <SelectionCarouselItem index={index} item={item} itemWidth={width} section={section} onPress={onPressCarousel} />
        )}
        scrollEventContext={scrollEventContext}
        sectionId={section.id}
        snapToOffsets={items.map((_, index) => (index + 1) * cellWidth * viewableItemCount)}
        viewableColumnCount={viewableItemCount}
      />
    </TitledSection>
  );
});

const styles = StyleSheet.create({
  list: { paddingLeft: 16, paddingRight: 10 },
});
