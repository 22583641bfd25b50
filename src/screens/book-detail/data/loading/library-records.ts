import type { SellingBook } from '#/api/products';
import { LibraryBridge } from '#/bridges/LibraryBridge';

/** What the phone knows of the books. One owned in another edition is known under that edition's id. */
export const fetchLibraryRecords = (items: readonly SellingBook[]) =>
  LibraryBridge.fetchBooks(items.map(({ book, ownership }) => ownership?.bookId || book.bookId));
