/*
 * Describes books the way the library shows them, by joining catalogue data with what the reader
 * owns and the page reached. `libraryOf` does this for all owned books, while `toLibraryEntry`
 * also accepts a book that isn't owned.
 */
import {
  dateText,
  fileOf,
  findBook,
  isForAdults,
  isFreeBook,
  isSeries,
  pagesOf,
  seriesId,
  titleOf,
  type Book,
} from '../catalogue/books.ts';
import { coverOf } from '../catalogue/resource-book.ts';
import type { LibraryEntry } from '../control.ts';
import type { Owned, Reader } from './reader.ts';

/**
 * Gives `null` for a book that isn't owned, whereas a `null` expiration date means owned without
 * an end.
 */
export const ownershipOf = (id: string, owned: Owned | undefined) =>
  owned ? { bookId: id, type: owned.type, expirationDate: owned.until === null ? null : dateText(owned.until) } : null;

export function toLibraryEntry(domain: string, reader: Reader, book: Book): LibraryEntry {
  const { work, id, number } = book;
  const file = fileOf(book);
  const ownership = ownershipOf(id, reader.owned.get(id));
  // The series fields are `null` together for a single book. A book without a stored page starts
  // at 1, and a free book counts as a trial only while it isn't owned.
  return {
    id,
    title: titleOf(book),
    seriesId: isSeries(work) ? seriesId(work) : null,
    seriesTitle: isSeries(work) ? work.title : null,
    volume: isSeries(work) ? number : null,
    unit: work.unit,
    cover: coverOf(domain, id, false).large,
    format: file.format,
    pages: pagesOf(book),
    page: reader.pages.get(id) ?? 1,
    isAdultsOnly: isForAdults(book),
    isComic: file.comic,
    isWebtoon: file.webtoon,
    isTrial: !ownership && isFreeBook(book),
    ownership: ownership && { type: ownership.type, expirationDate: ownership.expirationDate },
  };
}

export const libraryOf = (domain: string, reader: Reader) =>
  [...reader.owned.keys()].flatMap(id => {
    // Owned ids that the catalogue doesn't know are left out.
    const book = findBook(id);
    return book ? [toLibraryEntry(domain, reader, book)] : [];
  });
