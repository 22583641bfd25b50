/*
 * Cuts a ranking into columns of books and shows them in a list that snaps page by page.
 * `useSectionItemsFilter` supplies the books and may swap the ranking's own list for another.
 * `useRankingBookContainerSize` supplies the row size and the number of columns to a page. The
 * same width sizes the rows, the list's columns and the snap offsets, so a change to one must
 * reach the others.
 */
import { Fragment, memo } from 'react';
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import type { PlainSection } from '#/models/store-home/sections';
import { GENRE_HOME_RANKING_LIST_LENGTH, getBookRanking, getHorizontalBookListMap, ITEM_COUNT_PER_UNIT } from '#/ui/book/ranking';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { TitledSection } from '../kit/TitledSection';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { HorizontalRankingBook } from './HorizontalRankingBook';
import { useRankingBookContainerSize } from './useRankingBookContainerSize';
import { useSectionItemsFilter } from './useSectionItemsFilter';

interface Props {
  section: PlainSection<'Bestseller' | 'ReadingBook'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressBook: SectionProps['onPressBook'];
  onPressNavigate: SectionProps['onPressHeader'];
}

const listStyle = { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingBottom: COMMON_SECTION_SEPARATOR };

/** Numbered books in columns that turn page by page. */
export const HorizontalRankingBookSection = memo(function HorizontalRankingBookSection({
  logSwipeEvent,
  onLayout,
  onPressBook,
  onPressNavigate,
  scrollEventContext,
  section,
}: Props) {
  // If the list is swapped, `items` stays empty until the other list has arrived.
  const loaded = useSectionItemsFilter(section);
  const { id, items, moreDetailsResourceUrl, title } = loaded;
  const { width: windowWidth } = useWindowInfo();
  const { height, viewableColumnCount, width } = useRankingBookContainerSize();
  // The unit size given here must be the one given to `getBookRanking` below, or the numbers no
  // longer match the books' places.
  const columns = getHorizontalBookListMap(items, GENRE_HOME_RANKING_LIST_LENGTH, ITEM_COUNT_PER_UNIT);

  // The rank is worked out from the column and the place in it, not read from the book. The gap is
  // drawn before each row but the first, so a column has none at its top.
  const drawColumn = (books: MagicBook[], column: number) => (
    <View>
      {books.map((book, place) => (
        <Fragment key={book.bookId}>
          {place > 0 && <EmptyBlock height={COMMON_SECTION_ITEM_SEPARATOR} />}
          <HorizontalRankingBook
            book={book}
            containerHeight={height}
            containerWidth={width}
            ranking={getBookRanking(column, place, ITEM_COUNT_PER_UNIT)}
            section={section}
            onPress={onPressBook}
          />
        </Fragment>
      ))}
    </View>
  );

  // A page is `width * viewableColumnCount`: two columns of 360 snap at 720, 1440 and so on, one
  // column of 327 at 327, 654. The first render rounds up to include a partly visible column, so a
  // window of 390 with columns of 327 starts with 2.
  return (
    <TitledSection section={loaded} onLayout={onLayout} onPressTitle={moreDetailsResourceUrl ? () => onPressNavigate(section) : undefined}>
      <SnapListWithScrollContext
        containerWidth={width}
        contentContainerStyle={listStyle}
        data={columns}
        initialNumToRender={Math.ceil(windowWidth / width)}
        keyPrefix={title}
        logSwipeEvent={logSwipeEvent}
        renderItem={drawColumn}
        scrollEventContext={scrollEventContext}
        sectionId={id}
        snapToOffsets={columns.map((_, column) => (column + 1) * width * viewableColumnCount)}
        viewableColumnCount={viewableColumnCount}
      />
    </TitledSection>
  );
});
