import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/**
 * Whether an event of the host's reader belongs to the page of the book. E-books are compared by their own id, even
 * within a series, whose id is that of its first volume. Other books are compared by their series.
 */
export const isSameContentsHome = (
  { bookId, delegateId, layout }: Pick<MagicBook, 'bookId' | 'delegateId' | 'layout'>,
  { id, seriesId }: { id: string; seriesId?: string | null },
): boolean => (layout === ContentsLayoutStyle.EBook ? bookId === id : delegateId === seriesId);
