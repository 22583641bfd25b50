/*
 * Describes a book as the GraphQL queries return it, in three matching layers: the types, the
 * readers that turn an answer into them, and the fragments that request the fields. Small readers
 * for durations, prices and series are combined into `queryBook`, and the fragments are joined in
 * the same way into `QueryBookFragmentDoc`. A new field needs a change in each layer; if the
 * fragment lacks it, the reader has nothing to work on and gives the fallback.
 */
import type { ContentsLayoutStyle } from '#/api/book-styles';
import { flag, key, list, number, oneOf, optional, orElse, orField, orNull, record, text, withAny } from '#/api/readers';
import { type Rating, rating, resourceStyle } from '#/api/resource-book';
import { DurationUnitType } from './enums';
import { type PlainPrice, plainPrice } from './selections';

export type QueryDuration = { type: DurationUnitType; value: number };
/**
 * Adds the rental's length and its pointback to the plain price. Either can be null without the
 * rental itself being lost.
 */
type QueryRental = PlainPrice & {
  period: QueryDuration | null;
  pointback: { amount?: number; duration: QueryDuration | null } | null;
};
export type QueryCategory = {
  genre: string;
  id: number;
  isSeries: boolean;
  name: string;
  parentId: number | null;
  priority: number | null;
};
export type QueryPriceRange = { maxPrice: number | null; minPrice: number | null };
/**
 * The two prices are optional here, so a caller has to check them before calculating, while
 * `discountRate` is a number that falls back to 0.
 */
export type QueryPriceOfAll = Partial<PlainPrice> & {
  discountRate: number;
  maxDiscountRate: number | null;
  minDiscountRate: number | null;
};
export type QuerySeries = {
  freeEpisodeCountInfo: { purchase: number | null; rental: number | null } | null;
  headerImage: { background: string | null; merged: string | null; object: string | null; overlay: string | null } | null;
  id: string;
  isCompleted: boolean | null;
  isEntireSeriesPreExclusive: boolean | null;
  isNewEpisodePreExclusive: boolean | null;
  lastOpenedDate: string | null;
  /**
   * `purchase` and `rental` hold the lowest and highest price, whereas the two fields ending in
   * `All` hold a single price with its discount rates. Each of the four can be null independently
   * of the others.
   */
  priceInfo: {
    purchase: QueryPriceRange | null;
    purchaseAll: QueryPriceOfAll | null;
    rental: QueryPriceRange | null;
    rentalAll: (QueryPriceOfAll & { days: number | null }) | null;
  } | null;
  title: string;
  totalBookCount: number | null;
  totalEpisodeCount: number | null;
  unit: string | null;
  waitFreeRecords: { id: string }[] | null;
};
export type QueryBook = {
  authors: { id: string | null; name: string; role: string | null }[];
  bookProperties: { paperBuyRegularPrice: number | null } | null;
  categories: QueryCategory[];
  id: string;
  /**
   * The keys of this record are required and their values nullable, so a text without content
   * shows up as null and not as a missing key.
   */
  introduction: Record<
    | 'authorBio'
    | 'description'
    | 'publisherReview'
    | 'relatedSeriesInfo'
    | 'romanceGuide'
    | 'sequenceGuide'
    | 'tableOfContents'
    | 'trailerImage'
    | 'trailerVideo',
    string | null
  > | null;
  isAdultOnly: boolean;
  isDavavezizi: boolean;
  isOnly: boolean;
  /**
   * Nullable, unlike the neighbouring flags that default to `false`: null keeps "the server didn't
   * say" apart from "not opened".
   */
  isOpened: boolean | null;
  isOriginal: boolean;
  isPreExclusive: boolean;
  isTrial: boolean;
  isbn: string | null;
  priceInfo: { purchase: PlainPrice | null; rental: QueryRental | null } | null;
  pubDate: string | null;
  publicationInfo: { name: string } | null;
  ratings: Rating[] | null;
  regDate: string | null;
  series: QuerySeries | null;
  set: { id: string; title: string; totalCount: number } | null;
  style: { layout: ContentsLayoutStyle };
  title: { main: string };
  webTitle: string | null;
};

/**
 * Both parts are needed, since a number without a unit means nothing. `{ type: 'DAY', value: 3 }`
 * is read, while `{ value: 3 }` is refused and leaves the rental's `period` null.
 */
const duration = record<QueryDuration>({ type: oneOf(DurationUnitType), value: number });
const priceRange = record<QueryPriceRange>({ maxPrice: orNull(number), minPrice: orNull(number) });
/**
 * A plain object and not a record, so that `rentalAll` can spread it and add `days`, while
 * `purchaseAll` uses it as it is.
 */
const ofAll = {
  discountRate: orElse(number, 0),
  fullPrice: optional(number),
  maxDiscountRate: orNull(number),
  minDiscountRate: orNull(number),
  sellingPrice: optional(number),
};

/**
 * `id` is the one field without a fallback. A series that has just an `id` is still read, with an
 * empty title and null for the rest; one without an `id` is refused, and the book then gets a null
 * `series`.
 */
const series = record<QuerySeries>({
  freeEpisodeCountInfo: orNull(
    record<NonNullable<QuerySeries['freeEpisodeCountInfo']>>({ purchase: orNull(number), rental: orNull(number) }),
  ),
  headerImage: orNull(
    record<NonNullable<QuerySeries['headerImage']>>({
      background: orNull(text),
      merged: orNull(text),
      object: orNull(text),
      overlay: orNull(text),
    }),
  ),
  id: key,
  isCompleted: orNull(flag),
  isEntireSeriesPreExclusive: orNull(flag),
  isNewEpisodePreExclusive: orNull(flag),
  lastOpenedDate: orNull(text),
  priceInfo: orNull(
    record<NonNullable<QuerySeries['priceInfo']>>({
      purchase: orNull(priceRange),
      purchaseAll: orNull(record<QueryPriceOfAll>(ofAll)),
      rental: orNull(priceRange),
      rentalAll: orNull(record<QueryPriceOfAll & { days: number | null }>({ ...ofAll, days: orNull(number) })),
    }),
  ),
  title: orElse(text, ''),
  totalBookCount: orNull(number),
  totalEpisodeCount: orNull(number),
  unit: orNull(text),
  waitFreeRecords: orNull(list(record<{ id: string }>({ id: orElse(text, '') }))),
});

/**
 * The inner record asks for numbers in both prices, which is why the two names are handed to
 * `orField` around it. `period` and `pointback` are wrapped in `orNull`, so a bad duration doesn't
 * cost the price.
 */
const rental = orField(
  'fullPrice',
  'sellingPrice',
  record<QueryRental>({
    fullPrice: number,
    period: orNull(duration),
    pointback: orNull(record<NonNullable<QueryRental['pointback']>>({ amount: optional(number), duration: orNull(duration) })),
    sellingPrice: number,
  }),
);

/**
 * Each text is read on its own, so one unusable entry becomes null and leaves the others in place.
 */
const introduction = record<NonNullable<QueryBook['introduction']>>({
  authorBio: orNull(text),
  description: orNull(text),
  publisherReview: orNull(text),
  relatedSeriesInfo: orNull(text),
  romanceGuide: orNull(text),
  sequenceGuide: orNull(text),
  tableOfContents: orNull(text),
  trailerImage: orNull(text),
  trailerVideo: orNull(text),
});

/**
 * `id`, `authors`, `categories` and `style` are read without a fallback at this level, so whether
 * a book is usable depends on them. The other fields turn into null or a default. `title` falls
 * back as a whole object, which lets callers read `title.main` without a check. A category's
 * fields all have defaults, so `withAny` names the three that make it worth keeping.
 */
export const queryBook = record<QueryBook>({
  authors: list(record<QueryBook['authors'][number]>({ id: orNull(text), name: key, role: orNull(text) })),
  bookProperties: orNull(record<NonNullable<QueryBook['bookProperties']>>({ paperBuyRegularPrice: orNull(number) })),
  categories: list(
    withAny(
      ['id', 'isSeries', 'name'],
      record<QueryCategory>({
        genre: orElse(text, ''),
        id: orElse(number, 0),
        isSeries: orElse(flag, false),
        name: orElse(text, ''),
        parentId: orNull(number),
        priority: orNull(number),
      }),
    ),
  ),
  id: key,
  introduction: orNull(introduction),
  isAdultOnly: orElse(flag, false),
  isDavavezizi: orElse(flag, false),
  isOnly: orElse(flag, false),
  isOpened: orNull(flag),
  isOriginal: orElse(flag, false),
  isPreExclusive: orElse(flag, false),
  isTrial: orElse(flag, false),
  isbn: orNull(text),
  priceInfo: orNull(record<NonNullable<QueryBook['priceInfo']>>({ purchase: orNull(plainPrice), rental: orNull(rental) })),
  pubDate: orNull(text),
  publicationInfo: orNull(record<{ name: string }>({ name: key })),
  ratings: orNull(list(rating)),
  regDate: orNull(text),
  series: orNull(series),
  set: orNull(record<NonNullable<QueryBook['set']>>({ id: orElse(text, ''), title: orElse(text, ''), totalCount: orElse(number, 0) })),
  style: resourceStyle,
  title: orElse(record<{ main: string }>({ main: text }), { main: '' }),
  webTitle: orNull(text),
});

/**
 * Not exported: it reaches a query as part of `QueryBookFragmentDoc`, whose `categories` spread it
 * by this name.
 */
const QueryCategoryFragmentDoc = `
fragment QueryCategory on Category {
  id
  name
  genre
  parentId
  priority
  isSeries
}`;

/**
 * `duration` inside `pointback` selects the same two fields as `period`, because one reader
 * handles both.
 */
const QueryRentalFragmentDoc = `
fragment QueryRental on RentalInfo {
  fullPrice
  sellingPrice
  period { type value }
  pointback {
    amount
    duration { type value }
  }
}`;

/**
 * `id` has to stay in this selection, since the series reader refuses a series without it. `days`
 * is requested for `rentalAll` alone, as in the types.
 */
const QuerySeriesFragmentDoc = `
fragment QuerySeries on Series {
  title
  headerImage { object overlay background merged }
  totalEpisodeCount
  totalBookCount
  isCompleted
  isEntireSeriesPreExclusive
  isNewEpisodePreExclusive
  unit
  freeEpisodeCountInfo { purchase rental }
  waitFreeRecords { id }
  lastOpenedDate
  priceInfo {
    purchase { maxPrice minPrice }
    purchaseAll { fullPrice sellingPrice discountRate maxDiscountRate minDiscountRate }
    rental { maxPrice minPrice }
    rentalAll { fullPrice sellingPrice days discountRate maxDiscountRate minDiscountRate }
  }
  id
}`;

/**
 * Carries the three fragments that it spreads, so a document has to append this one text and
 * nothing more for a book. Appending one of the others as well would define a fragment name twice,
 * which GraphQL validation rejects. Their order is free, because GraphQL resolves fragments by
 * name.
 */
export const QueryBookFragmentDoc = `
fragment QueryBook on Book {
  authors { id name role }
  bookProperties { paperBuyRegularPrice }
  categories { ...QueryCategory }
  id
  introduction {
    authorBio
    description
    publisherReview
    romanceGuide
    relatedSeriesInfo
    sequenceGuide
    tableOfContents
    trailerImage
    trailerVideo
  }
  isAdultOnly
  isOnly
  isOpened
  isOriginal
  isPreExclusive
  isDavavezizi
  isTrial
  isbn
  priceInfo {
    purchase { fullPrice sellingPrice }
    rental { ...QueryRental }
  }
  pubDate
  publicationInfo { name }
  ratings { rating count }
  regDate
  series { ...QuerySeries }
  set { title totalCount id }
  style { layout }
  title { main }
  webTitle
}${QueryCategoryFragmentDoc}${QueryRentalFragmentDoc}${QuerySeriesFragmentDoc}`;
