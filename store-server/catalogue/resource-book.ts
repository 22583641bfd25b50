/*
 * Turns the catalogue's books and works into the objects that the store's REST services send.
 * `toResourceBook` gathers prices, dates, categories and image addresses for one book and, for a
 * part of a series or set, nests a description of the whole under `serial`. The smaller builders
 * produce single sections of that result. `domain` is handed down through them because image
 * addresses depend on it.
 */
import { hostOf } from '../hosts.ts';
import {
  bookOf,
  dateText,
  fileOf,
  isForAdults,
  isOnSale,
  isSeries,
  isVolumeOfSet,
  mainBook,
  openedAt,
  purchasePrice,
  ratingsOf,
  rentalDays,
  rentalPrice,
  seriesId,
  titleOf,
  WAIT_FREE,
  wholePrice,
  type Book,
} from './books.ts';
import { categoryOf, type Category } from './categories.ts';
import { introductionOf } from './texts.ts';
import type { Work } from './works.ts';

/**
 * The path is appended directly to the host, so it must start with a slash.
 */
export const imageUrl = (domain: string, path: string) => `https://${hostOf('image', domain)}${path}`;

/** The cover of a serial, or with `isPart` the picture of one episode or volume of it. */
export function coverOf(domain: string, id: string, isPart: boolean) {
  // The id alone does not say whether the whole or a part is meant, so the query does: "20010001"
  // as a part gives `/cover/20010001/small?part=1`.
  const url = (size: string) => imageUrl(domain, `/cover/${id}/${size}${isPart ? '?part=1' : ''}`);
  return { small: url('small'), large: url('large'), xxlarge: url('xxlarge') };
}

/** The top category, then the work's own, which has priority 1. */
export const categoriesOf = ({ category }: Work): (Category & { priority: number })[] => [
  ...(category.parentId ? [{ ...categoryOf(category.parentId), priority: 2 }] : []),
  { ...category, priority: 1 },
];

export function headerImageOf(domain: string, work: Work) {
  if (!work.hasHeaderImage) return null;
  // Uses the work's code instead of a book id, so all books of a work share one header, such as
  // `/header/2001/background`.
  const url = (layer: string) => imageUrl(domain, `/header/${work.code}/${layer}`);
  return { background: url('background'), object: url('object'), overlay: url('overlay'), merged: url('merged') };
}

const RANGES = { purchase: purchasePrice, rental: rentalPrice };

/** Lowest and highest price on a book's page. */
function priceRange(book: Book, kind: 'purchase' | 'rental') {
  const { work } = book;
  // A series is judged by its first and last book alone: with 120 episodes, numbers 1 and 120.
  const ends = isSeries(work) ? [bookOf(work, 1), bookOf(work, work.total)] : [book];
  // A missing price is dropped from the list. If one price remains, it serves as both ends; if
  // none does, the result is `null`.
  const [first, last = first] = ends.flatMap(end => RANGES[kind](end) ?? []);
  if (!first || !last) return null;
  // The rental period belongs to the work, so both limits are equal. A purchase gets no day fields
  // at all.
  const days = kind === 'rental' ? { minDays: rentalDays(work), maxDays: rentalDays(work) } : {};
  return { minSalePrice: first.sale, maxSalePrice: last.sale, minFullPrice: last.full, maxFullPrice: last.full, ...days };
}

function allPrice(work: Work, kind: 'purchase' | 'rental') {
  const price = wholePrice(work, kind);
  if (!price) return null;
  // One rate applies to the whole purchase, so the lowest and highest rate below repeat it.
  const { full, sale, discountRate } = price;
  const days = kind === 'rental' ? { days: rentalDays(work) } : {};
  return {
    fullPrice: full,
    salePrice: sale,
    discountRate,
    minDiscountRate: discountRate,
    maxDiscountRate: discountRate,
    ...days,
  };
}

/** Prices on a book's page. Only a series has a price for all its books. */
export const pricePolicyOf = (book: Book) => ({
  purchase: priceRange(book, 'purchase'),
  rental: priceRange(book, 'rental'),
  ...(isSeries(book.work) && {
    purchaseAll: allPrice(book.work, 'purchase'),
    rentalAll: allPrice(book.work, 'rental'),
  }),
});

/**
 * A work that cannot be rented has no free rentals: `freeCount` 5 with `rental` null gives 5 and
 * 0. A rental price of 0 would still count as rentable.
 */
export const freeCountsOf = (work: Work) => ({ purchase: work.freeCount, rental: work.rental === null ? 0 : work.freeCount });

export const exclusivityOf = (work: Work) => ({
  isEntireSeriesPreExclusive: work.isExclusive && !work.isComplete,
  isNewEpisodePreExclusive: work.isExclusive && work.isComplete,
});

/**
 * Describes the whole work, so apart from `waitFreeUntil` it does not depend on which book was
 * asked for.
 */
function serialOf(domain: string, work: Work, waitFreeUntil: Date | null) {
  // `waitHours` of 0 makes `waitForFree` null. With waiting hours but no `waitFreeUntil`, the
  // section stays and only its next date is null.
  return {
    serialId: seriesId(work),
    title: work.title,
    cover: coverOf(domain, seriesId(work), false),
    originalCoverSize: work.coverSize,
    completion: work.isComplete,
    free: freeCountsOf(work),
    waitForFree: work.waitHours
      ? {
          intervalHours: work.waitHours,
          nextAvailableDate: waitFreeUntil && dateText(waitFreeUntil),
          rentalVolume: 1,
          ...WAIT_FREE,
        }
      : null,
    headerImage: headerImageOf(domain, work),
    lastOpenedEpisodeDate: dateText(openedAt({ work, number: work.total })),
    ...pricePolicyOf(bookOf(work, 1)),
    total: work.total,
    unit: work.unit ?? '권',
    ...exclusivityOf(work),
  };
}

/** A book in the format of the store's REST services. `waitFreeUntil` is when the user's next free episode comes. */
export function toResourceBook(domain: string, book: Book, waitFreeUntil: Date | null = null) {
  // Number 0 stands for a set as a whole; only then is `set` filled in below.
  const { work, number, id } = book;
  const purchase = purchasePrice(book);
  const rental = rentalPrice(book);
  // Decides both the kind of cover and whether the `serial` key exists; for other books the key is
  // absent, not null.
  const isPart = isSeries(work) || isVolumeOfSet(book);
  // Chooses the identifier: episodes get an `ecn`, other books an `isbn`, and the unused one is
  // null. Padding keeps the length steady: episode 3 of work 2001 ends in 20010003.
  const isEpisode = work.unit === '화';
  return {
    bookId: id,
    title: titleOf(book),
    webTitle: work.discount >= 50 ? '[50% 할인]' : null,
    adultsOnly: isForAdults(book),
    open: isOnSale(book),
    trial: work.trialParts.includes(number),
    isOnly: work.isOnly,
    isOriginal: work.isOriginal,
    isPreExclusive: work.isExclusive,
    davavezizi: work.isSelect,
    authors: work.authors.map(author => ({ authorId: author.id, name: author.name, role: author.role })),
    categories: categoriesOf(work).map(category => ({
      categoryId: category.id,
      name: category.name,
      genre: category.genre,
      parentId: category.parentId,
      priority: category.priority,
      useSeries: isSeries(work) ? 'Y' : 'N',
    })),
    cover: coverOf(domain, id, isPart),
    originalCoverSize: work.coverSize,
    file: fileOf(book),
    introduction: introductionOf(domain, work),
    // Episodes have no ISBN.
    isbn: isEpisode ? null : `979-11-${work.code}-${String(number).padStart(3, '0')}-0`,
    ecn: isEpisode ? `ECN-0111-2026-000-00${work.code}${String(number).padStart(4, '0')}` : null,
    thumbnail: coverOf(domain, id, isPart).small,
    publicationDate: dateText(openedAt(book)),
    registrationDate: dateText(openedAt(book)),
    publisher: { name: work.publisher },
    purchase: purchase && { fullPrice: purchase.full, salePrice: purchase.sale },
    rental: rental && { fullPrice: rental.full, salePrice: rental.sale, days: rentalDays(work), pointback: null },
    ratings: ratingsOf(work),
    set: number ? null : { id, title: titleOf(book), total: work.total },
    style: { layout: work.layout },
    ...(isPart ? { serial: serialOf(domain, work, waitFreeUntil) } : {}),
  };
}

/**
 * Passes no `waitFreeUntil`, so the result carries no user's waiting time.
 */
export const toResourceWork = (domain: string, work: Work) => toResourceBook(domain, mainBook(work));
