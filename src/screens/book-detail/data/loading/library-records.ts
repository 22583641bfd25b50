import type { SellingBook } from '#/api/products';
import { LibraryBridge } from '#/bridges/LibraryBridge';

/** Fetches the phone's library records of the books. A book owned in another edition is recorded under that edition's id. */
export const fetchLibraryRecords = (items: readonly SellingBook[]) =>
  LibraryBridge.fetchBooks(items.map(({ book, ownership }) => ownership?.bookId || book.bookId));
