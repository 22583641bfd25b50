/*
 * Builds the Korean total shown for a book, such as 총 120화, from the store's count or, failing
 * that, from the number of rows loaded.
 */
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { MagicBook } from '#/models/book/magic-book';

/** Returns the Korean counter for the book's episodes or volumes. */
export const getUnit = ({ layout, serial }: Pick<MagicBook, 'layout' | 'serial'>): string =>
  serial?.unit || (layout === ContentsLayoutStyle.WebtoonWebnovel ? '화' : '권');

export function getTotalCountUnitText(book: Pick<MagicBook, 'layout' | 'serial' | 'set'>, loadedCount: number): string {
  const { layout, serial, set } = book;
  // `||` makes a serial total of 0 fall back to `loadedCount`, while a set's total of 0 is kept.
  const total = layout === ContentsLayoutStyle.EBook && set ? set.total : serial?.total || loadedCount;
  return `총 ${total}${getUnit(book)}`;
}
