/*
 * Shows a section's events as a snapping horizontal list or, for the vertical layout in a compact
 * window, as a short stack. `useSectionItems` turns the record into the section that is drawn, and
 * `useCarouselSection` gives the card width and the number of cards to a page. Both forms draw
 * their cards through `drawItem`, so a press is reported in the same way from either.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { EventItem as Item } from '#/models/store-home/section-items';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { MOST_VERTICAL_EVENTS } from '../kit/section-height';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { TitledSection } from '../kit/TitledSection';
import { useCarouselSection } from '../kit/useCarouselSection';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { EventItem } from './EventItem';

interface Props {
  section: PlainSection<'EventHorizontal' | 'EventVertical'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPress: SectionProps['onPressEvent'];
  onPressHeader: SectionProps['onPressEventHeader'];
}

/**
 * Used by the stack and the list alike, so a change here moves both.
 */
const contentStyle = { paddingBottom: COMMON_SECTION_SEPARATOR, paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING, paddingRight: 10 };

/** Event cards that turn page by page. A narrow window stacks the first few instead, if the layout says so. */
export const Event = memo(function Event({ logSwipeEvent, onLayout, onPress, onPressHeader, scrollEventContext, section: record }: Props) {
  // From here on `section` means the loaded section, and this is also the one that a press on a
  // card reports.
  const section = useSectionItems(record);
  const { id, items, layout, moreDetailsPath, title } = section;
  const { isCompactLayout } = useWindowInfo();
  const { viewableItemCount, width } = useCarouselSection();
  // A card and the gap after it. Snapping counts in slots, since with the bare card width each
  // page would stop one gap short per card.
  const slotWidth = width + COMMON_SECTION_ITEM_SEPARATOR;

  // The section's layout is written onto a copy of the pressed item, so the item in the list stays
  // unchanged.
  const drawItem = (item: Item, index: number) => (
    <EventItem index={index} item={item} itemWidth={width} onPress={(pressed, place) => onPress({ ...pressed, layout }, place, section)} />
  );

  // Offsets are whole pages: slots of 310 with two to a page snap at 620, 1240 and so on. The
  // first render takes one card more than a page holds. Cards in the stack are keyed by their
  // index, as an item's place is all that is relied on here.
  return (
    <TitledSection
      section={section}
      onLayout={onLayout}
      onPressTitle={moreDetailsPath ? () => onPressHeader({ id, landingUrl: moreDetailsPath, layout, title }) : undefined}
    >
      {isCompactLayout && layout === SectionLayout.EventVertical ? (
        <View style={[contentStyle, { gap: COMMON_SECTION_ITEM_SEPARATOR }]}>
          {items.slice(0, MOST_VERTICAL_EVENTS).map((item, index) => (
            <View key={index}>{drawItem(item, index)}</View>
          ))}
        </View>
      ) : (
        <SnapListWithScrollContext
          containerWidth={slotWidth}
          contentContainerStyle={contentStyle}
          data={items}
          initialNumToRender={viewableItemCount + 1}
          keyPrefix="event-horizontal"
          logSwipeEvent={logSwipeEvent}
          renderItem={drawItem}
          scrollEventContext={scrollEventContext}
          sectionId={id}
          snapToOffsets={items.map((_, index) => (index + 1) * slotWidth * viewableItemCount)}
          viewableColumnCount={viewableItemCount}
        />
      )}
    </TitledSection>
  );
});
