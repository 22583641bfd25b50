/*
 * Renders a list of shelves without a view around them, so they become direct children of whatever
 * holds them. An empty list renders nothing.
 */
import { type ComponentProps, memo } from 'react';
import type { ContentsHomeSection } from '../../page-props';
import { HorizontalBookSectionItem } from './HorizontalBookSectionItem';

interface Props extends Omit<ComponentProps<typeof HorizontalBookSectionItem>, 'isLastItem' | 'item'> {
  bookId: string;
  /**
   * Order matters: the final entry gets no space below it.
   */
  list: readonly ContentsHomeSection[];
  screenName: string;
}

export const HorizontalBookSection = memo(function HorizontalBookSection({ bookId, list, screenName, ...props }: Props) {
  return list.map((shelf, index) => (
    <HorizontalBookSectionItem
      {...props}
      key={`${screenName}-${bookId}-${shelf.title}`}
      item={shelf}
      isLastItem={index === list.length - 1}
    />
  ));
});
