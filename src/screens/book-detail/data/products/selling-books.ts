import type { SellingBook } from '#/api/products';
import { convertProductListToMagicBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { fetchLibraryRecords } from '../loading/library-records';

/** Rows for what the server sells, with what the phone knows of them. */
export const getSellingBooks = async (items: readonly SellingBook[]): Promise<MagicBook[]> =>
  // A library that doesn't answer must not keep the rows away.
  convertProductListToMagicBooks(items, await fetchLibraryRecords(items).catch(() => ({})));
