import type { MagicBook } from '#/models/book/magic-book';

type Own = Pick<MagicBook, 'bookId'> & { serial?: Pick<NonNullable<MagicBook['serial']>, 'serialId'> };

/** Merges all authors' works into one shelf, without duplicates and without the page's own work. */
export function buildAuthorSectionList({ bookId, serial }: Own, shelves: readonly { initialBooks: MagicBook[] }[]): MagicBook[] {
  const isOwn = (book: MagicBook) => book.bookId === bookId || (serial !== undefined && book.serial?.serialId === serial.serialId);
  const others = shelves.flatMap(({ initialBooks }) => initialBooks).filter(book => !isOwn(book));
  return Array.from(new Map(others.map(book => [book.bookId, book])).values());
}
