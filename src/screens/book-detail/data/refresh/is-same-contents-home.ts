import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/**
 * Whether an event of the reader concerns the page of the book: e-books are known by themselves, also those of a series
 * that has the id of its first volume; all others by their series.
 */
export const isSameContentsHome = (
  { bookId, delegateId, layout }: Pick<MagicBook, 'bookId' | 'delegateId' | 'layout'>,
  { id, seriesId }: { id: string; seriesId?: string | null },
): boolean => (layout === ContentsLayoutStyle.EBook ? bookId === id : delegateId === seriesId);
