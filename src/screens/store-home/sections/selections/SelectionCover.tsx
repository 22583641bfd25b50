/*
 * Shows a section's artwork as a horizontal row of equally wide cards under a title. The items
 * come from `useSectionItems`, and the list stores its scroll offset by section id through the
 * scroll context. One fixed card width gives both the item size and the number of cards in the
 * first render.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { PlainSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { ListWithScrollContext } from '../kit/ListWithScrollContext';
import { TitledSection } from '../kit/TitledSection';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { SelectionCoverItem } from './SelectionCoverItem';

interface Props {
  scrollEventContext: ScrollEventContext;
  section: PlainSection<'SelectionCover'>;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  /**
   * Has the type of the book handler, because a card passes on its book instead of the whole item.
   */
  onPressCover: SectionProps['onPressBook'];
}

/**
 * `SelectionCoverItem` styles its card with the same size. Both have to use it, or the list's item
 * size would no longer match the cards.
 */
const { width: CARD_WIDTH } = ThumbnailTypeSize.QuvoOriginal;

/** A row of tall covers. */
export const SelectionCover = memo(function SelectionCover({ logSwipeEvent, onLayout, onPressCover, scrollEventContext, section }: Props) {
  const { width } = useWindowInfo();
  const loaded = useSectionItems(section);
  // The first render has enough cards to span the window: if it were 390 wide and a card 180, the
  // quotient of about 2.2 would round up to 3. The index in the key keeps two entries for the same
  // book apart.
  return (
    <TitledSection section={loaded} onLayout={onLayout}>
      <ListWithScrollContext
        contentContainerStyle={styles.list}
        data={loaded.items}
        initialNumToRender={Math.ceil(width / CARD_WIDTH)}
        itemSize={CARD_WIDTH + COMMON_SECTION_ITEM_SEPARATOR}
        keyExtractor={({ book }, index) => `${book.bookId}-${index}`}
        logSwipeEvent={logSwipeEvent}
        renderItem={(item, index) => <SelectionCoverItem index={index} item={item} section={section} onPress={onPressCover} />}
        scrollEventContext={scrollEventContext}
        sectionId={section.id}
      />
    </TitledSection>
  );
});

const styles = StyleSheet.create({
  list: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingBottom: COMMON_SECTION_SEPARATOR },
});
