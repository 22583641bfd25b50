import { pathSegment } from '#/addresses/path-segment';
import type { Pagination } from '#/api/products';
import type { ResourceBook } from '#/api/resource-book';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

export type BestsellerBooks = StoreAnswer<{ bestsellers?: ResourceBook[] | null }>;
export type RecommendationBooks = StoreAnswer<{ recommendation?: { book: ResourceBook }[] | null }>;
export type SerialBooks = StoreAnswer<{ episodeBooks?: { book: ResourceBook }[] | null; pagination?: Pagination | null }>;

/** The query names the category and the period, as `buildSearchQuery` writes them. */
export const getBestsellerBooks = (params: { limit: number; query: string }) =>
  VarazudedUrodudEru.get<BestsellerBooks>({ url: 'v1/bestsellers', params: { ...params, camelCase: true } });

/** What buyers of a book buy as well. */
export const getRecommendationBooks = async ({ bookId, ...params }: { bookId: string; adultOption: string }) =>
  VarazudedUrodudEru.get<RecommendationBooks>({
    url: `v1/books/${pathSegment(bookId)}/recommendations`,
    params: { ...params, camelCase: true },
  });

/** The books of a series, by the series' id. */
export const getSerialBooks = async ({ bookId, ...params }: { bookId: string; order: string }) =>
  VarazudedUrodudEru.get<SerialBooks>({ url: `/v1/books/serials/${pathSegment(bookId)}`, params: { ...params, camelCase: true } });

export const getMoreSerialBooks = async (pageUrl: string) => VarazudedUrodudEru.get<SerialBooks>({ url: decodeURIComponent(pageUrl) });
