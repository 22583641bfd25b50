import { memo, useLayoutEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { PlatList, type PlatListProps } from '#/ui/lists/PlatList';
import type { ScrollEventContext } from '../section-props';
import { NativeGestureWrapper } from './NativeGestureWrapper';

interface Props<Item> extends Omit<PlatListProps<Item>, 'horizontal' | 'ref'> {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

function RememberedList<Item>({ onScroll, scrollEventContext, sectionId, ...list }: Props<Item>) {
  const scroller = useRef<ScrollView>(null);
  const { offsetMapRef } = scrollEventContext;
  useLayoutEffect(() => {
    const offset = offsetMapRef.current.get(sectionId);
    if (offset) scroller.current?.scrollTo({ x: offset, animated: false });
  }, [offsetMapRef, sectionId]);

  const keep = (offset: number) => {
    scrollEventContext.onScroll(sectionId, offset);
    onScroll?.(offset);
  };
  return (
    <NativeGestureWrapper>
      <PlatList {...list} ref={scroller} horizontal onScroll={keep} />
    </NativeGestureWrapper>
  );
}

/** A row of anything, of one width each, that returns to where the user left it. */
export const ListWithScrollContext = memo(RememberedList) as typeof RememberedList;
