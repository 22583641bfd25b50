import { memo, useEffect, useRef } from 'react';
import type { CoverSize } from '#/api/resource-book';
import type { SectionGroup, SlotItem } from '#/api/store-home-views';
import { useLoadGroupSectionItems } from '#/context/store-home/useLoadGroupSectionItems';
import { CardGrid, type CardGridHandle } from '#/ui/book/CardGrid';
import { Slot } from '#/ui/book/slot/Slot';
import { NoBooks } from '#/ui/lists/NoBooks';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';

interface Props {
  group: SectionGroup;
  isActive: boolean;
  /** Whether the user has been here: only then are there books to load. */
  isSeen: boolean;
  onPressSlot: (slot: SlotItem['slot'], index: number) => void;
}

const getId = ({ slot }: SlotItem) => slot.bookId;
const TopSpace = <EmptyBlock height={16} />;

/** The books of one group. */
export const GroupSlots = memo(function GroupSlots({ group, isActive, isSeen, onPressSlot }: Props) {
  const grid = useRef<CardGridHandle<SlotItem>>(null);
  const { data, fetchNextPage, hasNextPage, isLoadingError, refetch } = useLoadGroupSectionItems({
    enabled: isSeen,
    group,
    isPagination: true,
  });

  useEffect(() => {
    if (!isActive) grid.current?.scrollToOffset({ animated: false, offset: 0 });
  }, [isActive]);

  const drawSlot = (item: SlotItem, index: number, coverSize: CoverSize) => (
    <Slot coverSize={coverSize} index={index} isFlexible={false} item={item} onPress={onPressSlot} />
  );
  return (
    <CardGrid
      drawCard={drawSlot}
      getId={getId}
      isLoading={!isSeen || (!data && !isLoadingError)}
      items={data?.pages.flatMap(page => page?.data?.items ?? []) ?? []}
      keyPrefix="vertical-slot-list"
      ListEmptyComponent={<NoBooks onRefresh={isLoadingError ? () => void refetch() : undefined} />}
      ListHeaderComponent={TopSpace}
      listRef={grid}
      // A next page comes before old ones that are being renewed; one that fails is asked for again by the next scroll.
      onEndReached={() => (hasNextPage ? fetchNextPage({ throwOnError: true }) : undefined)}
    />
  );
});
