/*
 * Draws placeholders for sections made of cards: menus, carousels, keywords, covers, events and
 * picks. Where a section's size depends on the window, the skeleton takes it from hooks and
 * constants in the sections' kit, so a change there also reaches the placeholder. Other sizes are
 * written here as plain numbers and have to be kept in step by hand.
 */
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  COMMON_SECTION_ITEM_SEPARATOR,
  COMMON_SECTION_SEPARATOR,
  COMMON_SECTION_VERTICAL_SPACING,
} from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { EVENT_ITEM_HEIGHT, MOST_VERTICAL_EVENTS } from '../sections/kit/section-height';
import { useCarouselSection } from '../sections/kit/useCarouselSection';
import { useOnePickItemContainerSize } from '../sections/kit/useOnePickItemContainerSize';
import { ORIGINAL_COVER_MINIMUM_HEIGHT, useSelectionOriginal } from '../sections/kit/useSelectionOriginal';
import { repeat, Row, type SectionSkeletonProps, TitledSkeleton } from './parts';

const GAP = { marginRight: COMMON_SECTION_ITEM_SEPARATOR };

const MENU_ENTRIES = 8;
/**
 * Circle of 56 plus a padding of 5 on each side.
 */
const MENU_ENTRY_WIDTH = 66;

/**
 * This skeleton has no title block, so the flag only decides about the padding at the top.
 */
export function QuickMenusSkeleton({ isVisibleHeader = true }: SectionSkeletonProps) {
  const { width } = useWindowInfo();
  const menuWidth = MENU_ENTRIES * MENU_ENTRY_WIDTH;
  // Eight entries take 528. A wider window centres them, while a narrower one starts at the left
  // and cuts off the rest, so that the first entries stay whole.
  return (
    <View
      style={{
        alignItems: width > menuWidth ? 'center' : 'flex-start',
        height: 127,
        marginHorizontal: 11,
        overflow: 'hidden',
        paddingTop: isVisibleHeader ? 16 : 0,
      }}
    >
      <Row style={{ width: menuWidth }}>
        {repeat(MENU_ENTRIES, index => (
          <View key={index} style={{ alignItems: 'center', paddingHorizontal: 5 }}>
            <Block width={56} height={56} below={8} radius={28} />
            <Block width={46} height={13} />
          </View>
        ))}
      </Row>
    </View>
  );
}

function SelectionCarouselItemSkeleton() {
  // The event skeletons take their width from the same hook.
  const { width } = useCarouselSection();
  return (
    <Row>
      {repeat(4, index => (
        <View key={index} style={[{ alignItems: 'center', paddingTop: 40, width }, GAP]}>
          <Block width="100%" height={100} below={16} />
          <Block width={160} height={17} below={2} />
          <Block width={160} height={17} below={3} />
          <Block width={70} height={14} />
        </View>
      ))}
    </Row>
  );
}

export const SelectionCarouselSectionSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ height: 274 }}>
    <SelectionCarouselItemSkeleton />
  </TitledSkeleton>
);

/**
 * Uneven widths make the row wrap like real keywords. Their number sets how many blocks are drawn.
 */
const KEYWORD_WIDTHS = [62, 125, 62, 62, 131];

export const KeywordSkeleton = ({ isVisibleHeader }: SectionSkeletonProps) => (
  <TitledSkeleton
    isVisibleHeader={isVisibleHeader}
    style={{ marginBottom: COMMON_SECTION_VERTICAL_SPACING, paddingRight: COMMON_SECTION_HORIZONTAL_SPACING }}
  >
    <Row style={{ flexWrap: 'wrap' }}>
      {KEYWORD_WIDTHS.map((width, index) => (
        <Block key={index} width={width} height={32} below={8} style={GAP} />
      ))}
    </Row>
  </TitledSkeleton>
);

export function SelectionCoverSkeleton({ isVisibleHeader }: SectionSkeletonProps) {
  const { width } = useWindowInfo();
  const cover = ThumbnailTypeSize.QuvoOriginal;
  // The gaps aren't counted, so the covers always reach the window's edge: covers 150 wide in a
  // window of 400 give 3.
  return (
    <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ height: 408 }}>
      <Row>
        {repeat(Math.ceil(width / cover.width), index => (
          <Block key={index} {...cover} style={GAP} />
        ))}
      </Row>
    </TitledSkeleton>
  );
}

/**
 * Stacked events are drawn up to MOST_VERTICAL_EVENTS in a column, others as a row of four. Both
 * use the same block size.
 */
function EventSkeleton({ isStacked, isVisibleHeader }: SectionSkeletonProps & { isStacked: boolean }) {
  const { width } = useCarouselSection();
  return (
    <TitledSkeleton isVisibleHeader={isVisibleHeader} style={{ paddingBottom: 40 }}>
      <View style={{ flexDirection: isStacked ? 'column' : 'row', marginBottom: 10 }}>
        {repeat(isStacked ? MOST_VERTICAL_EVENTS : 4, index => (
          <Block key={index} width={width} height={EVENT_ITEM_HEIGHT} below={8} style={GAP} />
        ))}
      </View>
    </TitledSkeleton>
  );
}

export const EventHorizontalSkeleton = (props: SectionSkeletonProps) => <EventSkeleton {...props} isStacked={false} />;

export function EventVerticalSkeleton(props: SectionSkeletonProps) {
  const { isCompactLayout } = useWindowInfo();
  // In wide windows the vertical layout also shows its events side by side, exactly like
  // EventHorizontalSkeleton.
  return <EventSkeleton {...props} isStacked={isCompactLayout} />;
}

export function SelectionOriginalSkeleton() {
  const { height } = useWindowInfo();
  // Only the number of entries matters, so they can all be the same empty object. A window of 900
  // with a minimum height of 200 gives 5 * 3 = 15, enough to fill it even with the lowest covers
  // at three per row. fill is needed because map skips the holes of a new array.
  const covers = Array<object>(Math.ceil(height / ORIGINAL_COVER_MINIMUM_HEIGHT) * 3).fill({});
  const { coverSize, originalItems } = useSelectionOriginal(covers);
  // The hook has already split the covers into rows. Only their height is taken from it, as flex
  // shares each row's width equally.
  return (
    <View style={{ paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING, paddingTop: COMMON_SECTION_SEPARATOR }}>
      {originalItems.map((row, index) => (
        <Row key={index}>
          {row.map((_, place) => (
            <Block
              key={place}
              height={coverSize.height}
              below={COMMON_SECTION_SEPARATOR}
              radius={16}
              style={{ flex: 1, marginRight: COMMON_SECTION_SEPARATOR }}
            />
          ))}
        </Row>
      ))}
    </View>
  );
}

export function OnePickSectionSkeleton({ isVisibleHeader }: SectionSkeletonProps) {
  const { isCompactLayout } = useWindowInfo();
  // The hook below needs this number to size the cards, so it must match the number of blocks
  // drawn.
  const count = isCompactLayout ? 2 : 3;
  const { height, width } = useOnePickItemContainerSize({ itemLength: count });
  return (
    <TitledSkeleton isVisibleHeader={isVisibleHeader}>
      <Row>
        {repeat(count, index => (
          <Block key={index} width={width} height={height} style={GAP} />
        ))}
      </Row>
    </TitledSkeleton>
  );
}
