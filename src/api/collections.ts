/*
 * Loads the books of a collection through two versions of the store's interface, which return them
 * as `items` and as `collectionBooks`. Both put the collection's id into the path and send the
 * remaining arguments as the query. Further pages of the first version are read with the same
 * reader as its first page.
 */
import { pathSegment } from '#/addresses/path-segment';
import { type Pagination, pagination } from '#/api/products';
import { list, number, optional, record } from '#/api/readers';
import { type ResourceBook, resourceBook } from '#/api/resource-book';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { type BookItem, bookItem } from '#/api/store-home-views';

const collectionV2 = storeAnswer(record<{ items?: BookItem[] | null }>({ items: optional(list(bookItem)) }));

export const getCollectionBooksV2 = async ({ collectionId, ...params }: { collectionId: number | string }) =>
  VarazudedUrodudEru.get({
    url: `/v2/collections/${pathSegment(collectionId)}`,
    params: { ...params, camelCase: true },
    read: collectionV2,
  });

interface Collection {
  collectionBooks?: ResourceBook[] | null;
  pagination?: Pagination | null;
  total?: number;
}
export type CollectionBooks = StoreAnswer<Collection>;
const collection = storeAnswer(
  record<Collection>({ collectionBooks: optional(list(resourceBook)), pagination: optional(pagination), total: optional(number) }),
);

/** `query` contains the order of the books. */
export const getCollectionBooksV1 = async ({ collectionId, ...params }: { collectionId: number | string; query?: string }) =>
  VarazudedUrodudEru.get({ url: `/v1/collections/${pathSegment(collectionId)}`, params: { ...params, camelCase: true }, read: collection });

/**
 * `pageUrl` arrives percent-encoded, so `%2Fv1%2Fcollections%2F7` is requested as
 * `/v1/collections/7`. No query is added, so the address must already contain all that the page
 * needs.
 */
export const getMoreCollectionBooksV1 = async (pageUrl: string) =>
  VarazudedUrodudEru.get({ url: decodeURIComponent(pageUrl), read: collection });
