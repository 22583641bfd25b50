import { memo, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SlotItem } from '#/api/store-home-views';
import { useWindowInfo } from '#/context/WindowInfo';
import type { GroupSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Slot } from '#/ui/book/slot/Slot';
import { COMMON_SECTION_HORIZONTAL_LIST_HEIGHT, COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import type { PlatListHandle } from '#/ui/lists/PlatList';
import { HorizontalSlotListSkeleton } from '../../skeleton/book-rows';
import { ListWithScrollContext } from '../kit/ListWithScrollContext';
import type { ScrollEventContext, SectionProps } from '../section-props';

interface Props {
  data: readonly SlotItem[];
  listRef: Ref<PlatListHandle>;
  scrollEventContext: ScrollEventContext;
  section: GroupSection;
  logSwipeEvent(): void;
  onPress: SectionProps['onPressSlot'];
}

const COVER = ThumbnailTypeSize.Horizontal;

/** One group's books, or a skeleton while they load. */
export const HorizontalSlotList = memo(function HorizontalSlotList({
  data,
  listRef,
  logSwipeEvent,
  onPress,
  scrollEventContext,
  section,
}: Props) {
  const { width } = useWindowInfo();
  if (data.length === 0) {
    return (
      <View style={styles.empty}>
        <HorizontalSlotListSkeleton />
      </View>
    );
  }
  return (
    <ListWithScrollContext
      ref={listRef}
      contentContainerStyle={styles.content}
      data={data}
      initialNumToRender={Math.ceil(width / COVER.width)}
      itemSize={COVER.width + COMMON_SECTION_ITEM_SEPARATOR}
      keyExtractor={({ slot }, index) => `${slot.bookId}-${index}`}
      logSwipeEvent={logSwipeEvent}
      renderItem={(item, index) => <Slot coverSize={COVER} index={index} item={item} section={section} onPress={onPress} />}
      scrollEventContext={scrollEventContext}
      sectionId={section.id}
    />
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  empty: { height: COMMON_SECTION_HORIZONTAL_LIST_HEIGHT, overflow: 'hidden', paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING },
});
