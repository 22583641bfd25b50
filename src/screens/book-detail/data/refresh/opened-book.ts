import type { DownloadedItem, OpenedBook } from '#/bridges/host-contract';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem, getOwnershipData } from '#/models/book/ownership';

/** The rows as they are once the reader has opened a book: it may have come to be owned, or owned for longer, just then. */
export function updateOpenedItem(items: readonly MagicBook[], opened: OpenedBook & Partial<DownloadedItem>): MagicBook[] {
  const { id, ownership } = opened;
  const row = items.find(({ bookId, ownership: own }) => id === bookId || id === own?.bookId);
  if (!row) return [...items];
  const owned = ownership
    ? items.map(item => (item === row ? { ...item, ...getOwnershipData({ isOpened: item.isOpened, ownership }) } : item))
    : items;
  // The event tells of the book, not always of its file.
  const known = { isDownloaded: false, isStreamingAvailable: row.isStreamingAvailable, ...row.downloadedItem };
  return buildUpdatedProductItem(owned, { ...known, ...opened });
}
