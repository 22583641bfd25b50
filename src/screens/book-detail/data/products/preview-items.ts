import type { MagicBook } from '#/models/book/magic-book';

/** Maximum number of episodes on a book's page. */
const VIEWABLE = 5;

/** The rows from the last read episode on, or from the first one. The last episode isn't shown alone. */
export function getPreviewItems(items: readonly MagicBook[], lastReadId?: string): MagicBook[] {
  const start = Math.max(
    items.findIndex(({ bookId }) => bookId === lastReadId),
    0,
  );
  return start === items.length - 1 ? items.slice(-2) : items.slice(start, start + VIEWABLE);
}
