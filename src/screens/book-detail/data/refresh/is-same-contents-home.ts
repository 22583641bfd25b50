import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/**
 * Whether an event of the host's reader belongs to the book's page. Compares e-books by their own id, even in a series,
 * whose id is that of its first volume. Compares other books by their series.
 */
export const isSameContentsHome = (
  { bookId, delegateId, layout }: Pick<MagicBook, 'bookId' | 'delegateId' | 'layout'>,
  { id, seriesId }: { id: string; seriesId?: string | null },
): boolean => (layout === ContentsLayoutStyle.EBook ? bookId === id : delegateId === seriesId);
