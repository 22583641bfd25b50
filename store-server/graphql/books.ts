/*
 * Converts catalogue works and books into the shapes that the GraphQL schema expects.
 * `toBookShell` wraps `toQueryBook`, which in turn calls `toSeries` for books of a series. Nested
 * parts that cost more are left as functions, which GraphQL's default resolver calls when the
 * field is requested. Nothing is stored here, but update badges and elapsed times depend on the
 * moment of the request or on release times.
 */
import {
  bookOf,
  dateText,
  delegateId,
  fileOf,
  HOUR,
  isForAdults,
  isFreeBook,
  isOnSale,
  isSeries,
  openedAt,
  purchasePrice,
  ratingsOf,
  scoreOf,
  rentalDays,
  rentalPrice,
  seriesId,
  titleOf,
  type Book,
  type Price,
} from '../catalogue/books.ts';
import { categoriesOf, coverOf, exclusivityOf, freeCountsOf, headerImageOf, imageUrl, pricePolicyOf } from '../catalogue/resource-book.ts';
import { introductionOf } from '../catalogue/texts.ts';
import type { Work } from '../catalogue/works.ts';

/**
 * A missing price stays `null`, so clients can tell "not offered" from a price of 0.
 */
const priceOf = (price: Price | null) => price && { fullPrice: price.full, sellingPrice: price.sale };

type Range = { minSalePrice: number; maxSalePrice: number; minFullPrice: number } | null;
type All = { fullPrice: number; salePrice: number } | null | undefined;

const toRange = (range: Range) =>
  range && { minPrice: range.minSalePrice, maxPrice: range.maxSalePrice, minPriceNonZero: range.maxSalePrice };
/**
 * Turns `undefined` into `null` as well, and adds the amount under the name `sellingPrice`.
 */
const toAll = (all: All) => (all ? { ...all, sellingPrice: all.salePrice } : null);

/**
 * Describes a whole work. Its price policy is looked up through book 1, and `lastOpenedDate` is
 * the opening time of the last episode, whose number equals `work.total`.
 */
function toSeries(domain: string, work: Work) {
  const prices = pricePolicyOf(bookOf(work, 1));
  return {
    id: seriesId(work),
    title: work.title,
    unit: work.unit,
    headerImage: headerImageOf(domain, work),
    thumbnail: coverOf(domain, seriesId(work), false),
    totalEpisodeCount: work.total,
    totalBookCount: work.total,
    isCompleted: work.isComplete,
    ...exclusivityOf(work),
    freeEpisodeCountInfo: freeCountsOf(work),
    waitFreeRecords: work.waitHours ? [{ id: seriesId(work) }] : [],
    lastOpenedDate: dateText(openedAt({ work, number: work.total })),
    priceInfo: {
      purchase: toRange(prices.purchase),
      purchaseAll: toAll(prices.purchaseAll),
      rental: toRange(prices.rental),
      rentalAll: toAll(prices.rentalAll),
    },
  };
}

/** Converts a book for the GraphQL schema. Costly fields are functions, which run only if requested. */
export function toQueryBook(domain: string, book: Book) {
  // Number 0 stands for the set of a whole work: such a book has `set` filled in and `isSetBook`
  // true, while numbered books have `null` and false.
  const { work, id, number } = book;
  // The order matters, because the last entry also becomes the book's main `category`. A category
  // without a parent gets `null`, not the text "null".
  const categories = categoriesOf(work).map(category => ({
    id: category.id,
    name: category.name,
    genre: category.genre,
    parentId: category.parentId ? String(category.parentId) : null,
    priority: category.priority,
    isSeries: isSeries(work),
  }));
  return {
    id,
    title: { main: titleOf(book), sub: null },
    webTitle: null,
    authors: work.authors.map(author => ({ ...author, role: author.role.toUpperCase() })),
    categories,
    category: categories.at(-1),
    series: () => (isSeries(work) ? toSeries(domain, work) : null),
    set: number ? null : { id, title: work.title, totalCount: work.total },
    originalCoverSize: work.coverSize,
    // `purchase` and `rental` are independent: a book that can't be rented has `rental: null` and
    // keeps its purchase price.
    priceInfo: () => {
      const rental = priceOf(rentalPrice(book));
      return {
        purchase: priceOf(purchasePrice(book)),
        rental: rental && { ...rental, period: { type: 'DAY', value: rentalDays(work) }, pointback: null },
      };
    },
    file: () => fileOf(book),
    publicationInfo: { name: work.publisher },
    ratings: () => ratingsOf(work),
    isAdultOnly: isForAdults(book),
    isOpened: isOnSale(book),
    isOnly: work.isOnly,
    isOriginal: work.isOriginal,
    isPreExclusive: work.isExclusive,
    isDavavezizi: work.isSelect,
    isTrial: false,
    isSetBook: !number,
    isbn: null,
    episodeNumber: isSeries(work) ? number : null,
    bookProperties: { paperBuyRegularPrice: null },
    introduction: () => introductionOf(domain, work),
    pubDate: () => dateText(openedAt(book)),
    regDate: () => dateText(openedAt(book)),
    style: { layout: work.layout },
  };
}

export const BADGES = {
  UP: { text: 'UP', light: '#e64938', dark: '#ee6456' },
  ONLY: { text: '독점', light: '#141414', dark: '#000000' },
  WAIT_FREE: { text: '기다무', light: '#5a34e0', dark: '#6b48e8' },
  DISCOUNT: { text: '할인', light: '#e64938', dark: '#ee6456' },
  SELECT: { text: '셀렉트', light: '#1e9eff', dark: '#1483d6' },
  RENT: { text: '대여', light: '#3a8f6b', dark: '#348160' },
  ORIGINAL: { text: '오리지널', light: '#141414', dark: '#000000' },
} as const;

export type BadgeName = keyof typeof BADGES;

/**
 * True for an unfinished series whose latest episode is less than 24 hours old: 23 hours counts,
 * 24 doesn't.
 */
export const isUpdated = (work: Work) => isSeries(work) && !work.isComplete && work.latestHours < 24;

function badgesOf(domain: string, work: Work) {
  // The order of this list is the order of the badges in the response, since filtering keeps it.
  // Works with the layout "webtoon-webnovel" get no RENT badge even if they can be rented.
  const earned: [BadgeName, boolean][] = [
    ['UP', isUpdated(work)],
    ['ONLY', work.isOnly],
    ['WAIT_FREE', work.waitHours > 0],
    ['DISCOUNT', work.discount > 0],
    ['SELECT', work.isSelect],
    ['RENT', work.rental !== null && work.layout !== 'webtoon-webnovel'],
  ];
  return earned
    .filter(([, isEarned]) => isEarned)
    .map(([name]) => {
      const { text, light, dark } = BADGES[name];
      return { type: name, text, urls: [imageUrl(domain, `/badge/${name}`)], backgroundColors: { light, dark } };
    });
}

/**
 * The cover comes from the delegate's id, which may differ from the book's own. A free book counts
 * as rentable even without a rental price. `saleIndex` scales popularity to a whole number, so
 * 0.1234 becomes 1234.
 */
export function toBookShell(domain: string, book: Book) {
  const { work, id } = book;
  const cover = { ...coverOf(domain, delegateId(book), false), originalSize: work.coverSize };
  return {
    id,
    book: toQueryBook(domain, book),
    badges: () => badgesOf(domain, work),
    bookDetailPageCover: cover,
    recentReadBookCover: cover,
    rentable: rentalPrice(book) !== null || isFreeBook(book),
    ratingAvg: scoreOf(work),
    saleIndex: Math.round(work.popularity * 10_000),
  };
}

/** Counts the episodes released since a time, up to 99. */
export function releasedSince(work: Work, since: number) {
  if (!isSeries(work)) return 0;
  let count = 0;
  // Walks back from the last episode and stops at the first one not newer than `since`, which
  // relies on episodes opening in order of their numbers. With 40 episodes of which 40 and 39 are
  // newer, it returns 2. The bound on `work.total` keeps the number from falling below 1.
  while (count < Math.min(work.total, 99) && Number(openedAt({ work, number: work.total - count })) > since) count += 1;
  return count;
}

/**
 * Each unit is rounded down, so 59 seconds still give "방금 전", as does a time in the future.
 */
export const elapsedText = (at: number) => {
  const minutes = Math.floor((Date.now() - at) / 60_000);
  if (minutes < 1) return '방금 전';
  if (minutes < 60) return `${minutes}분 전`;
  const hours = Math.floor((minutes * 60_000) / HOUR);
  if (hours < 24) return `${hours}시간 전`;
  const days = Math.floor(hours / 24);
  // A month counts as 30 days and there is no larger unit: 45 days give "1개월 전", 400 days "13개월
  // 전".
  return days < 30 ? `${days}일 전` : `${Math.floor(days / 30)}개월 전`;
};
