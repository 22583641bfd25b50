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

/** A row of anything, of one width each, that returns to where the user left it. */
export const ListWithScrollContext = memo(RememberedList) as typeof RememberedList;
