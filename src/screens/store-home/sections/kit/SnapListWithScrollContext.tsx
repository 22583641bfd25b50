import { memo, useState } from 'react';
import { SnapList, type SnapListProps } from '#/ui/lists/SnapList';
import type { ScrollEventContext } from '../section-props';

interface Props<Item> extends Omit<SnapListProps<Item>, 'initialScrollOffset'> {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

function RememberedSnapList<Item>({ onScroll, scrollEventContext, sectionId, ...list }: Props<Item>) {
  const [initialScrollOffset] = useState(() => scrollEventContext.offsetMapRef.current.get(sectionId) ?? 0);
  const keep = (offset: number) => {
    scrollEventContext.onScroll(sectionId, offset);
    onScroll?.(offset);
  };
  return <SnapList {...list} initialScrollOffset={initialScrollOffset} onScroll={keep} />;
}

/** A row of pages that returns to the one where the user left it. */
export const SnapListWithScrollContext = memo(RememberedSnapList) as typeof RememberedSnapList;
