import type { BookFile, ResourceBook } from '#/api/resource-book';
import { isUseSeries } from './book-categories';

export const isFreeBook = (rentalPrice?: number | null, purchasePrice?: number | null) => rentalPrice === 0 || purchasePrice === 0;

/** Whether the file can be read while it downloads. */
export function isStreamingAvailable(file: BookFile): boolean {
  if (!file.comic) return false;
  return file.format === 'webtoon' || Boolean(file.webtoon) || (file.format === 'bom' && Boolean(file.pageCount));
}

/** Whether the id belongs to a set that is sold as one product. */
export const isSetSaleBook = (bookId: string) => bookId.startsWith('111');

type ExclusiveFacts = Pick<ResourceBook, 'categories' | 'isPreExclusive' | 'serial' | 'set'>;

/** Whether the store shows the book as its exclusive work. */
export function isDelegateQuvoOnly({ categories, isPreExclusive, serial, set }: ExclusiveFacts): boolean {
  if (set) return false;
  if (isPreExclusive && (!serial || !isUseSeries(categories))) return true;
  return Boolean(serial?.isEntireSeriesPreExclusive || serial?.isNewEpisodePreExclusive);
}
