import { SHELVES } from './shelves.ts';
import { workByCode, type Work } from './works.ts';

/** One thing that can be bought: an episode, a volume, a single book, or a set as a whole (number 0). */
export interface Book {
  id: string;
  work: Work;
  number: number;
}

export interface Price {
  full: number;
  sale: number;
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** First digits of the id of a set that is sold as one product. */
const SET_PREFIX = '111';

export function bookOf(work: Work, number: number): Book {
  return { id: number ? `${work.code}${String(number).padStart(4, '0')}` : SET_PREFIX + work.code, work, number };
}

export const booksOf = (work: Work) => Array.from({ length: work.total }, (_, index) => bookOf(work, index + 1));

/** The book that stands for the work in lists, and whose page is the work's page. */
export const mainBook = (work: Work) => bookOf(work, work.isSet ? 0 : 1);

export function findBook(id: string): Book | null {
  const [, setCode, code, number] = /^(?:111(\d{4})|(\d{4})(\d{4}))$/.exec(id) ?? [];
  const work = workByCode(Number(setCode ?? code));
  if (!work) return null;
  if (setCode) return work.isSet ? bookOf(work, 0) : null;
  return Number(number) >= 1 && Number(number) <= work.total ? bookOf(work, Number(number)) : null;
}

/** All books of a serial or series share one page; each volume of a set has its own. */
export const isSeries = (work: Work) => work.unit !== null;

export const seriesId = (work: Work) => bookOf(work, 1).id;

/** Id used for comments, book pages and follows. */
export const delegateId = (book: Book) => (isSeries(book.work) ? seriesId(book.work) : book.id);

export function titleOf({ work, number }: Book) {
  if (work.unit) return work.total === 1 ? work.title : `${work.title} ${number}${work.unit}`;
  if (!work.isSet) return work.title;
  return number ? `${work.title} ${number}` : `${work.title} 세트`;
}

/** Title of the page that sells the book. All books of a serial or series share one. */
export const pageTitleOf = (book: Book) => (isSeries(book.work) ? book.work.title : titleOf(book));

export const discounted = (full: number, discount: number): Price => ({ full, sale: Math.round((full * (100 - discount)) / 1000) * 10 });

/** A volume of a set has its own page, but still belongs to a series. */
export const isVolumeOfSet = ({ work, number }: Book) => work.isSet && number > 0;

export const isForAdults = ({ work, number }: Book) => work.isAdult || work.adultParts.includes(number);

export const isOnSale = ({ work, number }: Book) => work.isOpen && !work.withdrawn.includes(number);

export const isFreeBook = ({ work, number }: Book) => number > 0 && number <= work.freeCount;

export function purchasePrice(book: Book): Price | null {
  const { work, number } = book;
  if (work.purchase === null || work.withdrawn.includes(number)) return null;
  if (isFreeBook(book)) return { full: 0, sale: 0 };
  return discounted(work.purchase * (number ? 1 : work.total), work.discount);
}

export function rentalPrice(book: Book): Price | null {
  const { work, number } = book;
  if (work.rental === null || !number || work.withdrawn.includes(number)) return null;
  const price = isFreeBook(book) ? 0 : work.rental;
  return { full: price, sale: price };
}

/** Terms of wait-for-free episodes, which never include the newest ones. */
export const WAIT_FREE = { rentalDays: 3, lastRestrictedEpisodes: 10 };

export const rentalDays = (work: Work) => SHELVES[work.genre].rentalDays;

const hoursBetween = (work: Work) => (work.genre === 'webnovel' ? 24 : work.genre === 'webtoon' ? 24 * 7 : 24 * 60);

export function openedAt({ work, number }: Pick<Book, 'work' | 'number'>) {
  const latest = work.isComplete ? work.latestHours * 40 : work.latestHours;
  const hour = Math.floor(Date.now() / HOUR) * HOUR;
  return new Date(hour - latest * HOUR - (work.total - (number || work.total)) * hoursBetween(work) * HOUR);
}

/** Korean time with its offset, as the store writes dates. */
export const dateText = (date: Date | number) => `${new Date(Number(date) + 9 * HOUR).toISOString().slice(0, 19)}+09:00`;

/** A day as on the store's pages: "2026.01.05". */
export const dayText = (date: Date | number) => dateText(date).slice(0, 10).replaceAll('-', '.');

/** Books that an order of a whole series contains. Trial episodes are not sold. */
export const episodesSold = (work: Work): Book[] => booksOf(work).filter(({ number }) => !work.trialParts.includes(number));

/** Price and discount for buying or renting all books of a work that are not free, if there are at least two. */
export function wholePrice(work: Work, kind: 'purchase' | 'rental') {
  const one = kind === 'purchase' ? work.purchase : work.rental;
  const count = work.total - work.freeCount;
  if (one === null || count < 2) return null;
  const full = one * count;
  const discountRate = Math.min(90, work.discount + (work.total > 3 ? 10 : 0));
  return { full, sale: discounted(full, discountRate).sale, discountRate };
}

export function ratingsOf(work: Work) {
  if (!work.popularity) return [];
  const votes = 12 + Math.round(work.popularity ** 2 * 5200);
  const spread = [5, 4, 3, 2, 1].map(stars => Math.exp(-1.6 * Math.abs(stars - work.score) ** 1.2));
  const sum = spread.reduce((total, share) => total + share, 0);
  return spread.map((share, index) => ({ rating: 5 - index, count: Math.round((share / sum) * votes) }));
}

export const votesOf = (work: Work) => ratingsOf(work).reduce((sum, { count }) => sum + count, 0);

/** Mean rating with one decimal, the same wherever the store shows it. */
export function scoreOf(work: Work): number {
  const stars = ratingsOf(work).reduce((sum, { count, rating }) => sum + count * rating, 0);
  return Math.round((stars / (votesOf(work) || 1)) * 10) / 10;
}

export function fileOf({ work, number }: Book) {
  const { format } = SHELVES[work.genre];
  const pageCount = format === 'epub' ? 0 : format === 'webtoon' ? 60 + ((number * 7) % 30) : 150 + ((number * 11) % 60);
  const characterCount = format !== 'epub' ? 0 : work.unit === '화' ? 4200 + ((number * 131) % 900) : 90_000 + ((work.code * 379) % 60_000);
  return {
    format,
    comic: format !== 'epub',
    webtoon: format === 'webtoon',
    pageCount,
    characterCount,
    size: format === 'epub' ? 300 + (characterCount >> 6) : pageCount * 240,
  };
}

/** Page count in the e-book viewer. A text without fixed pages counts as a usual book. */
export const pagesOf = (book: Book) => fileOf(book).pageCount || 240;

export { DAY, HOUR };
