/*
 * Renders one tab of a category, either as a loading placeholder or as the live list with its
 * total and sort order. CategoryPage owns the order and passes it down to CategoryBooks, which
 * loads the matching books and total through useCategoryBooks. Choosing another order in the
 * action sheet goes back up through onChangeOrder, and the new value then changes the query. Both
 * the placeholder and the live list draw through Books, so they share one layout for each kind of
 * tab.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { useScreenName } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import type { MagicBook } from '#/models/book/magic-book';
import { type CATEGORY_TABS, CategoryTab, formatOrder, type Order } from '#/models/store-home/category-tables';
import { Genre } from '#/models/store-home/genres';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { NoBooks } from '#/ui/lists/NoBooks';
import { useNotifyRenderFinishedEffect } from '#/ui/screen/render-time';
import { VerticalRankingBookSection } from '../ranked-books/VerticalRankingBookSection';
import { CountAndOrder, CountAndOrderSkeleton } from './CountAndOrder';
import { useCategoryBooks } from './useCategoryBooks';
import { useFailureDialog } from './useFailureDialog';

interface Props {
  category: Readonly<RouteParams['CategoryDetail']>;
  /** Whether the page may load and keep data. */
  isAlive: boolean;
  tab: (typeof CATEGORY_TABS)[keyof typeof CATEGORY_TABS];
}

/** One tab of a category. The sort order is kept while the books are unmounted. */
export const CategoryPage = memo(function CategoryPage({ category, isAlive, tab }: Props) {
  // The tab's initial order is read on the first mount only. The state lives here and not in
  // CategoryBooks because that component unmounts whenever isAlive turns false.
  const [order, setOrder] = useState<Order>(tab.initialOrder);
  return (
    <View style={styles.page}>
      {isAlive ? (
        <CategoryBooks category={category} order={order} tab={tab} onChangeOrder={setOrder} />
      ) : (
        <>
          <CountAndOrderSkeleton />
          <Books isLoading books={NO_BOOKS} genre={category.genre} tab={tab.tab} onEndReached={ignore} onPress={ignore} />
        </>
      )}
    </View>
  );
});

/**
 * One shared array, so the placeholder list gets the same reference on every render.
 */
const NO_BOOKS: MagicBook[] = [];
const ignore = () => {};

/**
 * No isAlive here: this component is mounted only while the page is alive, so mounting it is what
 * starts the loading.
 */
interface CategoryBooksProps extends Omit<Props, 'isAlive'> {
  order: Order;
  onChangeOrder: (order: Order) => void;
}

function CategoryBooks({ category, onChangeOrder, order, tab: { orderList, tab, tabTitle } }: CategoryBooksProps) {
  const { categoryId, categoryTitle, genre, subCategoryTitle } = category;
  const screenName = useScreenName();
  const openBook = useOpenBookContentsHome();
  // On the bestseller tab the hook sends the order as the ranking period; on other tabs it is the
  // sort order.
  const { books, failure, fetchMoreBooks, isLoading, totalCount } = useCategoryBooks({ categoryId, genre, order, tab });
  useFailureDialog(failure);
  // The hook also reports isLoading after the first page has failed, so a failed load doesn't
  // count as a finished render.
  useNotifyRenderFinishedEffect({ condition: !isLoading, key: screenName });

  const pressBook = ({ analyticParams, delegateId }: MagicBook, index: number) => {
    openBook({ from: screenName, id: delegateId });
    // The item is the series and the episode is the single book. A book without a serialTitle is
    // logged with its own title in both names.
    Analytics.logEvent(screenName, 'select', 'item', {
      category: categoryTitle,
      genre,
      index,
      itemEpisodeId: analyticParams.bookId,
      itemEpisodeName: analyticParams.title,
      itemId: delegateId,
      itemName: analyticParams.serialTitle || analyticParams.title,
      subCategory: subCategoryTitle,
      tab: tabTitle,
    });
  };
  // The sheet shows labels only, so the labels must stay in the order of orderList for the pressed
  // index to lead back to an Order. The current choice is marked by its label too, which needs
  // formatOrder to give each entry a different text.
  const pressOrder = () =>
    ActionSheetHandler.showActionSheet({
      items: orderList.map(formatOrder),
      screenName,
      selectedItem: formatOrder(order),
      onPressItem: (label, index) => {
        // The index comes from items mapped one to one from orderList, hence the non-null
        // assertion: pressing the second label gives index 1 and so orderList[1].
        onChangeOrder(orderList[index]!);
        Analytics.logEvent(screenName, 'select', 'order', {
          category: categoryTitle,
          genre,
          order: label,
          subCategory: subCategoryTitle,
          tab: tabTitle,
        });
      },
    });

  // The total has three cases: undefined shows the skeleton, 0 shows no row, and a positive number
  // shows the row. Boolean() matters for 0, because a bare 0 would be rendered as text outside a
  // Text component, which React Native rejects.
  return (
    <>
      {totalCount === undefined && <CountAndOrderSkeleton />}
      {Boolean(totalCount) && <CountAndOrder count={totalCount!} order={formatOrder(order)} onPressOrder={pressOrder} />}
      <Books
        // The key resets the scroll offset when the sort order changes.
        key={order}
        {...{ books, genre, isLoading, tab }}
        onEndReached={fetchMoreBooks}
        onPress={pressBook}
      />
    </>
  );
}

interface BooksProps {
  books: readonly MagicBook[];
  genre: string;
  isLoading: boolean;
  /**
   * Decides between grid and rows, and whether ranks are shown.
   */
  tab: CategoryTab;
  onEndReached: () => unknown;
  onPress: (book: MagicBook, index: number) => void;
}

/** Shows the tab of all books as a grid, other tabs as rows, and bestsellers with ranks. */
const Books = ({ genre, onPress, tab, ...list }: BooksProps) =>
  tab === CategoryTab.All ? (
    <VerticalBookList {...list} ListEmptyComponent={<NoBooks />} onPressBook={onPress} />
  ) : (
    <VerticalRankingBookSection
      {...list}
      isPublisherNameVisible={genre === Genre.Book}
      isRankVisible={tab === CategoryTab.Bestseller}
      ListEmptyComponent={<NoBooks />}
      onPress={onPress}
    />
  );

const styles = StyleSheet.create({
  page: { flex: 1 },
});
