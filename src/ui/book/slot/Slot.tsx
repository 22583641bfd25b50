import { memo } from 'react';
import { View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import type { SlotItem } from '#/api/store-home-views';
import { getAuthorNames } from '#/models/book/book-text';
import { COMMON_SECTION_ITEM_TEXTAREA } from '#/ui/layout/sizes';
import { Pressable } from '#/ui/primitives/Pressable';
import { CardTexts } from '../CardTexts';
import { FramedCover } from '../FramedCover';
import { useGetProductRestrictionType } from '../product-restriction';
import { SlotBadges } from './SlotBadges';
import { SlotSchedule } from './SlotSchedule';

interface Props<Section> {
  /** The cover's frame; the card is as wide. */
  coverSize: CoverSize;
  index: number;
  /** False gives the text block the height that rows of fixed height reckon with. */
  isFlexible?: boolean;
  item: SlotItem;
  /** Handed back with a press. */
  section?: Section;
  onPress: (slot: SlotItem['slot'], index: number, section: Section) => void;
}

function SlotCard<Section = undefined>({ coverSize, index, isFlexible = true, item, onPress, section }: Props<Section>) {
  const { slot } = item;
  const { badges, schedule } = item.extras ?? {};
  const { preExclusive, ratings } = slot;
  const restriction = useGetProductRestrictionType({ item });
  const isExclusive = Boolean(preExclusive?.isPreExclusive || preExclusive?.isEntireSeriesPreExclusive);
  return (
    <Pressable style={{ width: coverSize.width }} onPress={() => onPress(slot, index, section as Section)}>
      <View>
        <FramedCover
          coverUrl={slot.cover.xxlarge}
          frame={coverSize}
          isAdultsOnly={slot.adultsOnly}
          isExclusive={isExclusive && !schedule}
          originalCoverSize={slot.originalCoverSize}
          productRestrictionType={restriction}
        />
        {schedule && <SlotSchedule text={schedule.text} />}
        <SlotBadges badges={badges ?? []} coverSize={coverSize} />
      </View>
      <CardTexts
        authors={getAuthorNames(slot.authors, false)}
        height={isFlexible ? undefined : COMMON_SECTION_ITEM_TEXTAREA}
        rating={{ score: ratings.ratingAverage, count: ratings.totalCount }}
        title={slot.title}
      />
    </Pressable>
  );
}

/** A book of a group, with the marks that the server gives it there. */
export const Slot = memo(SlotCard) as typeof SlotCard;
