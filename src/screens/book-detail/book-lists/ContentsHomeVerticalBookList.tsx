/*
 * Shows one shelf in full, with its sort order and endless scrolling. The outer component looks up
 * how the shelf's type is loaded, and the inner one joins those loaders to the paging hook and the
 * list. The sort order is the state they share: it is part of the query key, so a new order starts
 * again from a first page.
 */
import { useState } from 'react';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { useRouteParams, useScreenName } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import { useBookPages } from '#/models/book/useBookPages';
import { VerticalBookSortType } from '#/ui/book/book-sort';
import { useVerticalBook } from '#/ui/book/useVerticalBook';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { ListRefresh } from '#/ui/network-error/ListRefresh';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { SectionNavigationSubBar } from '#/ui/screen/SectionNavigationSubBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { SHELF_PAGES } from './shelf-pages';

/** A whole shelf of a book's page: a collection or a series. */
export function ContentsHomeVerticalBookList() {
  const { section } = useRouteParams('ContentsHomeVerticalBookList');
  // Not every section type has an entry. For one without, the frame stays empty, and because
  // `ShelfBooks` isn't rendered, its hooks never run without loaders.
  const pages = SHELF_PAGES[section.type];
  return (
    <ScreenFrame>
      {pages && (
        <>
          <NavigationBar title={section.title} iconThemeColor={VizeDezoz.fillPrimary} titleThemeColor={VizeDezoz.fillPrimary} />
          <ShelfBooks pages={pages} section={section} />
        </>
      )}
    </ScreenFrame>
  );
}

interface Props {
  pages: NonNullable<(typeof SHELF_PAGES)[keyof typeof SHELF_PAGES]>;
  section: RouteParams['ContentsHomeVerticalBookList']['section'];
}

/**
 * The total comes from the route, not from the loaded pages, so the count can be read before the
 * first page arrives and also when it fails. 1234 is shown as "1,234개 작품", and a missing total as
 * 0.
 */
function ShelfBooks({ pages: { loadFirst, loadMore, queryKey }, section: { id = '', title, total = 0, type } }: Props) {
  const [sortType, setSortType] = useState<VerticalBookSortType>(VerticalBookSortType.LATEST);
  const { listRef, onPressBook, onPressOrder } = useVerticalBook({
    screenName: useScreenName(),
    sectionTitle: title,
    setSortType,
    sortType,
    type,
  });
  // Without an address the first page is loaded, by id and order; with one, the address is enough,
  // since it already contains the order. Leaving `sortType` out of the key would mix the pages of
  // different orders.
  const { books, fetchMoreBooks, isLoading, isLoadingError, refetch } = useBookPages({
    loadPage: address => (address ? loadMore(address) : loadFirst(id, sortType)),
    queryKey: queryKey(id, sortType),
  });
  return (
    <VerticalBookList
      books={books}
      isLoading={isLoading}
      ListEmptyComponent={isLoadingError ? <ListRefresh onRefresh={refetch} /> : undefined}
      ListHeaderComponent={
        <SectionNavigationSubBar title={`${getNumberWithComma(total)}개 작품`} sortType={sortType} onPressSortType={onPressOrder} />
      }
      listRef={listRef}
      onEndReached={fetchMoreBooks}
      onPressBook={onPressBook}
    />
  );
}
