import { pathSegment } from '#/addresses/path-segment';
import type { Pagination } from '#/api/products';
import type { ResourceBook } from '#/api/resource-book';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

type CollectionAnswer = StoreAnswer<{ items?: { book: ResourceBook }[] | null }>;

export const getCollectionBooksV2 = async ({ collectionId, ...params }: { collectionId: number | string }) =>
  VarazudedUrodudEru.get<CollectionAnswer>({
    url: `/v2/collections/${pathSegment(collectionId)}`,
    params: { ...params, camelCase: true },
  });

export type CollectionBooks = StoreAnswer<{
  collectionBooks?: ResourceBook[] | null;
  pagination?: Pagination | null;
  total?: number;
}>;

/** The books of a collection in the order that the query names. */
export const getCollectionBooksV1 = async ({ collectionId, ...params }: { collectionId: number | string; query?: string }) =>
  VarazudedUrodudEru.get<CollectionBooks>({ url: `/v1/collections/${pathSegment(collectionId)}`, params: { ...params, camelCase: true } });

export const getMoreCollectionBooksV1 = async (pageUrl: string) =>
  VarazudedUrodudEru.get<CollectionBooks>({ url: decodeURIComponent(pageUrl) });
