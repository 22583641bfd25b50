import type { ContentsLayoutStyle } from './book-styles';

/** The store server's records of a book, as its REST answers carry them (camelCase keys). */

export type CoverUrls = { large: string; small: string; xxlarge: string };
export type CoverSize = { height: number; width: number };
export type Rating = { count: number; rating: number };

export type ResourceAuthor = { authorId?: string | number | null; name: string; role?: string };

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

export type BookPurchase = { fullPrice: number; paperbackFullPrice?: number | null; salePrice: number };
export type BookRental = {
  days?: number;
  fullPrice: number;
  pointback?: { amount: number; durationDays?: number } | null;
  salePrice: number;
};
export type BookSet = { setId?: string; title: string; total: number };

export type SerialHeaderImage = {
  background?: string | null;
  merged?: string | null;
  object?: string | null;
  overlay?: string | null;
};
type SerialPrice = { maxDays?: number; maxPrice: number; minDays?: number; minPrice: number };
type SerialPriceOfAll = {
  days?: number | null;
  discountRate: number;
  fullPrice: number;
  maxDiscountRate?: number;
  minDiscountRate?: number;
  salePrice: number;
};

export type ResourceWaitForFree = {
  intervalHours: number;
  lastRestrictedEpisodes?: number;
  nextAvailableDate?: string | null;
  rentalDays?: number;
  rentalVolume: number;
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

/** The user's hold on a book; under the id of another edition where that is the one owned. */
export type ResourceOwnership = { bookId?: string; expirationDate?: string | null; type: string };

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
