import { memo } from 'react';
import { PlatList, type PlatListProps } from '#/ui/lists/PlatList';
import { NativeGestureWrapper } from './NativeGestureWrapper';
import { type Remembered, useRememberedScroll } from './useRememberedScroll';

type Props<Item> = Omit<PlatListProps<Item>, 'horizontal' | 'initialScrollOffset' | 'onScroll'> & Remembered;

function RememberedList<Item>({ scrollEventContext, sectionId, ...list }: Props<Item>) {
  return (
    <NativeGestureWrapper>
      <PlatList {...list} {...useRememberedScroll({ scrollEventContext, sectionId })} horizontal />
    </NativeGestureWrapper>
  );
}

/** A row of equally wide items that restores its last scroll offset. */
export const ListWithScrollContext = memo(RememberedList) as typeof RememberedList;
