/*
 * Resolves the books named in a request and puts them on a reader's wish list or into the cart.
 * `booksNamed` turns ids into books that are sold, and `addWishes` and `addToCart` pass such books
 * to `add`, which holds the shared rules and reports one outcome for the whole request.
 */
import { episodesSold, findBook, purchasePrice, rentalPrice, type Book } from '../catalogue/books.ts';
import { priceAs } from './orders.ts';
import { isTakenAs, type CartKind, type Reader } from './reader.ts';

export const LONGEST_WISH_LIST = 500;
export const LARGEST_CART = 200;

/** Single books by id, and whole series without the excluded books. */
export interface Selection {
  bookIds?: string[] | null;
  seriesIds?: string[] | null;
  excludedBookIds?: string[] | null;
}

/**
 * Only `null` means not for sale; a price of 0 counts as sold.
 */
const isSold = (book: Book, kind: CartKind | null) => (kind ? priceAs(book, kind) : (purchasePrice(book) ?? rentalPrice(book))) !== null;

/**
 * Unknown ids are dropped. A series id is looked up like a book's id, and the work of that book
 * supplies the episodes. Exclusions apply to books named singly too.
 */
export function booksNamed({ bookIds, seriesIds, excludedBookIds }: Selection, kind: CartKind | null): Book[] {
  const series = (seriesIds ?? []).flatMap(id => {
    const work = findBook(String(id))?.work;
    return work ? episodesSold(work) : [];
  });
  const named = (bookIds ?? []).flatMap(id => findBook(String(id)) ?? []);
  return [...named, ...series].filter(book => !excludedBookIds?.includes(book.id) && isSold(book, kind));
}

type Outcome = 'added' | 'known' | 'owned' | 'full';

/**
 * All or nothing: with room for 3 and 5 new books, the answer is `full` and none is stored. Books
 * already owned or listed are skipped without failing the rest. Without a kind, ownership is
 * checked as for a rental.
 */
function add(
  reader: Reader,
  books: Book[],
  kind: CartKind | null,
  has: (id: string) => boolean,
  room: number,
  put: (book: Book) => void,
): Outcome {
  const open = books.filter(({ id }) => !isTakenAs(reader.owned.get(id), kind ?? 'rental'));
  if (!open.length) return 'owned';
  const fresh = open.filter(({ id }) => !has(id));
  if (!fresh.length) return 'known';
  if (fresh.length > room) return 'full';
  fresh.forEach(put);
  return 'added';
}

export const addWishes = (reader: Reader, books: Book[], kind: CartKind | null) =>
  add(
    reader,
    books,
    kind,
    id => reader.wishes.has(id),
    LONGEST_WISH_LIST - reader.wishes.size,
    ({ id }) => reader.wishes.set(id, Date.now()),
  );

export const addToCart = (reader: Reader, books: Book[], kind: CartKind | null) =>
  add(
    reader,
    books,
    kind,
    id => reader.cart.has(id),
    LARGEST_CART - reader.cart.size,
    book => reader.cart.set(book.id, kind ?? (purchasePrice(book) ? 'purchase' : 'rental')),
  );
