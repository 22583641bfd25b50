/*
 * Requests the volumes of a set page by page from the store server, with one reader for the first
 * page and the later ones.
 */
import { pathSegment } from '#/addresses/path-segment';
import { type Pagination, pagination, type SellingBook, sellingBook } from '#/api/products';
import { list, optional, record } from '#/api/readers';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';

type Volumes = { pagination?: Pagination | null; setItemBooks: SellingBook[] };
export type SetsResponse = StoreAnswer<Volumes>;
const volumes = storeAnswer(record<Volumes>({ pagination: optional(pagination), setItemBooks: list(sellingBook) }));

/** The volumes of a set. */
export const getSets = async ({ bookId, ...params }: { bookId: string; limit?: number; offset?: number }) =>
  VarazudedUrodudEru.get({ url: `/v1/books/sets/${pathSegment(bookId)}`, params: { ...params, camelCase: true }, read: volumes });

/**
 * The address must bring its own query, since no params are added here. Malformed percent-encoding
 * rejects the promise instead of throwing at the caller, because the function is async.
 */
export const getMoreSets = async (pageUrl: string) => VarazudedUrodudEru.get({ url: decodeURIComponent(pageUrl), read: volumes });
