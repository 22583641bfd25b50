import { Fragment, memo } from 'react';
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import type { PlainSection } from '#/models/store-home/sections';
import { GENRE_HOME_RANKING_LIST_LENGTH, getBookRanking, getHorizontalBookListMap, ITEM_COUNT_PER_UNIT } from '#/ui/book/ranking';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  COMMON_SECTION_ITEM_SEPARATOR,
  COMMON_SECTION_SEPARATOR,
  COMMON_SECTION_VERTICAL_SPACING,
} from '#/ui/layout/sizes';
import { HORIZONTAL_MARGIN } from '#/ui/lists/SnapList';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { SnapListWithScrollContext } from '../kit/SnapListWithScrollContext';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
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
  const loaded = useSectionItemsFilter(section);
  const { id, items, moreDetailsResourceUrl, title } = loaded;
  const wrapper = useSectionWrapper(loaded, onLayout);
  const { width: windowWidth } = useWindowInfo();
  const { height, viewableColumnCount, width } = useRankingBookContainerSize();
  const columns = getHorizontalBookListMap(items, GENRE_HOME_RANKING_LIST_LENGTH, ITEM_COUNT_PER_UNIT);
  const lastColumns = items.length % viewableColumnCount || viewableColumnCount;
  const endWidth = Math.max(0, windowWidth - (2 * HORIZONTAL_MARGIN + lastColumns * width));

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

  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <SectionNavigationBar title={title} onPress={moreDetailsResourceUrl ? () => onPressNavigate(section) : undefined} />
      <ViewableWrapper section={loaded}>
        <SnapListWithScrollContext
          containerWidth={width}
          contentContainerStyle={listStyle}
          data={columns}
          FooterComponent={endWidth > 0 ? <EmptyBlock width={endWidth} /> : null}
          initialNumToRender={Math.ceil(windowWidth / width)}
          keyPrefix={title}
          logSwipeEvent={logSwipeEvent}
          renderItem={drawColumn}
          scrollEventContext={scrollEventContext}
          sectionId={id}
          snapToOffsets={columns.map((_, column) => (column + 1) * width * viewableColumnCount)}
          viewableColumnCount={viewableColumnCount}
        />
      </ViewableWrapper>
      <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />
    </View>
  );
});
