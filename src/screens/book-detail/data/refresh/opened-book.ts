import type { DownloadedItem, OpenedBook } from '#/bridges/host-contract';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem, getOwnershipData } from '#/models/book/ownership';

/** Updates the row of a book that the host's reader has opened: the user may just have got it, or a longer rental. */
export function updateOpenedItem(items: readonly MagicBook[], opened: OpenedBook & Partial<DownloadedItem>): MagicBook[] {
  const { id, ownership } = opened;
  const row = items.find(({ bookId, ownership: own }) => id === bookId || id === own?.bookId);
  if (!row) return [...items];
  const owned = ownership
    ? items.map(item => (item === row ? { ...item, ...getOwnershipData({ isOpened: item.isOpened, ownership }) } : item))
    : items;
  // The event describes the book, but not always its downloaded file.
  const known = { isDownloaded: false, isStreamingAvailable: row.isStreamingAvailable, ...row.downloadedItem };
  return buildUpdatedProductItem(owned, { ...known, ...opened });
}
