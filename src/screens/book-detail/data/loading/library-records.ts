import type { SellingBook } from '#/api/products';
import { LibraryBridge } from '#/bridges/LibraryBridge';

/** The phone records a book owned in another edition under that edition's id. */
export const fetchLibraryRecords = (items: readonly SellingBook[]) =>
  LibraryBridge.fetchBooks(items.map(({ book, ownership }) => ownership?.bookId || book.bookId));
