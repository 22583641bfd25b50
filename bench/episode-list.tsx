// The 3,000 episodes of one series: ?list=app in the app's list, ?list=plain in the toolkit's. With &selects they can be
// ticked by a drag.
import '../host/fonts.css';
import { useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { FlatList, View } from 'react-native';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import { loadProducts } from '#/screens/book-detail/data/products/load-products';
import { getSellingBooks } from '#/screens/book-detail/data/products/selling-books';
import { EpisodeRow } from '#/screens/book-detail/episode-list/EpisodeRow';
import { EpisodeSkeleton } from '#/screens/book-detail/episode-list/EpisodeSkeleton';
import { openPages } from '#/screens/book-detail/episode-list/paging/episode-pages';
import { EpisodeRows } from '#/screens/book-detail/episode-list/paging/EpisodeRows';
import { useDraggable } from '#/screens/book-detail/selectable-list/drag/useDraggable';
import { SelectableProduct } from '#/screens/book-detail/selectable-list/list/SelectableProduct';
import { SelectableProductList } from '#/screens/book-detail/selectable-list/list/SelectableProductList';
import { SelectableProductType } from '#/store/selectable-product-state';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';
import { AppContexts } from '../host/AppContexts';
import { EXAMPLE_BOOKS } from '../store-server/catalogue/example-books';

const SERIES = EXAMPLE_BOOKS.longSeries;
/**
 * The rows and the drag must be given the same type, since both work on the selection of that
 * type.
 */
const TAB = SelectableProductType.PURCHASE;
const order = ProductsSortType.FIRST;

/** Repeats the store's first page of episodes until there are 3,000. */
async function loadEpisodes(): Promise<MagicBook[]> {
  const { answer } = await loadProducts({ bookId: SERIES, limit: 200, offset: 0, order });
  const known = await getSellingBooks(answer.data.sellingBooks);
  // The copies get their index as a new id, since `PlainList` uses ids as keys and repeated ones
  // would clash. With 200 episodes known, item 200 looks like the first but has the id "200".
  return Array.from({ length: 3000 }, (_, index) => ({ ...known[index % known.length]!, bookId: String(index) }));
}

const nothing = () => {};
/**
 * `AppList` and `PlainList` share this function, so their rows are the same and only the lists
 * around them differ.
 */
const drawRow = (item: MagicBook) => (
  <EpisodeRow
    needsAdultsOnlyBadge
    productItem={item}
    selectorKey=""
    sortType={order}
    handleClickBook={nothing}
    onPressCover={nothing}
    updateProductItem={nothing}
  />
);
/**
 * The selectable counterpart of `drawRow`, for the toolkit's list; `SelectableProductList` gets
 * the items and draws its own rows.
 */
const drawSelectable = (item: MagicBook) => (
  <SelectableProduct
    needsAdultsOnlyBadge
    layout={ContentsLayoutStyle.WebtoonWebnovel}
    productItem={item}
    productType={TAB}
    onPress={nothing}
  />
);

interface Props {
  items: MagicBook[];
}

const AppList = ({ items }: Props) => (
  <EpisodeRows
    footerHeight={0}
    pages={openPages(items, {}, 0)}
    renderItem={drawRow}
    Skeleton={EpisodeSkeleton}
    onRefresh={nothing}
    onScroll={nothing}
  />
);

const AppSelectableList = ({ items }: Props) => (
  <SelectableProductList
    isFirstTab
    needsAdultsOnlyBadge
    isActionButtonVisible={false}
    layout={ContentsLayoutStyle.WebtoonWebnovel}
    pagination={{}}
    productItems={items}
    productType={TAB}
    screenName="bench"
    selectorKey=""
    serialId={SERIES}
    sortType={order}
  />
);

/**
 * Tells `FlatList` where a row is without measuring it: row 10 starts at ten row heights. This
 * holds only while rows are exactly `PRODUCT_ITEM_HEIGHT` high and nothing stands above them.
 */
const place = (_: unknown, index: number) => ({ index, length: PRODUCT_ITEM_HEIGHT, offset: index * PRODUCT_ITEM_HEIGHT });

function PlainList({ items, selects }: Props & { selects: boolean }) {
  // A ref rather than state, so that scrolling doesn't render the list again, which would distort
  // the measurement.
  const offset = useRef(0);
  // Called even when nothing can be selected, because hooks can't be conditional; its component is
  // added below only with `selects`.
  const { DraggableComponent } = useDraggable(TAB, items, PRODUCT_ITEM_HEIGHT, offset, nothing);
  return (
    <View style={{ flex: 1 }}>
      <FlatList
        data={items}
        getItemLayout={place}
        keyExtractor={({ bookId }) => bookId}
        renderItem={({ item }) => (selects ? drawSelectable(item) : drawRow(item))}
        onScroll={({ nativeEvent }) => {
          // Keeps the offset that was handed to `useDraggable` up to date, as the rows move under
          // a finger that stays in place.
          offset.current = nativeEvent.contentOffset.y;
        }}
      />
      {selects && DraggableComponent}
    </View>
  );
}

const asked = new URLSearchParams(window.location.search);
/**
 * Its presence is enough: `&selects` without a value turns selection on.
 */
const selects = asked.has('selects');
const AppOne = selects ? AppSelectableList : AppList;
/**
 * Loaded before the first render, so both lists start with all 3,000 episodes and no loading falls
 * into the scroll.
 */
const items = await loadEpisodes();
// Any value of `list` other than `app`, or none, shows the toolkit's list.
createRoot(document.getElementById('root')!).render(
  <AppContexts>{asked.get('list') === 'app' ? <AppOne items={items} /> : <PlainList items={items} selects={selects} />}</AppContexts>,
);
