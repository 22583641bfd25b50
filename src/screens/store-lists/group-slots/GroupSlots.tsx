/*
 * Draws the books of one group as a grid and loads them page by page. The query stays disabled
 * until `isSeen` is true, and reaching the end of the grid asks for the next page if there is one.
 */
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
  /** Whether the user has opened the group's tab. Its books load only then. */
  isSeen: boolean;
  onPressSlot: (slot: SlotItem['slot'], index: number) => void;
}

const getId = ({ slot }: SlotItem) => slot.bookId;
const TopSpace = <EmptyBlock height={16} />;

export const GroupSlots = memo(function GroupSlots({ group, isActive, isSeen, onPressSlot }: Props) {
  const grid = useRef<CardGridHandle<SlotItem>>(null);
  const { data, fetchNextPage, hasNextPage, isLoadingError, refetch } = useLoadGroupSectionItems({
    enabled: isSeen,
    group,
    isPagination: true,
  });

  // Leaving a tab moves its grid back to the top, so the user finds it there on return. There is
  // no animation, as the tab is no longer the active one.
  useEffect(() => {
    if (!isActive) grid.current?.scrollToOffset({ animated: false, offset: 0 });
  }, [isActive]);

  const drawSlot = (item: SlotItem, index: number, coverSize: CoverSize) => (
    <Slot coverSize={coverSize} index={index} isFlexible={false} item={item} onPress={onPressSlot} />
  );
  // `isSeen` is part of `isLoading` because a disabled query can still return cached data, which
  // must not be drawn yet. A failed first load ends the loading state, so that the empty list can
  // appear and offer a retry.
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
      // Loading the next page cancels a refetch of earlier pages. If it fails, the next scroll tries again.
      onEndReached={() => (hasNextPage ? fetchNextPage({ throwOnError: true }) : undefined)}
    />
  );
});
