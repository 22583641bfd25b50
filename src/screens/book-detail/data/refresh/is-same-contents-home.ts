import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/** Whether an event of the reader concerns the page of the book: e-books are known by themselves, all others by their series. */
export const isSameContentsHome = (
  { delegateId, layout }: Pick<MagicBook, 'delegateId' | 'layout'>,
  { id, seriesId }: { id: string; seriesId?: string | null },
): boolean => delegateId === (layout === ContentsLayoutStyle.EBook ? id : seriesId);
