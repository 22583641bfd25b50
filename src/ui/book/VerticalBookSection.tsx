import { memo, type ReactElement, type Ref } from 'react';
import type { MagicBook } from '#/models/book/magic-book';
import { type BookGrid, VerticalBookList } from './VerticalBookList';

interface Props {
  books: readonly MagicBook[];
  isLoading?: boolean;
  ListEmptyComponent?: ReactElement;
  ListHeaderComponent?: ReactElement;
  listRef?: Ref<BookGrid>;
  loadMoreBooks?: () => unknown;
  onPressBook: (book: MagicBook, index: number) => void;
}

/** A page of books: the grid, or its skeleton until the first books are there. */
export const VerticalBookSection = memo(function VerticalBookSection({ loadMoreBooks, ...list }: Props) {
  return <VerticalBookList {...list} onEndReached={loadMoreBooks} />;
});
