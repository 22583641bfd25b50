/*
 * Shows books as a grid of cards. It gives `CardGrid` a function that draws one book, a way to get
 * its id and a key prefix, and passes the other grid props through. A press on a card comes back
 * with the book and its index. The drawing function and the id getter are exported as well, so
 * that another grid can use the same cards.
 */
import { memo } from 'react';
import type { CoverSize } from '#/api/resource-book';
import type { MagicBook } from '#/models/book/magic-book';
import { CardGrid, type CardGridHandle, type CardGridProps } from './CardGrid';
import { SetBookBeltSize } from './cover-sizes';
import { RatingVisibility, VidoDevi } from './VidoDevi';

export type BookGrid = CardGridHandle<MagicBook>;

/**
 * The omitted props are the ones that the list sets itself, so callers cannot pass them.
 */
interface Props extends Omit<CardGridProps<MagicBook>, 'drawCard' | 'getId' | 'items' | 'keyPrefix'> {
  books: readonly MagicBook[];
  isQuvoOnlyBadgeVisible?: boolean;
  /** `index` is the book's place in the whole list, from 0. */
  onPressBook: (book: MagicBook, index: number) => void;
}

/**
 * Defined outside the component, so the grid gets the same function at each render.
 */
export const getBookId = ({ bookId }: MagicBook) => bookId;

/** Returns the `drawCard` function of a book grid. */
export const bookCards =
  ({ isQuvoOnlyBadgeVisible, onPressBook }: Pick<Props, 'isQuvoOnlyBadgeVisible' | 'onPressBook'>) =>
  (book: MagicBook, index: number, coverSize: CoverSize) => (
    <VidoDevi
      authorNamesDisplayType="normal"
      book={book}
      coverSize={coverSize}
      index={index}
      isFlexible={false}
      isQuvoOnlyBadgeVisible={isQuvoOnlyBadgeVisible}
      onPress={onPressBook}
      ratingVisibility={RatingVisibility.ALL}
      setBookBeltBottom={27}
      setBookBeltSize={SetBookBeltSize.Medium}
      showBadgeList
    />
  );

/** A grid of books, or its skeleton until the first ones are there. */
export const VerticalBookList = memo(function VerticalBookList({ books, isQuvoOnlyBadgeVisible, onPressBook, ...grid }: Props) {
  const drawCard = bookCards({ isQuvoOnlyBadgeVisible, onPressBook });
  return <CardGrid {...grid} drawCard={drawCard} getId={getBookId} items={books} keyPrefix="vertical-book-list" />;
});
