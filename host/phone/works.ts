import type { LibraryEntry } from '../../store-server/control';

/** A single book, or the available books of a series. */
export interface Work {
  id: string;
  title: string;
  cover: string;
  isSeries: boolean;
  books: LibraryEntry[];
}

export function worksOf(books: readonly LibraryEntry[]): Work[] {
  const works = new Map<string, Work>();
  for (const book of books) {
    const { seriesId, title, cover } = book;
    const id = seriesId ?? book.id;
    const work = works.get(id);
    if (work) work.books.push(book);
    else works.set(id, { id, title: book.seriesTitle ?? title, cover, isSeries: seriesId !== null, books: [book] });
  }
  for (const work of works.values()) work.books.sort((a, b) => (a.volume ?? 0) - (b.volume ?? 0));
  return [...works.values()];
}

/** Reading progress as text, empty on the first page. */
export const progressText = ({ page, pages }: LibraryEntry): string =>
  page > 1 ? `${Math.min(100, Math.floor((page / pages) * 100))}% 읽음` : '';

const HOUR = 3_600_000;

const hoursLeft = ({ ownership }: LibraryEntry) =>
  ownership?.expirationDate ? Math.ceil((Date.parse(ownership.expirationDate) - Date.now()) / HOUR) : Infinity;

export const isExpired = (book: LibraryEntry): boolean => hoursLeft(book) <= 0;

export function ownershipText(book: LibraryEntry): string {
  if (!book.ownership) return '무료';
  const hours = hoursLeft(book);
  // Purchases have no expiry date or one far away, and so do rentals that haven't begun.
  if (hours > 10_000) return book.ownership.type === 'rental' ? '대여' : '소장';
  if (hours <= 0) return '대여 만료';
  return hours > 24 ? `대여 ${Math.floor(hours / 24)}일 남음` : `대여 ${hours}시간 남음`;
}
