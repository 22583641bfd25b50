/*
 * Converts GraphQL books by first rewriting them as REST records and then using the REST
 * converter, so the rules for titles, categories and free prices exist once. The cover and the
 * wait-for-free flag do not fit into that record, so convertQueryBookToMagicBook sets them on the
 * finished book.
 */
import { DurationUnitType } from '#/api/graphql/enums';
import type { QueryBook, QueryDuration, QueryPriceOfAll, QueryPriceRange, QuerySeries } from '#/api/graphql/query-book';
import type { QuvoOnlyItem } from '#/api/graphql/store-lists';
import type { ResourceBook, ResourceSerial } from '#/api/resource-book';
import { type BookOptions, convertResourceBookToMagicBook } from './convert-book';
import { getDisplayCoverUrl } from './covers';
import type { MagicBook } from './magic-book';

/**
 * Other units are not converted: 2 months give 0 and not 60, and a missing duration gives 0 as
 * well.
 */
const daysOf = (duration?: QueryDuration | null) => (duration?.type === DurationUnitType.Day ? duration.value : 0);

/**
 * A missing range passes through as it is, while a missing bound becomes 0: a maximum of 100 with
 * no minimum gives 100 and 0.
 */
const toRange = (range: QueryPriceRange | null | undefined) => range && { maxPrice: range.maxPrice ?? 0, minPrice: range.minPrice ?? 0 };

/**
 * Null or undefined passes through, so callers can still tell no offer from an offer with a price
 * of 0.
 */
const toPriceOfAll = (price: QueryPriceOfAll | null | undefined) =>
  price && {
    discountRate: price.discountRate,
    fullPrice: price.fullPrice,
    maxDiscountRate: price.maxDiscountRate ?? 0,
    minDiscountRate: price.minDiscountRate ?? 0,
    salePrice: price.sellingPrice,
  };

/**
 * Leaves waitForFree unset, so the REST converter alone would report no offer for these series.
 */
function toSerial({ headerImage, priceInfo, ...series }: QuerySeries): ResourceSerial {
  // Both rental prices are worked out before the object is built, because their day fields may be
  // added only when a price exists. Spreading a null price would leave an object with days and no
  // price.
  const rental = toRange(priceInfo?.rental);
  const rentalAll = toPriceOfAll(priceInfo?.rentalAll);
  // The total uses ||, so a book count of 0 falls back to the episode count: 0 and 120 give 120.
  return {
    completion: series.isCompleted ?? false,
    free: { purchase: series.freeEpisodeCountInfo?.purchase ?? 0, rental: series.freeEpisodeCountInfo?.rental ?? 0 },
    headerImage: headerImage && { ...headerImage, merged: headerImage.merged ?? '', object: headerImage.object ?? '' },
    isEntireSeriesPreExclusive: series.isEntireSeriesPreExclusive ?? undefined,
    isNewEpisodePreExclusive: series.isNewEpisodePreExclusive ?? undefined,
    lastOpenedEpisodeDate: series.lastOpenedDate,
    purchase: toRange(priceInfo?.purchase) ?? undefined,
    purchaseAll: toPriceOfAll(priceInfo?.purchaseAll) ?? undefined,
    rental: rental ? { ...rental, maxDays: 0, minDays: 0 } : undefined,
    rentalAll: rentalAll ? { ...rentalAll, days: priceInfo?.rentalAll?.days } : undefined,
    serialId: series.id,
    title: series.title,
    total: series.totalBookCount || (series.totalEpisodeCount ?? 0),
    unit: series.unit ?? '권',
  };
}

/** Converts a GraphQL book to the form of the store's REST responses, except for its cover. */
function toResourceBook(book: QueryBook): ResourceBook {
  const { introduction, series, set } = book;
  // Without priceInfo both prices are undefined, which later counts as having no price and not as
  // free.
  const { purchase, rental } = book.priceInfo ?? {};
  // Authors without a role are dropped, and the other roles become lower case as in REST data. An
  // unknown open state counts as closed. The file is marked as neither comic nor webtoon, so
  // nothing after this step can tell such books apart by their file.
  return {
    adultsOnly: book.isAdultOnly,
    authors: book.authors.flatMap(({ id, name, role }) => (role ? [{ authorId: id, name, role: role.toLowerCase() }] : [])),
    bookId: book.id,
    categories: book.categories.map(({ id, isSeries, ...category }) => ({ ...category, categoryId: id, useSeries: isSeries ? 'Y' : 'N' })),
    davavezizi: book.isDavavezizi,
    ecn: null,
    file: { characterCount: null, comic: false, format: null, pageCount: null, size: null, webtoon: false },
    introduction: introduction && { ...introduction, relatedSerialInfo: introduction.relatedSeriesInfo },
    isbn: book.isbn,
    isOnly: book.isOnly,
    isOriginal: book.isOriginal,
    isPreExclusive: book.isPreExclusive,
    open: book.isOpened ?? false,
    publicationDate: book.pubDate,
    publisher: book.publicationInfo,
    purchase: purchase && {
      fullPrice: purchase.fullPrice,
      paperbackFullPrice: book.bookProperties?.paperBuyRegularPrice,
      salePrice: purchase.sellingPrice,
    },
    ratings: book.ratings,
    registrationDate: book.regDate,
    rental: rental && {
      days: daysOf(rental.period),
      fullPrice: rental.fullPrice,
      pointback: rental.pointback && { amount: rental.pointback.amount, durationDays: daysOf(rental.pointback.duration) },
      salePrice: rental.sellingPrice,
    },
    serial: series && toSerial(series),
    set: set && { setId: set.id, title: set.title, total: set.totalCount },
    style: book.style,
    thumbnail: null,
    title: book.title.main,
    trial: book.isTrial,
    webTitle: book.webTitle,
  };
}

/**
 * The cover is required on its own, because the rewritten record carries none.
 */
type Options = Omit<BookOptions, 'book'> & { book: QueryBook; cover: QuvoOnlyItem['bookShell']['bookDetailPageCover'] };

/**
 * The fields after the spread must stay after it. Before it, they would lose to cover addresses
 * built from the book id and to a wait-for-free flag that is false without a waitForFree offer. An
 * explicit isWaitFreeAvailable still wins over the records.
 */
export const convertQueryBookToMagicBook = ({ book, cover, ...options }: Options): MagicBook => ({
  ...convertResourceBookToMagicBook({ ...options, book: toResourceBook(book) }),
  coverUrls: cover,
  displayCoverUrl: getDisplayCoverUrl(cover),
  isWaitFree: options.isWaitFreeAvailable ?? Boolean(book.series?.waitFreeRecords?.length),
  originalCoverSize: cover.originalSize ?? undefined,
});
