/*
 * Fetches books that belong together: bestsellers, recommendations for a book and the episodes of
 * a series. Each answer is read item by item, so an unusable book costs the caller that book and
 * not the list. A series comes in pages: the first call names the series, later ones take a page's
 * URL, and both share one reader.
 */
import { pathSegment } from '#/addresses/path-segment';
import { type Pagination, pagination } from '#/api/products';
import { list, optional, record } from '#/api/readers';
import { type ResourceBook, resourceBook } from '#/api/resource-book';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { type BookItem, bookItem } from '#/api/store-home-views';

type Bestsellers = { bestsellers?: ResourceBook[] | null };
export type BestsellerBooks = StoreAnswer<Bestsellers>;
/**
 * `list` turns a missing or null value into an empty array, so `bestsellers` is present after
 * reading although its type allows null.
 */
const bestsellers = storeAnswer(record<Bestsellers>({ bestsellers: optional(list(resourceBook)) }));

type Recommendations = { recommendation?: BookItem[] | null };
export type RecommendationBooks = StoreAnswer<Recommendations>;
const recommendations = storeAnswer(record<Recommendations>({ recommendation: optional(list(bookItem)) }));

type Episodes = { episodeBooks?: BookItem[] | null; pagination?: Pagination | null };
export type SerialBooks = StoreAnswer<Episodes>;
const episodes = storeAnswer(record<Episodes>({ episodeBooks: optional(list(bookItem)), pagination: optional(pagination) }));

/** `query` names the category and the period and is built by `buildSearchQuery`. */
export const getBestsellerBooks = (params: { limit: number; query: string }) =>
  VarazudedUrodudEru.get({ url: 'v1/bestsellers', params: { ...params, camelCase: true }, read: bestsellers });

/** Returns books that buyers of this book also buy. */
export const getRecommendationBooks = async ({ bookId, ...params }: { bookId: string; adultOption: string }) =>
  VarazudedUrodudEru.get({
    url: `v1/books/${pathSegment(bookId)}/recommendations`,
    params: { ...params, camelCase: true },
    read: recommendations,
  });

/** The books of a series, by the series' id. */
export const getSerialBooks = async ({ bookId, ...params }: { bookId: string; order: string }) =>
  VarazudedUrodudEru.get({
    url: `/v1/books/serials/${pathSegment(bookId)}`,
    params: { ...params, camelCase: true },
    read: episodes,
  });

/**
 * Adds no parameters, so `pageUrl` must carry its whole query. Malformed escapes make
 * `decodeURIComponent` throw, which the async function turns into a rejected promise.
 */
export const getMoreSerialBooks = async (pageUrl: string) => VarazudedUrodudEru.get({ url: decodeURIComponent(pageUrl), read: episodes });
