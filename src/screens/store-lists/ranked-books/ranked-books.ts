import type { MagicBook } from '#/models/book/magic-book';

export interface RankedBook {
  book: MagicBook;
  /** Position in the whole list, from 0. */
  index: number;
  /** Rank from 1. Books that the store recommends have none and aren't counted. */
  rank?: number;
}

/** Ranks the books, skipping recommended ones, which any page of a ranking may contain. */
export function rankBooks(books: readonly MagicBook[]): RankedBook[] {
  let rank = 0;
  return books.map((book, index) => (book.isRecommended ? { book, index } : { book, index, rank: (rank += 1) }));
}

/** Returns the number of episodes or volumes, or else the publisher. */
export function getSubtitle({ publisherName = '', serial, set }: MagicBook, isPublisherNameVisible: boolean): string {
  if (isPublisherNameVisible) return publisherName;
  if (serial) return `총 ${serial.total}${serial.unit}`;
  return set ? `총 ${set.total}권` : publisherName;
}
