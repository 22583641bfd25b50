import { memo } from 'react';
import { SnapList, type SnapListProps } from '#/ui/lists/SnapList';
import { type Remembered, useRememberedScroll } from './useRememberedScroll';

type Props<Item> = Omit<SnapListProps<Item>, 'initialScrollOffset' | 'onScroll'> & Remembered;

function RememberedSnapList<Item>({ scrollEventContext, sectionId, ...list }: Props<Item>) {
  return <SnapList {...list} {...useRememberedScroll({ scrollEventContext, sectionId })} />;
}

/** A row that turns page by page and restores its last scroll offset. */
export const SnapListWithScrollContext = memo(RememberedSnapList) as typeof RememberedSnapList;
