import { pathSegment } from '#/addresses/path-segment';
import type { ResourceBook } from '#/api/resource-book';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

type CollectionAnswer = StoreAnswer<{ items?: { book: ResourceBook }[] | null }>;

export const getCollectionBooksV2 = async ({ collectionId, ...params }: { collectionId: number | string }) =>
  VarazudedUrodudEru.get<CollectionAnswer>({
    url: `/v2/collections/${pathSegment(collectionId)}`,
    params: { ...params, camelCase: true },
  });
