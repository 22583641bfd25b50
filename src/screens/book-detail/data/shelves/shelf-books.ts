/*
 * Converts store books into the app's book model for a shelf; a missing or `null` list gives an
 * empty one.
 */
import type { ResourceBook } from '#/api/resource-book';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';

export const toShelfBooks = (books?: readonly ResourceBook[] | null): MagicBook[] =>
  (books ?? []).map(book => convertResourceBookToMagicBook({ book, isSingleBookLayoutIfNeeded: true }));
