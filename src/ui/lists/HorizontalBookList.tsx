import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { getSnakeCase } from '#/base/name-case';
import { useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { SetBookBeltSize } from '#/ui/book/cover-sizes';
import { RatingVisibility, VidoDevi } from '#/ui/book/VidoDevi';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { PlatList } from './PlatList';

interface Props {
  data: readonly MagicBook[];
  /** The section's layout or type, for analytics. */
  type: string;
  handleClickBook: (book: MagicBook, index: number, type?: string) => void;
  coverSize: CoverSize;
  /** Whether only the first author is named, with the number of others. */
  isShortened?: boolean;
  /** Whether cards show only covers and titles. */
  isSimple?: boolean;
  renderWrapper?: (list: ReactElement) => ReactElement;
  logSwipeEvent?: () => void;
  initialScrollOffset?: number;
  onScroll?: (offset: number) => void;
}

const Separator = () => <View style={{ width: COMMON_SECTION_ITEM_SEPARATOR }} />;

export const HorizontalBookList = memo(function HorizontalBookList({
  data,
  type,
  handleClickBook,
  coverSize,
  isShortened = true,
  isSimple = false,
  renderWrapper,
  logSwipeEvent,
  initialScrollOffset,
  onScroll,
}: Props) {
  const window = useWindowInfo();

  const list = (
    <PlatList
      initialScrollOffset={initialScrollOffset}
      horizontal
      data={data}
      itemSize={coverSize.width + COMMON_SECTION_ITEM_SEPARATOR}
      initialNumToRender={Math.ceil(window.width / coverSize.width)}
      contentContainerStyle={{ paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING }}
      ItemSeparatorComponent={Separator}
      keyExtractor={(book, index) => `horizontal-book-list-${book.bookId}-${index}`}
      renderItem={(book, index) => (
        <VidoDevi
          book={book}
          index={index}
          thumbnailSize="xxlarge"
          coverSize={coverSize}
          showBadgeList
          ratingVisibility={isSimple ? RatingVisibility.GONE : RatingVisibility.ALL}
          authorNamesDisplayType={isSimple ? undefined : isShortened ? 'shorthand' : 'normal'}
          setBookBeltSize={SetBookBeltSize.Medium}
          setBookBeltBottom={27}
          logParam={getSnakeCase(type)}
          onPress={handleClickBook}
        />
      )}
      logSwipeEvent={logSwipeEvent}
      onScroll={onScroll}
    />
  );
  return renderWrapper ? renderWrapper(list) : list;
});
