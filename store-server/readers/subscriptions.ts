import { booksOf, findBook, mainBook, type Book } from '../catalogue/books.ts';
import { isOwnedNow, type Reader } from './reader.ts';

/** The subscription lends a set volume by volume. */
export const lentBooks = ({ work }: Book): Book[] => (work.isSet ? booksOf(work) : [mainBook(work)]);

/** Returns the borrowed books, newest first. */
export const shelfOf = (reader: Reader): Book[] =>
  [...reader.owned]
    .filter(([, { type }]) => type === 'davavezizi')
    .toSorted(([, a], [, b]) => b.at - a.at)
    .flatMap(([id]) => findBook(id) ?? []);

/** Lends only to subscribers, and only books that they don't own. */
export function borrow(reader: Reader, ids: string[]) {
  if (!reader.hasTicket) return;
  for (const id of ids) {
    if (findBook(id)?.work.isSelect && !isOwnedNow(reader.owned.get(id))) {
      reader.owned.set(id, { type: 'davavezizi', at: Date.now(), until: null });
    }
  }
}

export function giveBack(reader: Reader, ids: string[]) {
  for (const id of ids) if (reader.owned.get(id)?.type === 'davavezizi') reader.owned.delete(id);
}
