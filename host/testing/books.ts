import { getBooks } from '#/api/books';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';

/** A book of the store's catalogue as the app lists it, with traits of its own where a test needs them. */
export async function storeBook(id: string, traits: Partial<MagicBook> = {}): Promise<MagicBook> {
  const answer = await getBooks(id);
  return { ...convertResourceBookToMagicBook({ book: answer!.data.book, isSingleBookLayoutIfNeeded: true }), ...traits };
}
