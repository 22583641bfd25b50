import type { SellingBook } from '#/api/products';
import { convertProductListToMagicBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { fetchLibraryRecords } from '../loading/library-records';

export const getSellingBooks = async (items: readonly SellingBook[]): Promise<MagicBook[]> =>
  // The rows are shown even if the phone's library fails to answer.
  convertProductListToMagicBooks(items, await fetchLibraryRecords(items).catch(() => ({})));
