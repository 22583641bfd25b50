import { type ComponentProps, memo } from 'react';
import { HorizontalBookList } from '#/ui/lists/HorizontalBookList';
import { type Remembered, useRememberedScroll } from './useRememberedScroll';

type Props = Omit<ComponentProps<typeof HorizontalBookList>, 'initialScrollOffset' | 'onScroll'> & Remembered;

/** A row of books that restores its last scroll offset. */
export const HorizontalListWithScrollContext = memo(function HorizontalListWithScrollContext({
  scrollEventContext,
  sectionId,
  ...list
}: Props) {
  return <HorizontalBookList {...list} {...useRememberedScroll({ scrollEventContext, sectionId })} />;
});
