import type { MagicBook } from '#/models/book/magic-book';

export interface RankedBook {
  book: MagicBook;
  /** The place in the whole list, from 0. */
  index: number;
  /** From 1, not counting the books that the store recommends: those have none. */
  rank?: number;
}

/** Any page of a ranking may bring a recommended book; the books around it keep their ranks. */
export function rankBooks(books: readonly MagicBook[]): RankedBook[] {
  let rank = 0;
  return books.map((book, index) => (book.isRecommended ? { book, index } : { book, index, rank: (rank += 1) }));
}

/** How much of it there is, or who published it. */
export function getSubtitle({ publisherName = '', serial, set }: MagicBook, isPublisherNameVisible: boolean): string {
  if (isPublisherNameVisible) return publisherName;
  if (serial) return `총 ${serial.total}${serial.unit}`;
  return set ? `총 ${set.total}권` : publisherName;
}
