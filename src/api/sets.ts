import { pathSegment } from '#/addresses/path-segment';
import type { Pagination, SellingBook } from '#/api/products';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

export type SetsResponse = StoreAnswer<{ pagination?: Pagination | null; setItemBooks: SellingBook[] }>;

/** The volumes of a set. */
export const getSets = async ({ bookId, ...params }: { bookId: string; limit?: number; offset?: number }) =>
  VarazudedUrodudEru.get<SetsResponse>({ url: `/v1/books/sets/${pathSegment(bookId)}`, params: { ...params, camelCase: true } });

export const getMoreSets = async (pageUrl: string) => VarazudedUrodudEru.get<SetsResponse>({ url: decodeURIComponent(pageUrl) });
