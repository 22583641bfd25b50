import { type ComponentProps, memo, useState } from 'react';
import { HorizontalBookList } from '#/ui/lists/HorizontalBookList';
import type { ScrollEventContext } from '../section-props';

interface Props extends Omit<ComponentProps<typeof HorizontalBookList>, 'initialScrollOffset'> {
  scrollEventContext: ScrollEventContext;
  sectionId: number;
}

/** A row of books that returns to where the user left it. */
export const HorizontalListWithScrollContext = memo(function HorizontalListWithScrollContext({
  onScroll,
  scrollEventContext,
  sectionId,
  ...list
}: Props) {
  const [initialScrollOffset] = useState(() => scrollEventContext.offsetMapRef.current.get(sectionId) ?? 0);
  const keep = (offset: number) => {
    scrollEventContext.onScroll(sectionId, offset);
    onScroll?.(offset);
  };
  return <HorizontalBookList {...list} initialScrollOffset={initialScrollOffset} onScroll={keep} />;
});
