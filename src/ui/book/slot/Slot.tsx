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
  /** Size of the cover's frame, which is as wide as the card. */
  coverSize: CoverSize;
  index: number;
  /** `false` gives the texts a fixed height, for lists with rows of fixed height. */
  isFlexible?: boolean;
  item: SlotItem;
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

/** Card for a book of a group, with the badges and release time from the server. */
export const Slot = memo(SlotCard) as typeof SlotCard;
