/*
 * Describes a book as the store server sends it and reads such a record into that shape. Small
 * readers for covers, prices, series and ownership are combined into `resourceBook`, which other
 * modules nest in readers of their own. A book is unusable without a `bookId`; its other fields
 * get a default or an empty list, or are removed. The readers are built while the module loads, so
 * a part has to stand above the reader that uses it.
 */
import { ContentsLayoutStyle } from './book-styles';
import { date, flag, id, key, list, number, oneOf, optional, orElse, orField, record, text, withAny } from './readers';

/** The store server's records of a book, as in its REST responses with camelCase keys. */

export type CoverUrls = { large: string; small: string; xxlarge: string };
export type CoverSize = { height: number; width: number };
export type Rating = { count: number; rating: number };

export type ResourceAuthor = { authorId?: string | number | null; name: string; role?: string };

/**
 * After reading, a `categoryId` of 0 or an empty `name` can mean that the server sent no usable
 * value.
 */
export type ResourceCategory = {
  categoryId: number;
  genre: string;
  name: string;
  parentId?: number | null;
  priority?: number | null;
  /** "Y" marks a category whose books are sold as series. */
  useSeries?: string;
};

export type BookFile = {
  characterCount?: number | null;
  comic?: boolean;
  format?: string | null;
  pageCount?: number | null;
  size?: number | null;
  webtoon?: boolean;
};

/**
 * Equal prices can mean that the server sent no list price, because the reader then copies
 * `salePrice` to `fullPrice`.
 */
export type BookPurchase = { fullPrice: number; paperbackFullPrice?: number | null; salePrice: number };
export type BookRental = {
  days?: number;
  fullPrice: number;
  pointback?: { amount?: number; durationDays?: number } | null;
  salePrice: number;
};
export type BookSet = { setId?: string; title: string; total: number };

export type SerialHeaderImage = {
  background?: string | null;
  merged?: string | null;
  object?: string | null;
  overlay?: string | null;
};
type SerialPrice = { maxDays?: number; maxPrice?: number; minDays?: number; minPrice?: number };
type SerialPriceOfAll = {
  days?: number | null;
  discountRate: number;
  fullPrice?: number;
  maxDiscountRate?: number;
  minDiscountRate?: number;
  salePrice?: number;
};

export type ResourceWaitForFree = {
  intervalHours?: number;
  lastRestrictedEpisodes?: number;
  nextAvailableDate?: string | null;
  rentalDays?: number;
  rentalVolume?: number;
};

export type ResourceSerial = {
  completion?: boolean;
  cover?: CoverUrls | null;
  free?: { purchase: number; rental: number };
  headerImage?: SerialHeaderImage | null;
  isEntireSeriesPreExclusive?: boolean;
  isNewEpisodePreExclusive?: boolean;
  lastOpenedEpisodeDate?: string | null;
  originalCoverSize?: CoverSize | null;
  purchase?: SerialPrice | null;
  purchaseAll?: SerialPriceOfAll | null;
  rental?: SerialPrice | null;
  rentalAll?: SerialPriceOfAll | null;
  serialId: string;
  title: string;
  total: number;
  unit: string;
  waitForFree?: ResourceWaitForFree | null;
};

/** `bookId` is the id of the owned edition, which may differ from the book's. */
export type ResourceOwnership = { bookId?: string; expirationDate?: string | null; type: string };

/**
 * In a book read by `resourceBook`, `authors` is a list, if need be an empty one, although the
 * type allows null. Null values of fields such as `cover`, `rental` or `serial` are removed, so a
 * check for a missing value is enough there.
 */
export type ResourceBook = {
  adultsOnly: boolean;
  authors: ResourceAuthor[] | null;
  bookId: string;
  categories: ResourceCategory[];
  cover?: CoverUrls | null;
  davavezizi: boolean;
  ecn?: string | null;
  file: BookFile;
  introduction?: Record<string, unknown> | null;
  isbn?: string | null;
  isOnly?: boolean;
  isOriginal?: boolean;
  isPreExclusive?: boolean;
  open?: boolean;
  originalCoverSize?: CoverSize | null;
  publicationDate?: string | null;
  publisher?: { name: string } | null;
  purchase?: BookPurchase | null;
  ratings?: Rating[] | null;
  registrationDate?: string | null;
  rental?: BookRental | null;
  serial?: ResourceSerial | null;
  set?: BookSet | null;
  style: { layout: ContentsLayoutStyle };
  thumbnail?: string | null;
  title: string;
  trial: boolean;
  webTitle?: string | null;
};

/**
 * Missing sizes become empty texts, so even `{}` passes as a cover. Code that shows a cover has to
 * expect an empty address.
 */
const coverUrls = record<CoverUrls>({ large: orElse(text, ''), small: orElse(text, ''), xxlarge: orElse(text, '') });
/**
 * Both sides are needed: `{ height: '600', width: 400 }` gives 600 and 400, but a size without a
 * width is unusable as a whole.
 */
export const coverSize = record<CoverSize>({ height: number, width: number });
export const rating = record<Rating>({ count: number, rating: number });
/**
 * An author without a name is unusable, and `list(author)` leaves it out of the book. An
 * `authorId` of 0 or an empty one is removed, and the author stays.
 */
export const author = record<ResourceAuthor>({ authorId: optional(id), name: key, role: optional(text) });

/**
 * The defaults alone would let any object pass, so `withAny` asks for one telling field. `{ genre:
 * 'x' }` gets the id 0 and an empty name and is rejected; `{ name: 'Fantasy' }` stays, with the id
 * 0.
 */
const category = withAny(
  ['categoryId', 'name', 'useSeries'],
  record<ResourceCategory>({
    categoryId: orElse(number, 0),
    genre: orElse(text, ''),
    name: orElse(text, ''),
    parentId: optional(number),
    priority: optional(number),
    useSeries: optional(text),
  }),
);

/**
 * With nothing but optional fields, any object passes. `resourceBook` puts `{}` in place of
 * anything else, so `book.file` can be used without a check.
 */
const file = record<BookFile>({
  characterCount: optional(number),
  comic: optional(flag),
  format: optional(text),
  pageCount: optional(number),
  size: optional(number),
  webtoon: optional(flag),
});

// An offer without a sale price is dropped, not taken for free. An offer without a list price has no discount.
const purchase = orField(
  'fullPrice',
  'salePrice',
  record<BookPurchase>({ fullPrice: number, paperbackFullPrice: optional(number), salePrice: number }),
);
/**
 * `{ salePrice: 1000 }` fails the first reading for lack of `fullPrice` and is read again with a
 * `fullPrice` of 1000. `{ fullPrice: 3000 }` fails both times, and the book loses its `rental`. A
 * price of 0 is a valid number and is kept.
 */
const rental = orField(
  'fullPrice',
  'salePrice',
  record<BookRental>({
    days: optional(number),
    fullPrice: number,
    pointback: optional(record<NonNullable<BookRental['pointback']>>({ amount: optional(number), durationDays: optional(number) })),
    salePrice: number,
  }),
);

const serialPrice = record<SerialPrice>({
  maxDays: optional(number),
  maxPrice: optional(number),
  minDays: optional(number),
  minPrice: optional(number),
});
/**
 * A missing `discountRate` becomes 0, meaning no discount. Missing prices stay missing, so that
 * they can't be mistaken for a price of 0.
 */
const serialPriceOfAll = record<SerialPriceOfAll>({
  days: optional(number),
  discountRate: orElse(number, 0),
  fullPrice: optional(number),
  maxDiscountRate: optional(number),
  minDiscountRate: optional(number),
  salePrice: optional(number),
});

/**
 * A series without a `serialId` is unusable; the book then stays, without `serial`, and looks like
 * one that belongs to no series. A `total` of 0 can also mean that the server sent no number.
 */
const serial = record<ResourceSerial>({
  completion: optional(flag),
  cover: optional(coverUrls),
  free: optional(record<NonNullable<ResourceSerial['free']>>({ purchase: orElse(number, 0), rental: orElse(number, 0) })),
  headerImage: optional(
    record<SerialHeaderImage>({
      background: optional(text),
      merged: optional(text),
      object: optional(text),
      overlay: optional(text),
    }),
  ),
  isEntireSeriesPreExclusive: optional(flag),
  isNewEpisodePreExclusive: optional(flag),
  lastOpenedEpisodeDate: optional(date),
  originalCoverSize: optional(coverSize),
  purchase: optional(serialPrice),
  purchaseAll: optional(serialPriceOfAll),
  rental: optional(serialPrice),
  rentalAll: optional(serialPriceOfAll),
  serialId: key,
  title: orElse(text, ''),
  total: orElse(number, 0),
  unit: orElse(text, ''),
  waitForFree: optional(
    record<ResourceWaitForFree>({
      intervalHours: optional(number),
      lastRestrictedEpisodes: optional(number),
      nextAvailableDate: optional(date),
      rentalDays: optional(number),
      rentalVolume: optional(number),
    }),
  ),
});

/**
 * Any object passes, if need be with an empty `type`, so the presence of an ownership doesn't
 * prove that its type is known.
 */
export const resourceOwnership = record<ResourceOwnership>({
  bookId: optional(text),
  expirationDate: optional(date),
  type: orElse(text, ''),
});

/** A book without a known layout is shown as a single book. */
export const resourceStyle = orElse(record<ResourceBook['style']>({ layout: oneOf(ContentsLayoutStyle) }), {
  layout: ContentsLayoutStyle.EBook,
});

/**
 * A numeric `bookId` becomes text: 123 gives "123". Fields without a reader are kept as sent,
 * which is also why `record({})` preserves the whole content of `introduction`.
 */
export const resourceBook = record<ResourceBook>({
  adultsOnly: orElse(flag, false),
  authors: list(author),
  bookId: key,
  categories: list(category),
  cover: optional(coverUrls),
  davavezizi: orElse(flag, false),
  ecn: optional(text),
  file: orElse(file, {}),
  introduction: optional(record({})),
  isbn: optional(text),
  isOnly: optional(flag),
  isOriginal: optional(flag),
  isPreExclusive: optional(flag),
  // A book is on sale unless the server says otherwise.
  open: optional(orElse(flag, true)),
  originalCoverSize: optional(coverSize),
  publicationDate: optional(date),
  publisher: optional(record<{ name: string }>({ name: text })),
  purchase: optional(purchase),
  ratings: optional(list(rating)),
  registrationDate: optional(date),
  rental: optional(rental),
  serial: optional(serial),
  set: optional(record<BookSet>({ setId: optional(text), title: orElse(text, ''), total: orElse(number, 0) })),
  style: resourceStyle,
  thumbnail: optional(text),
  title: orElse(text, ''),
  trial: orElse(flag, false),
  webTitle: optional(text),
});
