import { useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { useRouteParams, useScreenName } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import type { MagicBook } from '#/models/book/magic-book';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { VerticalBookSortType } from '#/ui/book/book-sort';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { useVerticalBook } from '#/ui/book/useVerticalBook';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { NoBooks } from '#/ui/lists/NoBooks';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedEffect, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { SectionNavigationSubBar } from '#/ui/screen/SectionNavigationSubBar';
import { useHashtagBookList, useVerticalBookList } from './useVerticalBookList';

type Params = Readonly<RouteParams['GenreHomeVerticalBookList']>;

/** All books of a store-home section, or all books with a keyword. */
export function GenreHomeVerticalBookList() {
  const params = useRouteParams('GenreHomeVerticalBookList');
  const isHashtag = params.layout === SectionLayout.Keyword;
  useNotifyRenderStarted(useScreenName());
  return (
    <ScreenFrame>
      <NavigationBar title={isHashtag ? `#${params.title}` : params.title} />
      {isHashtag ? <HashtagBooks key={params.resourceUrl} {...params} /> : <SectionBooks {...params} />}
    </ScreenFrame>
  );
}

const TopSpace = <EmptyBlock height={16} />;

function SectionBooks({ layout, resourceUrl, title }: Params) {
  const screenName = useScreenName();
  const { books, fetchMoreBooks, isLoading, isLoadingError, refetch } = useVerticalBookList(resourceUrl);
  const { listRef, onPressBook } = useVerticalBook({ screenName, sectionTitle: title, type: layout });
  useNotifyRenderFinishedEffect({ condition: !isLoading, key: screenName });
  return (
    <VerticalBookList
      books={books}
      isLoading={isLoading}
      ListEmptyComponent={<NoBooks onRefresh={isLoadingError ? refetch : undefined} />}
      ListHeaderComponent={TopSpace}
      listRef={listRef}
      onEndReached={fetchMoreBooks}
      onPressBook={onPressBook}
    />
  );
}

function HashtagBooks({ layout, resourceUrl, title }: Params) {
  const screenName = useScreenName();
  const openBook = useOpenBookContentsHome();
  const [sortType, setSortType] = useState<VerticalBookSortType>(VerticalBookSortType.SALE);
  const { books, fetchMoreBooks, isLoading, isLoadingError, refetch, total } = useHashtagBookList(resourceUrl, sortType);
  const { listRef, onPressOrder } = useVerticalBook({ screenName, sectionTitle: title, setSortType, sortType, type: layout });
  useNotifyRenderFinishedEffect({ condition: !isLoading, key: screenName });

  const pressBook = ({ bookId }: MagicBook, index: number) => {
    Analytics.logEvent(screenName, 'select', 'item', { index, itemId: bookId, keyword: title, sectionTitle: title, type: 'keyword' });
    openBook({ from: screenName, id: bookId, target: 'keyword' });
  };
  return (
    <VerticalBookList
      books={books}
      isLoading={isLoading}
      ListEmptyComponent={<NoBooks onRefresh={isLoadingError ? refetch : undefined} />}
      ListHeaderComponent={
        <SectionNavigationSubBar title={`${getNumberWithComma(total)}개 작품`} sortType={sortType} onPressSortType={onPressOrder} />
      }
      listRef={listRef}
      onEndReached={fetchMoreBooks}
      onPressBook={pressBook}
    />
  );
}
