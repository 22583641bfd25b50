/*
 * Stacks a book's shelves in one view and passes the shared handlers on to each of them. Only the
 * last shelf is marked as such, which leaves out the space below it.
 */
import { type ComponentProps, memo } from 'react';
import { View, type ViewProps } from 'react-native';
import type { ContentsHomeSection } from '../../page-props';
import { HorizontalBookSectionItem } from './HorizontalBookSectionItem';

interface Props extends Omit<ComponentProps<typeof HorizontalBookSectionItem>, 'isLastItem' | 'item'> {
  /**
   * Part of each shelf's key, so another book gets new shelves instead of taking over the state of
   * the old ones. Titles must differ within the list.
   */
  bookId: string;
  horizontalSectionList: readonly ContentsHomeSection[];
  screenName: string;
  /**
   * Measures all the shelves together; `onSectionLayout` is there for a single one.
   */
  onLayoutHorizontalBookSection?: ViewProps['onLayout'];
}

export const ContentsHomeHorizontalBookSection = memo(function ContentsHomeHorizontalBookSection({
  bookId,
  horizontalSectionList,
  onLayoutHorizontalBookSection,
  screenName,
  ...props
}: Props) {
  return (
    <View onLayout={onLayoutHorizontalBookSection}>
      {horizontalSectionList.map((shelf, index) => (
        <HorizontalBookSectionItem
          {...props}
          key={`${screenName}-${bookId}-${shelf.title}`}
          item={shelf}
          isLastItem={index === horizontalSectionList.length - 1}
        />
      ))}
    </View>
  );
});
