// ?list=plain&count=5000 shows 5,000 books in one of the `lists` below.
import '../host/fonts.css';
import { createRoot } from 'react-dom/client';
import { FlatList } from 'react-native';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import type { MagicBook } from '#/models/book/magic-book';
import { VerticalRankingBookSection } from '#/screens/store-lists/ranked-books/VerticalRankingBookSection';
import { CardRow } from '#/ui/book/CardGrid';
import { useVerticalBookCoverSize } from '#/ui/book/useVerticalBookCoverSize';
import { bookCards, getBookId, VerticalBookList } from '#/ui/book/VerticalBookList';
import { COMMON_SECTION_ITEM_TEXTAREA } from '#/ui/layout/sizes';
import { PlatList } from '#/ui/lists/PlatList';
import { AppContexts } from '../host/AppContexts';
import { Books, someBooks } from '../host/gallery/books';

/**
 * Counts towards the row length below, so it has to equal the space actually left between rows.
 */
const ROW_GAP = 16;
const press = () => {};
/**
 * Created once, so that rows get the same function at each render.
 */
const drawCard = bookCards({ onPressBook: press });

interface ListProps {
  books: MagicBook[];
}

/**
 * `Windowed` and `Plain` both take their rows from here, so a difference between their results
 * comes from the list and not from the cards.
 */
function useRows(books: MagicBook[]) {
  const { width, height, rowBookCount } = useVerticalBookCoverSize();
  const rows = arrayToDoubleArray(books, rowBookCount);
  const coverSize = { width, height };
  // `firstIndex` is the position of the row's first book among all books: with 3 books in a row,
  // row 4 starts at 12.
  const renderRow = (item: MagicBook[], index: number) => (
    <CardRow {...{ coverSize, drawCard }} firstIndex={index * rowBookCount} getId={getBookId} items={item} />
  );
  // The cover, the text under it and the gap. `PlatList` gets this as the size of an item, so it
  // must match the height that a row really takes.
  return { rows, renderRow, rowLength: height + COMMON_SECTION_ITEM_TEXTAREA + ROW_GAP };
}

const Grid = ({ books }: ListProps) => <VerticalBookList books={books} onPressBook={press} />;

function Windowed({ books }: ListProps) {
  const { rows, renderRow, rowLength } = useRows(books);
  return (
    <PlatList data={rows} itemSize={rowLength} initialNumToRender={5} keyExtractor={(_, index) => String(index)} renderItem={renderRow} />
  );
}

function Plain({ books }: ListProps) {
  // Leaves `rowLength` unused: `FlatList` gets no layout here and has to measure the rows itself.
  const { rows, renderRow } = useRows(books);
  return <FlatList data={rows} keyExtractor={(_, index) => String(index)} renderItem={({ item, index }) => renderRow(item, index)} />;
}

const Ranked = ({ books }: ListProps) => (
  <VerticalRankingBookSection books={books} isLoading={false} onEndReached={press} onPress={press} />
);

const lists = { grid: Grid, ranked: Ranked, windowed: Windowed, plain: Plain };
const asked = new URLSearchParams(window.location.search);
/**
 * The address must name one of the keys above. The cast hides any other value, for which `List` is
 * undefined and can't be rendered.
 */
const List = lists[asked.get('list') as keyof typeof lists];

/**
 * Repeats the loaded books up to `count`, giving each copy its index as its id, so that ids stay
 * unique. With 60 books loaded, copy 60 shows the first book again under the id "60". Without a
 * `count` the list is empty, as `Number(null)` is 0.
 */
function Page() {
  return (
    <Books ids={someBooks(60)}>
      {known => (
        <List
          books={Array.from({ length: Number(asked.get('count')) }, (_, index) => ({
            ...known[index % known.length]!,
            bookId: String(index),
          }))}
        />
      )}
    </Books>
  );
}

createRoot(document.getElementById('root')!).render(
  <AppContexts>
    <Page />
  </AppContexts>,
);
